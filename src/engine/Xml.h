#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace pugi {
class xml_document;
struct xml_node_struct;
}  // namespace pugi

namespace engine {

// An element of an XML text, read only: the lists and notices of servers. Names are exact; looking for an element that
// is missing answers none, whose text is empty and which has nothing in it.
class Xml {
 public:
  // The document around the outermost element. Throws std::runtime_error with line and reason.
  static Xml Parse(std::string_view text);

  bool IsNone() const { return !element; }
  Xml First(const std::string& name) const;             // below this one, at any depth
  std::vector<Xml> All(const std::string& name) const;  // the same, in the order of the text
  std::vector<Xml> Children(const std::string& name) const;
  std::string Text() const;  // with that of the elements in it; without white space around it

 private:
  Xml(std::shared_ptr<const pugi::xml_document> document, pugi::xml_node_struct* element);
  std::shared_ptr<const pugi::xml_document> document;
  pugi::xml_node_struct* element;
};

}  // namespace engine
