#pragma once
#include <string>
#include <string_view>

namespace engine {
class Object;
}

// How scene files name other objects.
namespace engine::ScenePath {

// Looks first below the object itself, then below its parents, then in its scene, at last anywhere in it when only one
// object's path ends like this; "/…" starts at the scene.
Object* Find(const Object& from, std::string_view path);
std::string WhyMissing(const Object& from, std::string_view path);

}  // namespace engine::ScenePath
