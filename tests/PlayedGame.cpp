#include "tests/PlayedGame.h"

#include <signal.h>
#include <sys/prctl.h>
#include <sys/socket.h>
#include <sys/time.h>
#include <unistd.h>

#include <algorithm>
#include <map>
#include <stdexcept>
#include <string_view>
#include <vector>

#include "engine/App.h"
#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/DateTime.h"
#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Record.h"
#include "engine/Renderer.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/Web.h"
#include "platform/Consent.h"
#include "platform/Device.h"
#include "platform/Outside.h"
#include "platform/Services.h"
#include "platform/Start.h"

using engine::Json;
using engine::Pointer;
using engine::Vector2;

namespace {

using Values = std::vector<Json>;

std::map<std::string, void (*)(const Json&)>& Surroundings() {
  static std::map<std::string, void (*)(const Json&)> surroundings;
  return surroundings;
}

std::vector<void (*)()>& Watchers() {
  static std::vector<void (*)()> watchers;
  return watchers;
}

const Surrounding clock("clock", [](const Json& unixTime) {
  engine::DateTime::SetNow(engine::DateTime::FromUnix(unixTime.Long()));
});
const Surrounding serverClock("server clock", [](const Json& unixTime) {
  platform::Services::SetNow(engine::DateTime::FromUnix(unixTime.Long()));
});
const Surrounding online("online", [](const Json& is) { engine::Web::SetReachable(is.Flag()); });
const Surrounding outside("outside", [](const Json& answers) { platform::SetAnswers(answers); });
// Of a player who has not answered: [2, true] is "required, and there is a form".
const Surrounding consent("consent", [](const Json& state) {
  platform::Consent::SetState(static_cast<platform::Consent::State>(state.items[0].Whole()), state.items[1].Flag());
});
const Surrounding chance("chance", [](const Json& seed) { engine::Chance::Start(static_cast<unsigned>(seed.Long())); });
const Surrounding mouse("mouse", [](const Json& has) { Pointer::SetHasMouse(has.Flag()); });
const Surrounding zone("time zone", [](const Json& name) { platform::Device::SetTimeZone(name.Text()); });

// Objects and fields

void FindAll(const Object& parent, std::string_view path, std::vector<Object*>& found) {
  if (Object* object = parent.FindChild(path)) found.push_back(object);
  for (int i = 0; i < parent.ChildCount(); ++i) FindAll(parent.Child(i), path, found);
}

Object* Find(const std::string& path) {
  if (Object* object = engine::Scenes::FindPath(path)) return object;
  std::vector<Object*> found, active;
  for (const auto& scene : engine::Scenes::Loaded())
    for (const auto& root : scene->roots) FindAll(*root, path, found);
  for (const auto& root : engine::Scenes::Kept().roots) FindAll(*root, path, found);
  for (Object* object : found)
    if (object->IsActive()) active.push_back(object);
  const std::vector<Object*>& meant = active.empty() ? found : active;
  if (meant.size() > 1) {
    std::string all;
    for (const Object* object : meant) all += "\n  " + object->Path();
    throw std::runtime_error("there are several:" + all);
  }
  return meant.empty() ? nullptr : meant[0];
}

Object& Get(const std::string& path) {
  if (Object* object = Find(path)) return *object;
  throw std::runtime_error("there is no object " + path);
}

std::string ToText(void* value, const engine::Type& type) {
  if (type.kind == engine::Kind::Text) return *static_cast<std::string*>(value);
  if (type.kind == engine::Kind::Enumeration) return std::string(type.NameOf(*static_cast<int*>(value)));
  if (type.kind == engine::Kind::Reference) {
    engine::Entity* const target = type.target(value);
    if (const auto* component = dynamic_cast<engine::Component*>(target)) return component->Owner().Path();
    const auto* object = dynamic_cast<Object*>(target);
    return object ? object->Path() : "";
  }
  std::string text;
  engine::WriteValue(text, value, type);
  return text;
}

// "open", "items[2].name"
std::string ReadField(engine::Component& component, std::string_view path) {
  void* value = &component;
  const engine::Type* type = nullptr;
  const std::vector<engine::Member>* members = &component.GetClass().Members();
  while (!path.empty()) {
    if (path[0] == '[') {
      const size_t end = path.find(']');
      int index = -1;
      if (type->kind != engine::Kind::List || end == path.npos || !engine::ReadWhole(path.substr(1, end - 1), index))
        throw std::runtime_error("there is no list before " + std::string(path));
      if (index < 0 || index >= type->count(value))
        throw std::runtime_error("the list has " + std::to_string(type->count(value)) + " items");
      value = type->at(value, index);
      type = &type->element();
      path.remove_prefix(end + 1);
    } else {
      if (path[0] == '.') path.remove_prefix(1);
      const std::string_view name = path.substr(0, path.find_first_of(".["));
      const engine::Member* found = nullptr;
      if (members)
        for (const engine::Member& member : *members)
          if (member.name == name) found = &member;
      if (!found) throw std::runtime_error("there is no field " + std::string(name));
      value = found->In(value);
      type = found->type;
      path.remove_prefix(name.size());
    }
    if (type->kind == engine::Kind::Shared) {
      value = type->get(value);
      type = &type->element();
      if (!value) return "";
    }
    members = type->kind == engine::Kind::Record ? &type->members() : nullptr;
  }
  return ToText(value, *type);
}

// "path: Class.field", or "Class.field" for the only one of its class.
std::string Read(std::string_view text) {
  const size_t colon = text.find(": "), begin = colon == text.npos ? 0 : colon + 2;
  const std::string_view name = text.substr(begin, text.find('.', begin) - begin);
  const engine::Class* const type = engine::Class::Named(name);
  if (!type || begin + name.size() == text.size()) throw std::runtime_error("there is no class " + std::string(name));
  engine::Component* component = nullptr;
  if (colon == text.npos)
    component = engine::Scenes::Find(*type, true);
  else
    for (const auto& some : Get(std::string(text.substr(0, colon))).Components())
      if (some->GetClass().Is(*type)) component = some.get();
  if (!component) throw std::runtime_error("there is no " + std::string(name));
  return ReadField(*component, text.substr(begin + name.size() + 1));
}

// Where something is seen that answers a press, a click or a drag
void FindTouchable(const Object& object, Json& places) {
  constexpr unsigned touches = engine::LifeCall::Press | engine::LifeCall::Click | engine::LifeCall::Drag;
  if (!object.IsSetActive()) return;
  const auto& components = object.Components();
  Vector2 place;
  if (std::any_of(components.begin(), components.end(),
                  [](const auto& some) { return some->IsOn() && some->GetClass().calls & touches; }) &&
      Pointer::WhatCovers(object, place).empty()) {
    Json& at = places.items.emplace_back(Json::MakeList());
    at.items = {place.x, place.y};
  }
  for (int i = 0; i < object.ChildCount(); ++i) FindTouchable(object.Child(i), places);
}

// Requests

constexpr double step = 1.0 / 60;

Vector2 PlaceIn(const Values& request) {
  return {static_cast<float>(request[2].Number()), static_cast<float>(request[3].Number())};
}

void SavePicture(const std::string& file) {
  engine::Renderer::OpenPicture();
  engine::Renderer::Frame();
  const bool isSaved = engine::Renderer::Save(file);
  engine::Renderer::Close();
  if (!isSaved) throw std::runtime_error("the picture cannot be written");
}

Json Answer(const Values& request) {
  const std::string& what = request[0].Text();
  const Json none, &first = request.size() > 1 ? request[1] : none;
  if (what == "frames") {
    for (int i = 0; i < first.Whole() && !engine::Loop::IsQuitting(); ++i) {
      engine::Loop::Frame(step);
      for (void (*look)() : Watchers()) look();
    }
  } else if (what == "place") {  // where its middle is seen, and what keeps a click from it
    Vector2 place{-1, -1};
    Json answer = Json::MakeList();
    const std::string reason = Pointer::WhatCovers(Get(first.Text()), place);
    answer.items = {place.x, place.y, reason};
    return answer;
  } else if (what == "press") {
    Pointer::Press(first.Whole(), PlaceIn(request));
  } else if (what == "move") {
    Pointer::Move(first.Whole(), PlaceIn(request));
  } else if (what == "release") {
    Pointer::Release(first.Whole(), PlaceIn(request));
  } else if (what == "wheel") {
    Pointer::TurnWheel(static_cast<float>(first.Number()));
  } else if (what == "back") {
    Pointer::PressBack();
  } else if (what == "type") {
    Pointer::Type(first.Text());
  } else if (what == "touchable") {
    Json places = Json::MakeList();
    for (const auto& scene : engine::Scenes::Loaded())
      for (const auto& root : scene->roots) FindTouchable(*root, places);
    for (const auto& root : engine::Scenes::Kept().roots) FindTouchable(*root, places);
    return places;
  } else if (what == "active") {
    const Object* object = Find(first.Text());
    return object && object->IsActive();
  } else if (what == "read") {
    return Read(first.Text());
  } else if (what == "opened") {
    return platform::Device::LastOpened();
  } else if (what == "picture") {
    SavePicture(first.Text());
  } else if (what == "set") {
    const auto found = Surroundings().find(first.Text());
    if (found == Surroundings().end()) throw std::runtime_error("nothing around the game has this name");
    found->second(request[2]);
  } else if (what == "folder") {
    engine::Resources::AddFolder(first.Text());
  } else if (what == "die") {  // wherever the program is then
    const auto microseconds = static_cast<suseconds_t>(first.Number() * 1000);
    const itimerval timer{{}, {microseconds / 1000000, std::max<suseconds_t>(1, microseconds % 1000000)}};
    setitimer(ITIMER_REAL, &timer, nullptr);
  } else {
    throw std::runtime_error("nobody knows this request");
  }
  return none;
}

}  // namespace

