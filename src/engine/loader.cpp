/*
 * Turns the XML text of a layout into a tree of nodes with their components, and collects what is
 * wrong with it as problems with line numbers. One pass from the root inwards makes nodes,
 * attaches components and sets plain values. Fields that refer to nodes or operations are only
 * noted then, since their targets may come later in the text. Once the tree stands, the notes are
 * resolved, unfilled references are reported and the arrangement is applied. Most problems leave
 * the tree in place; text that does not parse, or a root that cannot be made, gives none.
 */
#include "engine/loader.h"

#include <algorithm>
#include <pugixml.hpp>
#include <set>

#include "base/files.h"
#include "base/text.h"
#include "engine/animation.h"
#include "engine/arrange.h"
#include "engine/handlers.h"
#include "engine/lists.h"
#include "engine/node.h"
#include "engine/read_value.h"
#include "engine/styles.h"

namespace engine {

using ZQ::Split;
using Kind = ZQ::Type::Kind;

// The nodes of a template belong to whoever holds it.
struct DeleteLayout {
    // Also runs with null when Build made no root, which delete ignores.
    void operator()(Node* root) const { delete root; }
};

namespace {

// The extra of a type is taken to be a SceneField wherever it is set. One with a bind is a
// reference to a node or component; one without is treated as Handlers in AddOperation.
const SceneField* AsSceneField(const ZQ::Type& type) { return static_cast<const SceneField*>(type.extra); }
// Of a reference or of a list of them; none for any other field.
const SceneField* AsReference(const ZQ::Type& type) {
    // A list carries the reference on its element type, so the element is looked at instead of the
    // list itself.
    const SceneField* field = AsSceneField(type.kind == Kind::List ? type.element() : type);
    return field && field->bind ? field : nullptr;
}

// Called with a null place, bind stores nothing and just tells whether the object fits the field's
// type. The node itself is asked first, then its components in order, so a field that takes a node
// gets the node and one that takes a component gets the first that fits.
Object* FittingObject(const SceneField& reference, Node* node) {
    if (reference.bind(nullptr, node)) return node;
    for (Component* component : node->components())
        if (reference.bind(nullptr, component)) return component;
    return nullptr;
}

// Short names for events in a layout: click="Open" fills the field `clicked`. Other names are
// field names already.
std::string_view FieldOfAttribute(std::string_view attribute) {
    if (attribute == "click") return "clicked";
    if (attribute == "change") return "changed";
    if (attribute == "submit") return "submitted";
    return attribute;
}

}  // namespace

// Serves one Read: the notes below grow during Build and are used up in Bind, and they are not
// cleared for a second text.
class Loader {
public:
    Loader(const std::string& text, const std::string& file, std::vector<LayoutProblem>& problems)
        : _text(text), _file(file), _problems(problems) {}

    std::shared_ptr<Node> Read() {
        // Must outlive Bind: bindings and mentions keep string views and XML handles into this
        // document instead of copies.
        pugi::xml_document document;
        const pugi::xml_parse_result result = document.load_buffer(_text.data(), _text.size());
        if (!result) {
            Problem(result.offset, std::string("no layout: ") + result.description());
            return nullptr;
        }
        const std::shared_ptr<Node> root(Build(document.document_element(), nullptr), DeleteLayout());
        if (!root) return nullptr;
        Bind();
        // After Bind, with the whole tree present, as the arrangement was told of elements and
        // their attributes one by one during Build.
        _arrangement.Apply(root.get());
        return root;
    }

private:
    using Xml = pugi::xml_node;

    // What can be filled only when all nodes are there.
    struct Binding {  // field="…"
        Node* node;
        std::string_view path;
        Xml at;
    };
    // Resolved after the bindings, so on a single field an attribute replaces what a field="…" put
    // there.
    struct Mention {  // an attribute that names nodes or operations
        Component* component;
        const ZQ::Field* field;
        std::string_view text;
        Xml at;
    };
    // Kept so that after binding each component made here can be checked for empty references and
    // reported at its own element.
    struct Made {
        Component* component;
        Xml at;
    };

