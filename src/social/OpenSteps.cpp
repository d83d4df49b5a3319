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

engine::Task<> DoOutside(OpenStep step) {
  switch (step.kind) {
    case OpenStepKind::AddDocument: {
      const size_t slash = step.path.rfind('/');
      co_await platform::Documents::Add(step.path.substr(0, slash), engine::Json::Parse(step.fields),
                                        step.path.substr(slash + 1));
      break;
    }
    case OpenStepKind::RemoveDocument:
      co_await platform::Documents::Remove(step.path);
      removed.insert(step.path);
      break;
    case OpenStepKind::ResetClaims: {
      const WebExchange::Reply reply = co_await WebExchange::Post(
          DatabaseLink::URLUpdatePlayerChallengeClaimCountInDB, {{"PlayerID", step.path}, {"SetCount", "Reset"}},
          {"UPDATING PLAYER CHALLENGE CLAIM COUNT FROM DB", "HTTP"});
      if (!reply.IsGood()) throw std::runtime_error("the claims are not reset");
      break;
    }
    case OpenStepKind::SubtractValue: {
      const size_t slash = step.path.rfind('/');
      co_await platform::SharedValues::Add(step.path.substr(0, slash), -AmountOf(step), step.path.substr(slash + 1));
      break;
    }
    case OpenStepKind::AddFriend: {
      const std::string own = DataManager::Instance->userData.PlayerID;
      if (own.empty() || !co_await DataManager::Instance->AcceptFriendRequestToDB(step.path, own))
        throw std::runtime_error("an invitation is not answered");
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
    std::erase_if(taken, Is(step));
    if (undo) {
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

engine::Task<> DoAll() {
  while (isDoingAll) co_await engine::NextFrame();
  isDoingAll = true;
  const List<OpenStep> open = Noted();
  for (const OpenStep& step : open)
    if (!IsTaken(step)) co_await Do(step);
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
  for (const OpenStep& step : Noted())
    if (step.kind == OpenStepKind::SubtractValue && step.path.starts_with(value + "/")) sum += AmountOf(step);
  return sum;
}

}  // namespace ZARN_QOX::OpenSteps
