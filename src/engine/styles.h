#pragma once
// Named styles of layouts, from content/styles.xml. An element takes over what it does not say itself, first from the
// style that it names, then from the one named like the element; classes add up:
//
//   <style name="button" width="220" height="72" sprite="button_blue">
//       <label text="{text}" style="button text"/>      made for each button that has a text
//   </style>
//   <style name="gold" sprite="button_gold"/>           <button style="gold" text="Battle"/>
//
// A child is made when the element has every attribute that the child names in braces, and takes them over. Where both
// styles have children, only those of the named one are made.

#include <string>

namespace pugi {
class xml_node;
}

namespace engine {

// Writes the styles' attributes and children into the element; the loader then reads both as if the layout had them.
// Says what is wrong, or nothing.
std::string ApplyStyles(pugi::xml_node element);

void ForgetStyles();  // the next call reads the file again

}  // namespace engine