Surrounding::Surrounding(std::string name, void (*set)(const Json& value)) {
  Surroundings().emplace(std::move(name), set);
}

Watcher::Watcher(void (*look)()) { Watchers().push_back(look); }

constexpr std::string_view option = "--player=";

bool PlayedGame::IsWanted(int argc, char** argv) { return argc > 1 && std::string_view(argv[1]).starts_with(option); }

int PlayedGame::Run(int argc, char** argv) {
  prctl(PR_SET_PDEATHSIG, SIGKILL);
  int channel = -1;
  engine::ReadWhole(std::string_view(argv[1]).substr(option.size()), channel);
  platform::Device::SetOpensNothing(true);
  PlayedGame game(channel);
  while (game.Serve()) continue;  // what surrounds the game, until it is to start
  engine::App::Steer([&game] { return game.Serve(); });
  argv[1] = argv[0];
  return platform::Start(argc - 1, argv + 1);
}

bool PlayedGame::Serve() {
  size_t end;
  while ((end = received.find('\n')) == received.npos) {
    char bytes[4096];
    const ssize_t count = read(channel, bytes, sizeof bytes);
    if (count <= 0) return false;
    received.append(bytes, static_cast<size_t>(count));
  }
  const Values request = Json::Parse(received.substr(0, end)).items;
  received.erase(0, end + 1);
  if (request[0].Text() == "start" || request[0].Text() == "quit") return false;

  Json reply = Json::MakeMembers();
  try {
    reply.Set("answer", Answer(request));
  } catch (const std::exception& error) {
    reply.Set("error", std::string(error.what()));
  }
  Json lines = Json::MakeList();
  for (const auto& all = engine::Log::Lines(); linesTold < all.size(); ++linesTold) {
    Json line = Json::MakeList();
    line.items = {static_cast<int>(all[linesTold].level), all[linesTold].text};
    lines.items.push_back(line);
  }
  reply.Set("log", lines);
  reply.Set("clock", static_cast<long>(engine::DateTime::Now().ToUnix()));
  reply.Set("server clock", static_cast<long>(platform::Services::Now().ToUnix()));
  reply.Set("ended", engine::Loop::IsQuitting());
  const std::string text = reply.Write() + '\n';
  for (size_t sent = 0; sent < text.size();) {
    const ssize_t count = send(channel, text.data() + sent, text.size() - sent, MSG_NOSIGNAL);
    if (count <= 0) return false;
    sent += static_cast<size_t>(count);
  }
  return !engine::Loop::IsQuitting();
}