    void Problem(std::ptrdiff_t offset, std::string text) {
        const auto end = _text.begin() + std::clamp<std::ptrdiff_t>(offset, 0, std::ssize(_text));
        _problems.push_back({_file, 1 + static_cast<int>(std::count(_text.begin(), end, '\n')), std::move(text)});
    }
    void Problem(Xml at, std::string text) {
        while (at.parent() && at.offset_debug() < 0) at = at.parent();  // a style made it
        Problem(at.offset_debug(), std::move(text));
    }
    void Missing(Xml at, std::string text) {  // the game's code would fall over it
        Problem(at, std::move(text));
        // Marks the entry just pushed, so nothing may be added between the two statements.
        _problems.back().unusable = true;
    }

    // ---- Nodes, from the outermost inwards

    Node* Build(Xml xml, Node* parent) {
        // Before Make, because a style may change the element, and everything below reads its
        // attributes and children from there.
        if (const std::string wrong = ApplyStyles(xml); !wrong.empty()) Problem(xml, wrong);
        Node* node = Make(xml);
        if (!node) return nullptr;
        if (parent) {
            node->parent(parent);
            // Before the attributes are set, so an explicit layer on this element still wins.
            // Children built later take this node's final layer in turn.
            TakeLayer(node, parent->layer());
        }
        _arrangement.Element(node, xml.name());
        // Components come before attributes: Set looks for fields on what is attached by then. The
        // components of <add> children come later and get their values from their own element.
        for (const std::string_view name : Split(xml.attribute("class").value())) Add(node, name, xml);
        // Only a node still without a layer is moved, so one that took another layer from its
        // parent stays there.
        if (node->layer() == Layer::Default && (node->Get<Widget>() || node->Get<Panel>())) node->layer(Layer::UI);
        for (const pugi::xml_attribute attribute : xml.attributes()) Set(node, attribute, xml);
        // After the attributes, so an Animator that came with the element, its class list or a
        // template is reused instead of adding a second.
        GiveClips(node, xml);
        for (const Xml child : xml.children()) {
            const std::string_view name = child.name();
            if (name == "add")
                AddWithFields(node, child);
            else if (name != "clips")
                Build(child, node);
        }
        return node;
    }

    // Gives null just for a template that cannot be used; Build then skips that element and its
    // children. An unknown element name still gives a plain node, so what lies inside it is built
    // and checked too.
    Node* Make(Xml xml) {
        const std::string_view element = xml.name(), name = xml.attribute("name").value();
        const auto fields = Split(xml.attribute("field").value());
        // The name is the `name` attribute, else the first path in `field`, else the element's own
        // name. With field="board.title" and no name, the node is called "board.title". A used
        // template without either keeps the name it brought.
        const std::string_view called = !name.empty() ? name : !fields.empty() ? fields[0] : std::string_view();
        if (element == "use") {
            const std::string bundle = ZQ::BundleName(xml.attribute("template").value(), ".prefab");
            const bool exists = HasAsset(bundle);
            const auto used = exists ? LoadTemplate(bundle) : nullptr;
            if (!used) {
                Problem(xml, (exists ? "cannot use " : "there is no ") + bundle);
                return nullptr;
            }
            // Components inside the copy do not pass through Add, so FindUnbound does not check
            // them in this layout, though attributes on the <use> can still set their fields.
            Node* node = used->BuildCopy();
            if (!called.empty()) node->name(std::string(called));
            return node;
        }
        Node* node = new Node(std::string(called.empty() ? element : called));
        if (const auto* classes = FindElement(element))
            for (const std::string& className : *classes) Add(node, className, xml);
        else if (element != "node" && element != "scene")
            Problem(xml, "no element is named " + std::string(element));
        return node;
    }

    // A node that says nothing is on the layer of the element around it.
    static void TakeLayer(Node* node, Layer layer) {
        // A node with a layer of its own keeps it, but the walk goes on below it with the same
        // layer, so nodes deep in a used template that name none are reached too.
        if (node->layer() == Layer::Default) node->layer(layer);
        for (Node* child : node->children()) TakeLayer(child, layer);
    }

