/*
 * Plays the other people around a game under test. It writes into the same shared folder the game
 * uses, partly through the social service and partly as documents, so that the game finds friends,
 * gifts, requests, messages and challenges as if other devices had sent them. Add gives a person
 * an id, which the methods that send something take as sender or receiver, and Post looks up the
 * device key that belongs to it.
 */
#include "tests/social/Others.h"

#include <algorithm>
#include <fstream>

#include "engine/Loop.h"
#include "engine/Numbers.h"
#include "platform/Documents.h"
#include "platform/SharedFile.h"
#include "platform/SocialService.h"
#include "platform/UniqueId.h"
#include "social/referral/ReferralManager.h"

using engine::Json;
using engine::ToText;
namespace Cloud = platform::Documents;

namespace {

// Turns the engine's loop by hand in steps of 0.02 seconds until the task is done. There is no
// limit, so the task has to end by itself.
template <class Result>
Result Await(engine::Task<Result> task) {
  while (!task.IsDone()) engine::Loop::Frame(0.02);
  return task.Get();
}

Json Members(std::vector<std::pair<std::string, Json>> members) {
  Json all = Json::MakeMembers();
  all.members = std::move(members);
  return all;
}

// Gifts and requests share this shape; the collection they are added to tells them apart.
Json Goods(const std::string& from, const std::string& name, int amount, const std::string& what) {
  return Members({{"value", amount},
                  {"type", what},
                  {"senderId", from},
                  {"senderName", name},
                  {"SharingId", {}},
                  {"timestamp", Cloud::now}});
}

std::string NameOf(const std::string& player) {
  // at(0) throws for an unknown id, so whoever sends must have been added before.
  return platform::SharedFile::Do("SELECT name FROM players WHERE id = ?", {player}).at(0)[0].Text();
}

}  // namespace

// The game's own folder lies inside the shared one, so its parent is where both must look.
Others::Others(const Player& game) { platform::SharedFile::SetFolder(game.DataFolder().parent_path()); }

engine::WebAnswer Others::Post(const std::string& player, const std::string& script, engine::Web::Form fields) {
  const auto keys = platform::SharedFile::Do("SELECT key FROM players WHERE id = ?", {player});
  // Somebody without a row has no key to look up; addplayer therefore brings its own among the
  // fields.
  if (!keys.empty()) fields.emplace_back("DeviceKey", keys[0][0].Text());
  return platform::SocialService::Answer("local:social/new/" + script + ".php", fields);
}

std::string Others::Add(const Person& person) {
  // The answer's body is the new id. Post can find the key only once this row exists, so the
  // updates come after.
  const std::string id =
      Post("", "addplayer", {{"PlayerUserName", person.name}, {"DeviceKey", "key of " + person.name}}).body;
  Post(id, "updateplayer",
       {{"PlayerID", id},
        {"PlayerUserName", person.name},
        {"PlayerAvatar", ToText(person.face)},
        {"PlayerStarCount", ToText(person.stars)},
        {"PlayerLevelCount", ToText(person.levels)}});
  Post(id, "updateplayerlocation",
       {{"PlayerID", id},
        {"PlayerCountry", person.country},
        {"PlayerState", person.state},
        {"PlayerCity", person.city},
        {"PlayerCountryVisibility", person.showsCountry ? "1" : "0"}});
  return id;
}

std::string Others::Of(const Player& game) {
  std::ifstream file(game.DataFolder() / "device-key");
  std::string key;
  file >> key;
  const auto found = platform::SharedFile::Do("SELECT id FROM players WHERE key = ?", {key});
  // Empty until the service knows the game's key, which lets a test wait for the game to sign up.
  return found.empty() ? "" : found[0][0].Text();
}

void Others::Befriend(const std::string& one, const std::string& other) {
  EXPECT_EQ(Post(one, "addfriend", {{"PlayerID", one}, {"FriendPlayerID", other}}).body, "Added Friend");
}

std::string Others::AskForFriendship(const std::string& from, const std::string& to) {
  // The document comes first because its id becomes the FriendRequestID sent to the service.
  const std::string id = Await(Cloud::Add("QMFriendRequest/" + to + "/Requests",
                                          Members({{"SenderPlayerID", from}, {"RequestStatus", "Pending"}})));
  Post(from, "addfriendrequest",
       {{"FriendRequestID", id}, {"PlayerID", from}, {"FriendPlayerID", to}, {"RequestStatus", "Pending"}});
  return id;
}

std::string Others::Give(const std::string& from, const std::string& to, int amount, const std::string& what) {
  return Await(Cloud::Add("QMPlayers/" + to + "/Sharing", Goods(from, NameOf(from), amount, what)));
}
std::string Others::AskFor(const std::string& from, const std::string& to, int amount, const std::string& what) {
  return Await(Cloud::Add("QMPlayers/" + to + "/Requests", Goods(from, NameOf(from), amount, what)));
}

void Others::ComeByLinkOf(const Player& game, const std::string& device) {
  std::string sender;
  // The sender is named by the id in the game's device-id file, not by a player id as in the other
  // methods.
  std::ifstream(game.DataFolder() / "device-id") >> sender;
  using ZARN_QOX::ReferralManager;
  EXPECT_TRUE(Await(ReferralManager::NewGiveCoinsAsync(sender, ReferralManager::giveCoin, device)));
}
std::string Others::Write(const std::string& from, const std::string& to, const std::string& message) {
  // Sorting the ids gives both directions one conversation: B to A and A to B meet in A_B. The two
  // names refer to from and to themselves, which outlive them.
  const auto& [first, second] = std::minmax(from, to);
  return Await(Cloud::Add("QMChat/" + first + "_" + second + "/messages", Members({{"message", message},
                                                                                   {"senderId", from},
                                                                                   {"receiverId", to},
                                                                                   {"timestamp", Cloud::now},
                                                                                   {"seenBy", Json::MakeMembers()}})));
}

std::string Others::Challenge(const std::string& from, const std::string& to, int level, float seconds) {
  // Names count from 900, so level 901 becomes Level 1.
  const std::string target = "Canvora Vanished Level " + ToText(level - 900);
  const std::string id =
      Await(Cloud::Add("QMPlayerChallenges/" + to + "/Challenges", Members({{"TargetTimer", seconds},
                                                                            {"TargetType", "Level"},
                                                                            {"TargetName", target},
                                                                            {"ChallengeDescription", ""},
                                                                            {"ChallengerID", from},
                                                                            {"ChallengerName", NameOf(from)},
                                                                            {"LevelNo", level},
                                                                            {"ChallengeStatus", "Pending"}})));
  Post(from, "addchallenge",
       {{"ChallengeID", id},
        {"PlayerID", to},
        {"ChallengerID", from},
        {"LevelNo", ToText(level)},
        {"TargetName", target},
        {"TargetTimer", ToText(static_cast<int>(std::min(seconds, 1e9f)))},
        {"TargetType", "Level"},
        {"ChallengeStatus", "Pending"}});
  return id;
}

Json Others::Documents(const std::string& collection) {
  // Keyed by document id, so the number of members is the number of documents.
  Json all = Json::MakeMembers();
  for (const Cloud::Document& document : Await(Cloud::Read(collection))) all.Set(document.id, document.fields);
  return all;
}
