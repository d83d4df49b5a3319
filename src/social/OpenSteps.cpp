/*
 * Carries out steps that the saved record holds and drops each from it once it has succeeded. A
 * step enters through Note, is run by Do, called directly or by DoAll, and leaves through Forget;
 * Note and Forget save the record. `taken` keeps DoAll off steps that somebody else in this run
 * holds, and `removed` remembers deleted documents after their notes are gone. A failure travels
 * as an exception from DoOutside to Do, which logs it and answers false. IsSettled, CountOpen and
 * StillToSubtract read the same notes.
 */
#include "social/OpenSteps.h"

#include <algorithm>
#include <set>
#include <stdexcept>
#include <vector>

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "platform/Documents.h"
#include "platform/SharedValues.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/WebExchange.h"
#include "state/DataManager.h"
#include "state/SaveLater.h"

namespace ZARN_QOX::OpenSteps {

namespace {

std::vector<OpenStep> taken;    // in this run, by whoever noted them or is doing them
std::set<std::string> removed;  // documents; they never come back
bool isDoingAll = false;

List<OpenStep>& Noted() { return DataManager::Instance->gameData.OpenSteps; }
auto Is(const OpenStep& step) {
  return [&step](const OpenStep& other) { return other.IsSame(step); };
}
bool IsTaken(const OpenStep& step) { return std::ranges::any_of(taken, Is(step)); }

int AmountOf(const OpenStep& step) {
  int amount = 0;
  engine::ReadWhole(step.fields, amount);
  return amount;
}

// "A/B/C" is "A/B" and "C", "A" is twice "A".
std::pair<std::string, std::string> Split(const std::string& path) {
  // Without a slash rfind gives npos: as a length it takes the whole text, and one added to it
  // wraps to 0, so both halves are the full path.
  const size_t slash = path.rfind('/');
  return {path.substr(0, slash), path.substr(slash + 1)};
}

// A reply that is not good becomes an exception, because only an exception makes Do treat the step
// as failed.
engine::Task<> Post(std::string script, engine::Web::Form fields, WebExchange::Work work) {
  const WebExchange::Reply reply = co_await WebExchange::Post(std::move(script), std::move(fields), work);
  if (!reply.IsGood()) throw std::runtime_error("the service has not heard of it");
}
engine::Task<> PostClaims(engine::Web::Form fields) {
  return Post(DatabaseLink::URLUpdatePlayerChallengeClaimCountInDB, std::move(fields),
              {"UPDATING PLAYER CHALLENGE CLAIM COUNT FROM DB", "HTTP"});
}

// After a lost record the service says who plays, a moment after the start. Before, nobody can tell whose a step is.
std::string KnownPlayer() {
  const std::string own = DataManager::Instance->userData.PlayerID;
  if (own.empty()) throw std::runtime_error("nobody knows the player yet");
  return own;
}

engine::Task<> DoOutside(OpenStep step) {
  const auto [place, last] = Split(step.path);
  switch (step.kind) {
    case OpenStepKind::AddDocument:
      co_await platform::Documents::Add(place, engine::Json::Parse(step.fields), last);
      break;
    case OpenStepKind::RemoveDocument:
      co_await platform::Documents::Remove(step.path);
      // Reached only when the removal succeeded. Do then forgets the note, and this entry keeps
      // IsSettled true for a list that was fetched earlier.
      removed.insert(step.path);
      break;
    case OpenStepKind::ResetClaims:
      // Of an account that has ended nobody can take them any more.
      if (step.path == KnownPlayer()) co_await PostClaims({{"PlayerID", step.path}, {"SetCount", "Reset"}});
      break;
    case OpenStepKind::SubtractValue:
      co_await platform::SharedValues::Add(place, -AmountOf(step), last);
      break;
    case OpenStepKind::AddClaim:
      co_await PostClaims({{"PlayerID", place}, {"SetCount", "Add"}, {"ChallengeID", last}});
      break;
    case OpenStepKind::BeginChallenge:
    case OpenStepKind::EndChallenge: {
      engine::Web::Form fields;
      for (const auto& [name, value] : engine::Json::Parse(step.fields).members)
        fields.emplace_back(name, value.Text());
      if (step.kind == OpenStepKind::BeginChallenge)
        co_await Post(DatabaseLink::URLAddChallengeLink, fields, {"ADDING CHALLENGE TO DB"});
      else
        co_await Post(DatabaseLink::URLUpdateChallengeLink, fields, {"UPDATING CHALLENGE TO DB"});
      break;
    }
    case OpenStepKind::AddFriend: {
      // Asked before anything is posted: while the player is unknown this throws, and the note can
      // wait for a later try.
      const std::string own = KnownPlayer();
      // "PLAYER" has agreed already, by an invitation; "PLAYER/REQUEST" is asked by the account that the fields name.
      // It may have ended since.
      if (place == last) {
        if (!co_await DataManager::Instance->AcceptFriendRequestToDB(step.path, own))
          throw std::runtime_error("an invitation is not answered");
      } else if (step.fields == own) {
        co_await Post(
            DatabaseLink::URLAddFriendRequestInDBLink,
            {{"FriendRequestID", last}, {"PlayerID", own}, {"FriendPlayerID", place}, {"RequestStatus", "Pending"}},
            {"ADDING FRIEND REQUEST TO DB"});
      }
      break;
    }
  }
}

}  // namespace

void Note(OpenStep step) {
  if (!IsTaken(step)) taken.push_back(step);
  if (Noted().IndexWhere(Is(step)) < 0) Noted().Add(std::move(step));
  DataManager::Instance->SaveGameData();
}

void Forget(const OpenStep& step) {
  std::erase_if(taken, Is(step));
  const int index = Noted().IndexWhere(Is(step));
  if (index < 0) return;
  Noted().RemoveAt(index);
  DataManager::Instance->SaveGameData();
}

engine::Task<bool> Do(OpenStep step, std::function<void()> undo) {
  if (!IsTaken(step)) taken.push_back(step);
  try {
    co_await DoOutside(step);
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("a step outside the game failed: ") + error.what());
    // Released, so that a later DoAll in this run may try it again.
    std::erase_if(taken, Is(step));
    if (undo) {
      // Held over both calls so that they share one save. If the game ended between two saves, the
      // price could be given back while the step is still noted, or the note be gone with nothing
      // given back.
      const SaveLater together;
      undo();
      Forget(step);
      SaveLater::Now();
    }
    co_return false;
  }
  Forget(step);
  co_return true;
}