    Component* Add(Node* node, std::string_view className, Xml at) {
        const ComponentClass* found = FindComponentClass(className);
        if (!found) {
            Problem(at, "no component class is named " + std::string(className));
            return nullptr;
        }
        Component* component = found->make();
        node->Attach(component, *found);
        _made.push_back({component, at});
        return component;
    }

    void AddWithFields(Node* node, Xml xml) {
        Component* component = Add(node, xml.attribute("class").value(), xml);
        if (!component) return;
        for (const pugi::xml_attribute attribute : xml.attributes()) {
            const std::string_view name = attribute.name();
            if (name == "enabled")
                component->enabled(attribute.as_bool());
            else if (name != "class" && !SetField(component, name, attribute.value(), xml))
                Problem(xml, component->componentClass().name + " has no field " + attribute.name());
        }
    }

    void GiveClips(Node* node, Xml xml) {
        const auto states = ReadClips(xml, [this](Xml at, const std::string& text) { Problem(at, text); });
        if (!states) return;
        Animator* animator = node->Get<Animator>();
        // Through Add and not made directly, so the new Animator is in _made and its loose ends
        // are reported in Bind.
        if (!animator) animator = static_cast<Animator*>(Add(node, "Animator", xml));
        if (!animator) return;
        animator->clips(states);
        // Set anew on each element with clips, so an Animator that came from elsewhere is switched
        // as well.
        animator->realTime(std::string_view(xml.name()) == "window");
    }

    // ---- Attributes

    void Set(Node* node, const pugi::xml_attribute& attribute, Xml at) {
        // Who gets an attribute is settled in a fixed order: the node's own values, then the first
        // component with such a field, then the arrangement. A component's field therefore hides
        // an arrangement attribute of the same name.
        const std::string_view name = attribute.name(), value = attribute.value();
        if (name == "name" || name == "class" || name == "template" || name == "style" || name == "clips") return;
        if (name == "field") {
            // One node may fill several fields; each path becomes a binding of its own.
            for (const std::string_view path : Split(value)) _bindings.push_back({node, path, at});
            return;
        }
        Answer answer = SetOwn(node, name, value);
        if (answer == Answer::NotMine)
            for (Component* component : node->components())
                if (SetField(component, FieldOfAttribute(name), value, at)) return;
        if (answer == Answer::NotMine) answer = _arrangement.Set(node, name, value);
        if (answer == Answer::Wrong) Problem(at, "wrong value of " + std::string(name) + ": " + std::string(value));
        if (answer == Answer::NotMine) Problem(at, "nothing on " + node->name() + " has a field " + std::string(name));
    }

    using Answer = LayoutArrangement::Answer;
    // Taken and Wrong both end the search for a taker; just NotMine lets Set go on to the
    // components. A bad value for x is thus reported once and not offered to a component that has
    // an x as well.
    Answer SetOwn(Node* node, std::string_view name, std::string_view value) {
        // The type of the target picks how the text is read, so the same call serves flags,
        // numbers, vectors and the layer.
        const auto read = [value](auto& into) {
            return ReadValue(ZQ::TypeOf<std::remove_reference_t<decltype(into)>>(), &into, value);
        };
        const auto answer = [](bool good) { return good ? Answer::Taken : Answer::Wrong; };
        if (name == "active") return answer(read(node->_active));
        if (name == "kept") return answer(read(node->_kept));
        if (name == "layer") return answer(read(node->_layer));
        if (name == "tag") return answer(read(node->_tag));
        if (name == "x") return answer(read(node->_position.x));
        if (name == "y") return answer(read(node->_position.y));
        if (name == "z") return answer(read(node->_position.z));
        if (name == "scale") {
            // One number scales all axes alike: "2" gives (2, 2, 2). Text that does not read as
            // one number is tried as a vector.
            float all = 1;
            if (!read(all)) return answer(read(node->_scale));
            node->_scale = Vec3(all);
            return Answer::Taken;
        }
        if (name == "angles") {
            Vec3 degrees{0};
            const bool good = read(degrees);
            node->localAngles(degrees);
            return answer(good);
        }
        if (name == "off") {  // names of component classes on this node
            // Finds only components attached by now, not those of <add> children, which use their
            // `enabled` attribute. At the first unknown name it stops; the ones before it stay
            // off.
            for (const std::string_view className : Split(value)) {
                const auto& all = node->components();
                const auto found = std::find_if(all.begin(), all.end(), [className](const Component* component) {
                    return component->componentClass().name == className;
                });
                if (found == all.end()) return Answer::Wrong;
                (*found)->enabled(false);
            }
            return Answer::Taken;
        }
        return Answer::NotMine;
    }

