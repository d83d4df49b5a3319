#pragma once
#include <stdexcept>
#include <string>
#include <string_view>

namespace engine {

class Entity;

// The link between an entity and the Refs to it. It lives as long as any of them, and has no target once the entity is
// gone.
struct Anchor {
  Entity* target = nullptr;
  int holders = 0;
};

// The base of objects and components: whatever a Ref can point at.
class Entity {
 public:
  Entity() = default;
  Entity(const Entity&) = delete;
  Entity& operator=(const Entity&) = delete;
  virtual ~Entity();

  Anchor* TakeAnchor();  // counts one more holder

 private:
  Anchor* anchor = nullptr;
};

void ReleaseAnchor(Anchor* anchor);

// Thrown when code uses a reference that points at nothing. The error log names the field by its address.
class EmptyReference : public std::runtime_error {
 public:
  EmptyReference(const void* field, std::string_view type);
  const void* field;
  std::string type;
};

// "QM_Common::ZoomShotManager": works for classes that are only declared.
template <class T>
constexpr std::string_view ClassName() {
  constexpr std::string_view text = __PRETTY_FUNCTION__;
  constexpr size_t begin = text.find("T = ") + 4;
  return text.substr(begin, text.size() - 1 - begin);
}

}  // namespace engine
