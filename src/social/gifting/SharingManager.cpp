/*
 * Stores gifts and requests as documents under their receiver, and lists, counts and removes them
 * there. Sending or taking a gift changes the purse and notes an open step in one save; the step
 * itself is done afterwards, so a kill in between leaves a noted step and not a lost gift. Loading
 * first tries the steps that are still open and leaves out documents whose removal is settled.
 * Requests cost nothing and are created directly, without a step.
 */
#include "social/gifting/SharingManager.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "platform/Documents.h"
#include "platform/UniqueId.h"
#include "social/OpenSteps.h"
#include "social/webservice/QMPushManager.h"
#include "state/DataManager.h"
#include "state/SaveLater.h"

using engine::Json;
using engine::Log::Info;
using engine::Log::Warning;
namespace Documents = platform::Documents;

namespace ZARN_QOX {

namespace {

// Gifts and requests lie in collections of one layout.
struct Kind {
  const char *name, *singular, *idName, *counted;
};
constexpr Kind shares{"Sharing", "sharing", "SharingID", "shares"},
    requests{"Requests", "request", "RequestID", "request"};

std::string Collection(const Kind& kind, const std::string& receiver) {
  return "QMPlayers/" + receiver + "/" + kind.name;
}
// IsSettled finds a step by its kind and path, so whoever notes, does, asks for or forgets a
// removal builds it here and gets the same path.
OpenStep Removal(const Kind& kind, const std::string& receiver, const std::string& id) {
  return {OpenStepKind::RemoveDocument, Collection(kind, receiver) + "/" + id, ""};
}

// The id and the time in `shared` are not used: SharingId is written without a value, because Load
// takes the document's own id, and the time is Documents::now.
Json FieldsOf(const SharingData& shared) {
  Json fields = Json::MakeMembers();
  fields.members = {{"value", shared.value},           {"type", shared.type}, {"senderId", shared.senderId},
                    {"senderName", shared.senderName}, {"SharingId", {}},     {"timestamp", Documents::now}};
  return fields;
}

void LogCreated(const Kind& kind, const std::string& receiver, const std::string& id) {
  Info("Successfully created " + std::string(kind.singular) + " record for Receiver: " + receiver + ", " + kind.idName +
       ": " + id);
}

// Kind and receiver are copies, as the coroutine goes on after the caller's strings may be gone.
// If the read throws, the caller gets a warning in the log and an empty list, not the exception.
engine::Task<List<SharingData>> Load(Kind kind, std::string receiver) {
  co_await OpenSteps::DoAll();
  List<SharingData> all;
  try {
    const List<Documents::Document> documents = co_await Documents::Read(Collection(kind, receiver));
    for (const auto& [id, fields] : documents)
      if (const OpenStep removal = Removal(kind, receiver, id); !OpenSteps::IsSettled(removal.kind, removal.path))
        all.Add({fields["value"].Whole(), fields["senderId"].Text(), fields["senderName"].Text(), fields["type"].Text(),
                 id, fields["timestamp"].Long()});
    Info("Loaded " + engine::ToText(all.Count()) + " " + kind.singular + " records for Receiver: " + receiver);
  } catch (const std::exception& error) {
    Warning("Error loading " + std::string(kind.singular) + " records: " + error.what());
  }
  co_return all;
}

engine::Task<> Remove(Kind kind, std::string receiver, std::string id) {
  if (co_await OpenSteps::Do(Removal(kind, receiver, id)))
    Info("Successfully deleted " + std::string(kind.singular) + " record: " + id + " for Receiver: " + receiver);
}

std::shared_ptr<Documents::Listening> Count(Kind kind, const Ref<engine::Component>& owner, const std::string& receiver,
                                            SharingManager::Counted callback) {
  // Nobody waits for the open steps here. The number comes from OpenSteps::CountOpen and not from
  // the documents alone.
  OpenSteps::DoAll();
  // The lambda holds its own collection and callback, since it is called long after Count has
  // returned.
  return Documents::Listen(
      owner.Get(), Collection(kind, receiver), "",
      [kind, collection = Collection(kind, receiver), callback = std::move(callback)](const auto& all) {
        const int count = OpenSteps::CountOpen(collection, all);
        Info("Real-time " + std::string(kind.counted) + " count updated: " + engine::ToText(count));
        callback(count);
      });
}

}  // namespace

engine::Task<bool> SharingManager::CreateShare(std::string receiverUserID, SharingData gift, Price price) {
  // The id is part of the step's path. A step that is done again after a restart therefore aims at
  // the same document instead of adding a second gift.
  const std::string id = platform::MakeUniqueId();
  const OpenStep step{OpenStepKind::AddDocument, Collection(shares, receiverUserID) + "/" + id, FieldsOf(gift).Write()};
  {
    // Payment and step must reach the same save. With two saves, a kill between them could leave a
    // gift paid and never sent, or sent and never paid. So Now comes last, while `together` still
    // lives.
    const SaveLater together;
    if (price.pay) price.pay();
    OpenSteps::Note(step);
    SaveLater::Now();
  }
  // Keeps its own copy of giveBack, and can be called even for the default Price, which has none.
  const std::function<void()> undo = [giveBack = price.giveBack] {
    if (giveBack) giveBack();
  };
  const bool isStored = co_await OpenSteps::Do(step, undo);
  if (isStored) LogCreated(shares, receiverUserID, id);
  co_return isStored;
}
engine::Task<bool> SharingManager::CreateRequest(std::string receiverUserID, SharingData request) {
  try {
    // Nothing was paid, so a failure needs no undoing: it is logged, the caller gets false, and no
    // step stays open.
    const std::string id = co_await Documents::Add(Collection(requests, receiverUserID), FieldsOf(request));
    LogCreated(requests, receiverUserID, id);
    co_return true;
  } catch (const std::exception& error) {
    Warning(std::string("Error creating request record: ") + error.what());
  }
  co_return false;
}

engine::Task<List<SharingData>> SharingManager::LoadShares(std::string receiverUserID) {
  return Load(shares, std::move(receiverUserID));
}
engine::Task<List<SharingData>> SharingManager::LoadRequest(std::string receiverUserID) {
  return Load(requests, std::move(receiverUserID));
}

engine::Task<> SharingManager::RemoveShare(std::string receiverUserID, std::string sharingID,
                                           std::function<void()> pay) {
  const OpenStep removal = Removal(shares, receiverUserID, sharingID);
  // A settled removal means that this gift was taken before. Leaving here keeps `pay` from running
  // a second time.
  if (OpenSteps::IsSettled(removal.kind, removal.path)) co_return;
  {
    // As in CreateShare, one save holds both. Paid without the note, the gift could be taken
    // again; noted without the payment, it would be lost.
    const SaveLater together;
    if (pay) pay();
    OpenSteps::Note(removal);
    SaveLater::Now();
  }
  // The player has the gift by now, whatever comes of this. If the document can't be deleted yet,
  // the noted step keeps it out of the next LoadShares.
  co_await Remove(shares, receiverUserID, sharingID);
}
engine::Task<> SharingManager::RemoveRequest(std::string receiverUserID, std::string requestID) {
  return Remove(requests, std::move(receiverUserID), std::move(requestID));
}
// ValuePanel calls this from the `pay` of its gift, so the note falls into the save that
// CreateShare makes. ForgetAnswer takes it back when the gift could not be stored.
void SharingManager::NoteAnswer(const std::string& receiverUserID, const std::string& requestID) {
  OpenSteps::Note(Removal(requests, receiverUserID, requestID));
}
void SharingManager::ForgetAnswer(const std::string& receiverUserID, const std::string& requestID) {
  OpenSteps::Forget(Removal(requests, receiverUserID, requestID));
}

void SharingManager::SendNotification(std::string receiverUserID, NotificationRequestType what,
                                      const SharingData& shared) {
  if (!QMPushManager::Instance) return;
  QMPushManager::Instance->SendNotification(
      {std::move(receiverUserID), DataManager::Instance->userData.PlayerUserName, what, shared.type, shared.value});
}

void SharingManager::ListenToSharesCount(Ref<engine::Component> owner, std::string receiverUserID, Counted callback) {
  sharesListener1 = Count(shares, owner, receiverUserID, std::move(callback));
}
void SharingManager::ListenToRequestCount(Ref<engine::Component> owner, std::string receiverUserID, Counted callback) {
  requestListener1 = Count(requests, owner, receiverUserID, std::move(callback));
}
void SharingManager::ListenToSharesAndRequestsCount(Ref<engine::Component> owner, std::string receiverUserID,
                                                    Counted callback) {
  struct Both {
    int gifts = 0, requests = 0;
  };
  // Both listeners share this pair, because their counts arrive one by one. With 3 gifts told
  // first the callback gets 3, and when 2 requests follow it gets 5.
  const auto both = std::make_shared<Both>();
  const auto tell = [both, callback = std::move(callback)](int Both::*part) {
    return [both, callback, part](int count) {
      (*both).*part = count;
      callback(both->gifts + both->requests);
    };
  };
  sharesListener2 = Count(shares, owner, receiverUserID, tell(&Both::gifts));
  requestListener2 = Count(requests, owner, receiverUserID, tell(&Both::requests));
}

}  // namespace ZARN_QOX
