/*
 * Merges named styles into layout elements. ApplyStyles copies attributes from the style that the
 * element names and then from the one with the element's own name; apart from classes, what is
 * already there stays, so the earlier source wins. Then it copies in the styles' children, where
 * Fill replaces names in braces by the element's attributes. The file is parsed on first use and
 * kept until ForgetStyles.
 */
#include "engine/styles.h"

#include <algorithm>
#include <map>
#include <pugixml.hpp>
#include <set>

#include "base/files.h"
#include "base/log.h"

namespace engine {
namespace {

struct Styles {
    pugi::xml_document file;
    std::map<std::string, pugi::xml_node, std::less<>> byName;
};

std::optional<Styles>& Loaded() {
    static std::optional<Styles> styles;
    return styles;
}

const Styles& AllStyles() {
    std::optional<Styles>& styles = Loaded();
    if (styles) return *styles;
    // Set before the file is read, so a missing or broken file isn't tried again at each element,
    // only after ForgetStyles.
    styles.emplace();
    const auto text = ZQ::LoadText("styles", ".xml");
    if (!text) return *styles;  // layouts then say everything themselves
    if (const auto read = styles->file.load_buffer(text->data(), text->size()); !read)
        ZQ::EngineLog("styles.xml, at byte ", read.offset, ": ", read.description());
    // The first of two styles with one name stays, since emplace doesn't replace.
    for (const pugi::xml_node style : styles->file.document_element().children("style"))
        if (!styles->byName.emplace(style.attribute("name").value(), style).second)
            ZQ::EngineLog("styles.xml: two styles are named ", style.attribute("name").value());
    return *styles;
}

// Puts the element's attributes in the place of the names in braces, and notes these. False when one is missing.
bool Fill(pugi::xml_node made, const pugi::xml_node& element, std::set<std::string>& taken) {
    bool whole = true;
    for (pugi::xml_attribute attribute : made.attributes()) {
        std::string value = attribute.value();
        for (std::size_t from = 0; (from = value.find('{', from)) != value.npos;) {
            const std::size_t to = std::min(value.find('}', from), value.size() - 1);
            // With text="Battle", "{text}!" gives the name "text" and becomes "Battle!"; the
            // search goes on at 6, behind the new text.
            const std::string name = value.substr(from + 1, to - from - 1);
            const pugi::xml_attribute given = element.attribute(name.c_str());
            whole &= !given.empty();
            taken.insert(name);
            value.replace(from, to - from + 1, given.value());
            from += std::string_view(given.value()).size();  // which may hold braces of its own
        }
        attribute.set_value(value.c_str());
    }
    // &= calls Fill even when something is missing already, so that the names further down get
    // into `taken` as well.
    for (const pugi::xml_node child : made.children()) whole &= Fill(child, element, taken);
    return whole;
}

}  // namespace

std::string ApplyStyles(pugi::xml_node element) {
    std::vector<pugi::xml_node> applied;
    std::string unknown;
    const auto apply = [&](std::string_view name) {
        const auto& all = AllStyles().byName;
        const auto found = all.find(name);
        if (found == all.end()) return false;
        applied.push_back(found->second);
        for (const pugi::xml_attribute& attribute : found->second.attributes()) {
            const std::string_view key = attribute.name();
            pugi::xml_attribute own = element.attribute(attribute.name());
            if (key == "class" && own)
                own.set_value((std::string(own.value()) + " " + attribute.value()).c_str());
            else if (key != "name" && !own)
                element.append_copy(attribute);
        }
        return true;
    };
    const std::string named = element.attribute("style").value();
    if (!named.empty() && !apply(named)) unknown = "no style is named " + named;
    apply(element.name());

    std::set<std::string> taken;
    // Children from styles go before the layout's own, in the styles' order.
    const pugi::xml_node first = element.first_child();
    bool filled = false;  // by the first style that has children; those of the others only tell what is meant for them
    for (const pugi::xml_node& style : applied) {
        for (const pugi::xml_node& child : style.children()) {
            const pugi::xml_node copy = first ? element.insert_copy_before(child, first) : element.append_copy(child);
            // Even a child that won't stay is copied and filled first, because only Fill finds the
            // names for `taken`.
            if (!Fill(copy, element, taken) || filled) element.remove_child(copy);
        }
        filled |= !style.first_child().empty();
    }
    // Waits until all styles are through, as Fill reads these attributes from the element.
    for (const std::string& name : taken) element.remove_attribute(name.c_str());
    return unknown;
}

void ForgetStyles() { Loaded().reset(); }

}  // namespace engine
