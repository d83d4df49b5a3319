/*
 * Reads XML through pugixml. Parse builds the tree once; each search wraps the raw node in a
 * pugixml handle and answers new elements that share the document, so any one of them keeps the
 * whole tree alive. A null node finds nothing, so searches can be chained without a check between
 * them.
 */
#include "engine/Xml.h"

#include <algorithm>
#include <pugixml.hpp>
#include <stdexcept>

#include "engine/Numbers.h"

namespace engine {

Xml::Xml(std::shared_ptr<const pugi::xml_document> document, pugi::xml_node_struct* element)
    : document(std::move(document)), element(element) {}

Xml Xml::Parse(std::string_view text) {
  const auto document = std::make_shared<pugi::xml_document>();
  const pugi::xml_parse_result result = document->load_buffer(text.data(), text.size());
  if (!result) {
    const size_t reached = std::min(static_cast<size_t>(std::max<ptrdiff_t>(result.offset, 0)), text.size());
    const auto line = 1 + std::count(text.begin(), text.begin() + static_cast<ptrdiff_t>(reached), '\n');
    throw std::runtime_error("line " + ToText(line) + ": " + result.description());
  }
  return Xml(document, document->internal_object());
}

Xml Xml::First(const std::string& name) const {
  const auto isIt = [&](pugi::xml_node node) { return node.name() == name; };
  return Xml(document, pugi::xml_node(element).find_node(isIt).internal_object());
}

std::vector<Xml> Xml::All(const std::string& name) const {
  std::vector<Xml> found;
  pugi::xml_node(element).find_node([&](pugi::xml_node node) {
    if (node.name() == name) found.push_back(Xml(document, node.internal_object()));
    // Answering false keeps the walk going through the whole subtree.
    return false;
  });
  return found;
}

std::vector<Xml> Xml::Children(const std::string& name) const {
  std::vector<Xml> children;
  for (const pugi::xml_node child : pugi::xml_node(element).children(name.c_str()))
    children.push_back(Xml(document, child.internal_object()));
  return children;
}

// Pieces are joined without a separator, so "<a>x<b>y</b></a>" gives "xy"; only the outer ends are
// trimmed.
std::string Xml::Text() const {
  std::string text;
  pugi::xml_node(element).find_node([&](pugi::xml_node node) {
    if (node.type() == pugi::node_pcdata || node.type() == pugi::node_cdata) text += node.value();
    return false;
  });
  return std::string(Trimmed(text));
}

}  // namespace engine
