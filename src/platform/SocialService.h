#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/Json.h"
#include "engine/Web.h"

// The players' service, inside the program: everybody who plays on this machine, their friends, ranks and challenges.
// It answers form posts to "local:social/" in plain text.
namespace platform::SocialService {

void Serve();
engine::WebAnswer Answer(const std::string& address, const engine::Web::Form& form);

// What was posted to a script.
class Post {
 public:
  explicit Post(const engine::Web::Form& form) : form(form) {}
  void MustBeFrom(const std::string& player) const;      // or it is refused: their key came with it
  std::string operator[](std::string_view field) const;  // empty when it is missing
  int Whole(std::string_view field) const;               // 0 when it is no number
  std::string Key() const { return (*this)["DeviceKey"]; }

 private:
  const engine::Web::Form& form;
};

// One script. All that it does is done together; what it answers is the reply's text. `speaker` is the field with the
// player in whose name something is done: it is refused unless the key is theirs. Reading is free.
//   const Script getFriends("getfriends", nullptr, [](const Post& post) { … });
class Script {
 public:
  Script(const char* name, const char* speaker, std::string (*answer)(const Post& post));
};

// Records of a reply. A text can't add fields to its row.
class Rows {
 public:
  void Add(const std::vector<engine::Json>& fields);
  std::string Or(const char* none) const { return text.empty() ? none : text; }

 private:
  std::string text;
};

}  // namespace platform::SocialService