void NoteAndDo(const OpenStep& step) {
  Note(step);
  Do(step);
}

engine::Task<> DoAll() {
  while (isDoingAll) co_await engine::NextFrame();
  isDoingAll = true;
  // Do removes finished steps from the record during the loop, so a copy is walked. `taken` is
  // asked at each step's turn, as somebody may have begun it during the waits.
  const List<OpenStep> open = Noted();
  for (const OpenStep& step : open)
    if (!IsTaken(step)) co_await Do(step);
  // Do answers false for a std::exception instead of passing it on, so a failed step neither ends
  // the loop nor leaves the flag set, which would keep later calls waiting.
  isDoingAll = false;
}

bool IsSettled(OpenStepKind kind, const std::string& path) {
  return removed.contains(path) || Noted().IndexWhere(Is({kind, path, ""})) >= 0;
}

int CountOpen(const std::string& collection, const List<platform::Documents::Document>& documents) {
  int count = 0;
  for (const platform::Documents::Document& some : documents)
    if (!IsSettled(OpenStepKind::RemoveDocument, collection + "/" + some.id)) ++count;
  return count;
}

int StillToSubtract(const std::string& value) {
  int sum = 0;
  // The slash keeps similar names apart: with 30 noted at "gems/a", 20 at "gems/b" and 5 at
  // "gems2/a", the sum for "gems" is 50.
  for (const OpenStep& step : Noted())
    if (step.kind == OpenStepKind::SubtractValue && step.path.starts_with(value + "/")) sum += AmountOf(step);
  return sum;
}

}  // namespace ZARN_QOX::OpenSteps
