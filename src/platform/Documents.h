#pragma once
#include <functional>
#include <memory>
#include <string>

#include "engine/Json.h"
#include "engine/List.h"
#include "engine/Task.h"

namespace engine {
class Component;
}

// What players hand to each other: messages, gifts, requests and challenges. They lie in collections, which need not be
// made: "QMChat/A_B/messages", "QMPlayers/A/Sharing".
//
// What fails has changed nothing, and throws where it is awaited. Everything may be repeated: an id is used only once,
// so adding it again or changing what was removed does nothing and is no error.
namespace platform::Documents {

struct Document {
  std::string id;
  engine::Json fields;
};

// As the value of a field that holds a time: the service's clock in whole Unix seconds, but never less than the latest
// one of the collection, since each copy of the game may have a clock of its own.
inline constexpr const char* now = "now";

engine::Task<std::string> Add(std::string collection, engine::Json fields, std::string id = "");  // answers its id
engine::Task<> Set(std::string path, engine::Json fields);                       // replaces it, or makes it
engine::Task<> Update(std::string path, std::string field, engine::Json value);  // or one entry: "seenBy/AB23CD45"
engine::Task<> Remove(std::string path);
engine::Task<List<Document>> Read(std::string collection);  // in the order of their arrival

// Tells all documents of a collection, first as they are, then after each change, whoever has made it. Without network
// it is silent. They come by the field `order`; where that is empty or equal, in the order of their arrival. It ends
// with its owner, or when nobody holds the Listener any more.
struct Listening;
using Listener = std::shared_ptr<Listening>;
using Told = std::function<void(const List<Document>& documents)>;
[[nodiscard]] Listener Listen(engine::Component* owner, std::string collection, std::string order, Told told);

// When an account is deleted: all that lies there for the player, and what still asks others for an answer. What the
// player gave to others stays theirs.
void Forget(const std::string& player);

}  // namespace platform::Documents