    // False when there is no such field.
    bool SetField(Component* component, std::string_view name, std::string_view value, Xml at) {
        const ZQ::Field* field = component->Field(name);
        if (!field) return false;
        const ZQ::Type& type = field->type();
        // References and handlers wait for Bind, as the nodes they name may not exist yet. Other
        // values are written into the component at once.
        if (AsReference(type) || AsSceneField(type))
            _mentions.push_back({component, field, value, at});
        else if (!ReadValue(type, field->in(component->described()), value))
            Problem(at, "wrong value of " + std::string(name) + ": " + std::string(value));
        // True for a wrong value as well: the field exists, so the caller must not try the next
        // component or report the name as unknown.
        return true;
    }

    // ---- References, once all nodes are there

    void Bind() {
        // Paths without a dot go first, since "board.title" goes through whatever was bound to
        // `board`, and that node may stand later in the text than the one with the dotted path.
        for (const Binding& binding : _bindings)
            if (binding.path.find('.') == binding.path.npos) BindPath(binding);
        for (const Binding& binding : _bindings)
            if (binding.path.find('.') != binding.path.npos) BindPath(binding);
        for (const Mention& mention : _mentions) Resolve(mention);
        for (const Made& made : _made) {
            // Last, when bindings and mentions have had their chance to fill the fields.
            FindUnbound(made);
            if (const auto* animator = dynamic_cast<const Animator*>(made.component))
                for (const std::string& loose : animator->Loose()) Problem(made.at, loose);
        }
    }

    // "field" of the nearest component above that has one, or "board.field" of what is bound there.
    void BindPath(const Binding& binding) {
        const auto dot = binding.path.find('.');
        const std::string_view first = binding.path.substr(0, dot);
        Component* owner = nullptr;
        // Starts at the parent, so a node with a component that has such a field itself is still
        // bound to the one further out. Its own components are asked only when no node above has
        // the field.
        for (Node* above = binding.node->parent(); above && !owner; above = above->parent())
            owner = WithReference(above, first);
        if (!owner) owner = WithReference(binding.node, first);
        if (owner && dot != binding.path.npos) {
            const ZQ::Field* field = owner->Field(first);
            const SceneField* reference = AsSceneField(field->type());
            Object* board = reference ? reference->get(field->in(owner->described())) : nullptr;
            owner = dynamic_cast<Component*>(board);
            // What is bound is a component or a node. A component must have the second field
            // itself; for a node, its components are searched. If nothing is bound there, the
            // owner is null and the problem below is reported.
            if (!owner && board) owner = WithReference(static_cast<Node*>(board), binding.path.substr(dot + 1));
        }
        // Without a dot, npos + 1 wraps to 0 and the whole path is the field's name; for
        // "board.title" the part after the dot is used.
        const ZQ::Field* field = owner ? owner->Field(binding.path.substr(dot + 1)) : nullptr;
        if (!field || !AsReference(field->type()))
            return Problem(binding.at,
                           "nothing above " + binding.node->name() + " has a field " + std::string(binding.path));
        const bool single = field->type().kind != Kind::List;
        // A list takes any number of nodes, a single field one: the first stays and the second is
        // reported. The field counts as bound even if Put fails next, which keeps FindUnbound from
        // reporting it again.
        if (single && !_bound.emplace(owner, field).second)
            return Problem(binding.at, "two nodes for the one field " + std::string(binding.path));
        if (!Put(owner, *field, binding.node))
            Missing(binding.at, owner->componentClass().name + "." + std::string(field->name) + " takes no node like " +
                                    binding.node->name());
    }

    static Component* WithReference(const Node* node, std::string_view name) {
        for (Component* component : node->components())
            if (const ZQ::Field* field = component->Field(name); field && AsReference(field->type())) return component;
        return nullptr;
    }

