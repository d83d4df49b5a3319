/*
 * Stores each challenge as a document below the player who has to answer it, and turns such
 * documents back into checked records. A removal is described by an open step that is noted before
 * it is tried, so a challenge counts as gone while its document still exists. Loading and
 * listening use the same check and the same test for settled removals, which keeps the list and
 * the number shown beside it in agreement.
 */
#include "social/challenges/ChallengeFriendsManager.h"

#include <algorithm>

#include "engine/Log.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "platform/Documents.h"
#include "platform/UniqueId.h"
#include "social/OpenSteps.h"
#include "state/UtilityClass.h"

namespace ZARN_QOX {

namespace Documents = platform::Documents;
using engine::Json;

namespace {

std::string ChallengesOf(const std::string& player) { return "QMPlayerChallenges/" + player + "/Challenges"; }

bool IsSettled(const OpenStep& removal) { return OpenSteps::IsSettled(removal.kind, removal.path); }

// All of the record but its id, which names the document.
Json FieldsOf(const ChallengeFriends& challenge) {
  Json fields = Json::Parse(engine::ToText(challenge));
  std::erase_if(fields.members, [](const auto& field) { return field.first == "ChallengeID"; });
  return fields;
}

// Longer than any clock shows, and still a number of whole seconds.
constexpr float longestTime = 1e7f;

// The default record is the pattern: a document passes when each of the pattern's fields has the
// same JSON kind in it. The negated range test also turns away NaN, for which both comparisons are
// false. On false the record may already be overwritten, so callers must not use it then.
bool Read(const Documents::Document& document, ChallengeFriends& challenge) {
  static const Json pattern = FieldsOf({});
  const bool isWhole = std::ranges::all_of(pattern.members, [&document](const auto& field) {
    return document.fields[field.first].GetKind() == field.second.GetKind();
  });
  if (!isWhole || !platform::IsPlainId(document.fields["ChallengerID"].Text()) ||
      !engine::FromText(document.fields.Write(), challenge) ||
      !(challenge.TargetTimer >= 0 && challenge.TargetTimer <= longestTime))
    return false;
  challenge.ChallengeID = document.id;
  return true;
}

}  // namespace

engine::Task<> ChallengeFriendsManager::SaveChallenge(std::string playerID, Shared<ChallengeFriends> challenge) {
  const Json fields = FieldsOf(*challenge);
  // The id is set between the two writes. If the second one throws, the caller still finds an id
  // in the shared record and can tell that the document exists.
  challenge->ChallengeID = co_await Documents::Add(ChallengesOf(playerID), fields);
  co_await Documents::Set(ChallengesOf(playerID) + "/" + challenge->ChallengeID, fields);
  UTF::UtilityClass::AnalyticsChallengeFriends();
}

engine::Task<List<ChallengeFriends>> ChallengeFriendsManager::LoadChallenge(std::string playerID) {
  List<ChallengeFriends> challenges;
  if (playerID.empty()) co_return challenges;
  // Open steps run before the documents are read; a removal that stays open after this is left out
  // by the test in the loop.
  co_await OpenSteps::DoAll();
  for (const Documents::Document& document : co_await Documents::Read(ChallengesOf(playerID))) {
    if (IsSettled(Removal(playerID, document.id))) continue;
    if (ChallengeFriends challenge; Read(document, challenge))
      challenges.Add(challenge);
    else
      engine::Log::Warning("a challenge is skipped: " + document.id + " lacks a field, or has one that makes no sense");
  }
  co_return challenges;
}

OpenStep ChallengeFriendsManager::Removal(const std::string& playerID, const std::string& challengeID) {
  // For player "p1" and challenge "c7" the path is "QMPlayerChallenges/p1/Challenges/c7". The
  // settled test looks for this same path, so it must be built here for both uses.
  return {OpenStepKind::RemoveDocument, ChallengesOf(playerID) + "/" + challengeID, ""};
}
engine::Task<> ChallengeFriendsManager::RemoveChallenge(std::string playerID, std::string challengeID) {
  // Comes before the check of the ids, so the current challenge ends even when nothing can be
  // removed.
  ClearCurrentActiveChallenge();
  if (!platform::IsPlainId(playerID) || !platform::IsPlainId(challengeID)) co_return;
  const OpenStep removal = Removal(playerID, challengeID);
  // Noted first: if the attempt below fails, the step is still known.
  OpenSteps::Note(removal);
  if (!co_await OpenSteps::Do(removal))
    engine::Log::Warning("TQ : Failed To Remove Challenge For " + playerID + " : it is tried again");
}

void ChallengeFriendsManager::ClearCurrentActiveChallenge() {
  CurrentActiveChallenge::IsInChallenge = CurrentActiveChallenge::IsRetry = false;
  CurrentActiveChallenge::CurrentChallenge = nullptr;
}

void ChallengeFriendsManager::ListenToChallengeRequest(Ref<engine::Component> owner, std::string receiverID,
                                                       std::function<void(int)> OnTotalCountChanged) {
  listener = Documents::Listen(
      owner.Get(), ChallengesOf(receiverID), "",
      [receiverID, tell = std::move(OnTotalCountChanged)](const List<Documents::Document>& documents) {
        // Of three documents, one unreadable and one already settled, the number told is 1. The
        // record is only scratch space for the check.
        int count = 0;
        ChallengeFriends challenge;
        for (const Documents::Document& document : documents)
          count += Read(document, challenge) && !IsSettled(Removal(receiverID, document.id));
        if (tell) tell(count);
      });
}

}  // namespace ZARN_QOX