    static bool Put(Component* owner, const ZQ::Field& field, Node* node) {
        const ZQ::Type& type = field.type();
        const SceneField* reference = AsReference(type);
        // The fit is settled before the list grows, so a node that does not fit leaves no empty
        // element behind.
        Object* object = FittingObject(*reference, node);
        if (!object) return false;
        void* place = field.in(owner->described());
        return reference->bind(type.kind == Kind::List ? type.add(place) : place, object);
    }

    void Resolve(const Mention& mention) {
        Component* component = mention.component;
        const bool reference = AsReference(mention.field->type());
        // Noted before the names are looked at, so that `none` counts as an answer, and a name
        // that cannot be found is reported here and not once more by FindUnbound.
        _bound.emplace(component, mention.field);
        for (const std::string_view name : Split(mention.text, " ,")) {
            if (name == "none") continue;
            if (reference) {
                // "this" stands for the component's own node, which a search by name would reach
                // only by its real name.
                Node* node = name == "this" ? component->node() : Nearest(component->node(), name);
                if (!node || !Put(component, *mention.field, node))
                    Missing(mention.at, "no fitting node for " + std::string(mention.field->name) + " is named " +
                                            std::string(name));
            } else if (!AddOperation(mention, name)) {
                Problem(mention.at,
                        "nothing around " + component->node()->name() + " has an operation " + std::string(name));
            }
        }
    }

    // Below the node first, then below its parent, and so on.
    static Node* Nearest(Node* node, std::string_view name) {
        // Widening step by step lets repeated parts use the same names: a component in one row
        // finds the "icon" in its own row before that of the next.
        for (; node; node = node->parent())
            for (Node* below : node->NodesBelow(false))
                if (below->name() == name) return below;
        return nullptr;
    }

    static bool AddOperation(const Mention& mention, std::string_view name) {
        // Valid because a noted field that is no reference holds Handlers; a new kind of
        // SceneField without a bind would break this cast.
        auto* handlers = static_cast<Handlers*>(mention.field->in(mention.component->described()));
        // Looks on the component's own node and then upwards, never into siblings. The nearest
        // component with the operation takes it, so an inner one hides an outer one of the same
        // name.
        for (const Node* node = mention.component->node(); node; node = node->parent())
            for (Component* component : node->components())
                if (const ZQ::Operation* operation = component->Operation(name)) {
                    handlers->Add(component, *operation);
                    return true;
                }
        return false;
    }

    // The engine's own widgets do without; a game's class says with `none` what may be absent.
    void FindUnbound(const Made& made) {
        if (made.component->componentClass().ofEngine) return;
        for (const ZQ::Field& field : made.component->componentClass().type->fields) {
            const ZQ::Type& type = field.type();
            const SceneField* reference = AsReference(type);
            // Fields already named in the layout are skipped, whether filled, failed or set to
            // `none`.
            if (!reference || _bound.contains({made.component, &field})) continue;
            const void* place = field.in(made.component->described());
            // A reference may also be filled without a note here, so the value itself is looked
            // at: one element is enough for a list, any object for a single field.
            if (type.kind == Kind::List ? type.size(place) > 0 : reference->get(place) != nullptr) continue;
            Missing(made.at, "no node for " + made.component->componentClass().name + "." + std::string(field.name));
        }
    }

    // These three belong to the caller and must outlive the loader, which holds for the temporary
    // in BuildLayout.
    const std::string& _text;
    const std::string& _file;
    std::vector<LayoutProblem>& _problems;
    LayoutArrangement _arrangement;
    std::vector<Binding> _bindings;
    std::vector<Mention> _mentions;
    std::vector<Made> _made;
    std::set<std::pair<const Component*, const ZQ::Field*>> _bound;  // or said to be none
};

// Problems are appended to what the caller's list already holds. A tree may come back together
// with problems, so a result that is not null does not mean the layout is complete; entries marked
// unusable tell of references the game's code needs.
std::shared_ptr<Node> BuildLayout(const std::string& text, const std::string& file,
                                  std::vector<LayoutProblem>& problems) {
    return Loader(text, file, problems).Read();
}

}  // namespace engine
