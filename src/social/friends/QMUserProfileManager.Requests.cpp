/*
 * Sends, lists and answers friend requests for the profile manager. Sending takes two steps: a
 * document is added under the asked player, then the service is told. Accepting and declining go
 * the other way, telling the service first and removing the document afterwards. OurRequestIDs
 * gathers the players already asked, from presses as well as from the service's answer, and keeps
 * them from being asked twice. The coroutines take their IDs as copies and look whether the page
 * is still there before they use it after a wait.
 */
#include "social/QMUserProfileManager.h"
#include "engine/Log.h"
#include "engine/TextField.h"
#include "pages/OnlineGate.h"
#include "platform/Documents.h"
#include "platform/UniqueId.h"
#include "social/ListPage.h"
#include "social/OpenSteps.h"
#include "social/friends/QMFindFriendProfile.h"
#include "social/friends/QMFriendRequestProfile.h"
#include "social/profiles/QMUserProfileData.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/NotificationData.h"
#include "social/webservice/WebExchange.h"
#include "state/DataManager.h"
#include "state/SaveLater.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"

using engine::Log::Info;
using engine::Log::Warning;
using QM_Common::SetShown;

// A request lies with the players' service, which knows whom somebody has asked, and as a document with who is asked.
namespace ZARN_QOX {

namespace Documents = platform::Documents;

namespace {

// Gives callers a task to await even when a check has turned the work down.
engine::Task<> Nothing() { co_return; }

// Says so when it is.
bool IsOffline() {
  const bool is = !UTF::UtilityClass::IsConnectedToInternet();
  if (is) DataManager::Instance->NoInternetPopUp.Raise();
  return is;
}

// Requests lie under the player who is asked: for "p7" this is "QMFriendRequest/p7/Requests", and
// "/" with a request's ID behind it names one document. Sending, listing, listening and removing
// must agree on this path.
std::string RequestsOf(const std::string& player) { return "QMFriendRequest/" + player + "/Requests"; }

// The fields name just the sender, since the asked player is in the path. ListRequests reads
// "SenderPlayerID" back, so the two spellings must match.
engine::Json NewRequest(const std::string& sender) {
  engine::Json fields = engine::Json::MakeMembers();
  fields.Set("SenderPlayerID", sender);
  fields.Set("RequestStatus", "Pending");
  return fields;
}

// The request is answered, and the tab goes on without it; but not before the service knows: whose request waits there
// can't ask again.
engine::Task<> Settle(Ref<QMUserProfileManager> page, std::string own, std::string sender, std::string request,
                      std::string status) {
  // PlayerID is the one who asked and FriendPlayerID the one who answers, the reverse of the order
  // in which Accept adds the friend.
  const WebExchange::Reply reply = co_await WebExchange::Post(
      DatabaseLink::URLUpdateFriendRequestInDBLink,
      {{"FriendRequestID", request}, {"PlayerID", sender}, {"FriendPlayerID", own}, {"RequestStatus", status}},
      {.name = "UPDATING FRIEND REQUEST TO DB", .answer = "UPDATE FRIEND REQUEST"});
  // Without a good reply the document stays, so the request can still be listed and answered
  // again.
  if (!reply.IsGood()) {
    DataManager::Instance->NoInternetPopUp.Raise();
    co_return;
  }
  // The service has the answer by now, so a failed removal is logged and the list is loaded all
  // the same.
  try {
    co_await Documents::Remove(RequestsOf(own) + "/" + request);
  } catch (const std::exception& error) {
    Warning("TQ : Failed To Remove Friend Request For " + own + " : " + error.what());
  }
  // GetFriendRequestList does nothing while a refresh runs. Without this wait the reload would be
  // dropped, and the running refresh may have read the documents before the removal.
  co_await engine::Until([page] { return !page || !page->IsFriendsPageRequestRefreshing; });
  if (page) page->GetFriendRequestList();
}

// Both halves are noted before the first: a game that ends in between does the second at its next start.
engine::Task<> Send(Ref<QMUserProfileManager> page, std::string own, std::string other) {
  Info("TQ : SEND FRIEND REQUEST TO " + other + " FROM " + own);
  // One ID ties both halves together. If "p3" asks "p7" with ID "x", the document is
  // "QMFriendRequest/p7/Requests/x" and the second step carries "p7/x" and "p3".
  const std::string id = platform::MakeUniqueId();
  const OpenStep request{OpenStepKind::AddDocument, RequestsOf(other) + "/" + id, NewRequest(own).Write()},
      telling{OpenStepKind::AddFriend, other + "/" + id, own};
  {
    // This scope closes before the co_await below, so the object doesn't live on while the request
    // is on its way.
    const SaveLater together;
    OpenSteps::Note(request);
    OpenSteps::Note(telling);
    SaveLater::Now();
  }
  // If the first step fails, the ID must leave OurRequestIDs again, or SendFriendRequest would
  // turn down another try. The callback withdraws the note of the second step, which has no
  // meaning without the first.
  if (!co_await OpenSteps::Do(request, [telling] { OpenSteps::Forget(telling); })) {
    if (page) page->OurRequestIDs.Remove(other);
    DataManager::Instance->NoInternetPopUp.Raise();
    co_return;
  }
  // Not awaited: the notification and the message to the player don't depend on how the second
  // step ends.
  OpenSteps::Do(telling);
  if (!page) co_return;
  page->SendNotification(other, NotificationRequestType::FriendRequest);
  page->SayThatRequestWasSent();
}

engine::Task<> Accept(Ref<QMUserProfileManager> page, std::string own, std::string sender, std::string request) {
  Info("TQ : ACCEPT FRIEND REQUEST FROM " + sender + " TO " + own);
  const WebExchange::Reply reply =
      co_await WebExchange::Post(DatabaseLink::URLAddFriendsInDBLink, {{"PlayerID", own}, {"FriendPlayerID", sender}},
                                 {.name = "ADDING FRIEND IN DB", .answer = "ADD FRIEND IN DB"});
  if (!reply.IsGood()) DataManager::Instance->NoInternetPopUp.Raise();
  // "Already Friends" goes on too: an earlier try may have added the friend and then failed in
  // Settle. This try then clears the request away without notifying the sender a second time.
  const bool isNew = reply.text == "Added Friend";
  if (!isNew && reply.text != "Already Friends") co_return;  // the request stays, and can be answered again
  if (isNew && page) page->SendNotification(sender, NotificationRequestType::FriendAdded);
  QMUserProfileData::PlayerFriends.Clear();  // there is one more
  if (page) page->GetFriendsList();
  co_await Settle(page, own, sender, request, "Accepted");
}

engine::Task<> Decline(Ref<QMUserProfileManager> page, std::string own, std::string sender, std::string request) {
  Info("TQ : DECLINE FRIEND REQUEST FROM " + sender + " TO " + own);
  co_await Settle(page, own, sender, request, "Rejected");
}

}  // namespace

// Sent ones

engine::Task<> QMUserProfileManager::SendFriendRequest(std::string otherPlayerID) {
  // The connection is checked first, so an offline player gets the popup even for somebody already
  // asked.
  if (IsOffline() || OurRequestIDs.Has(otherPlayerID)) return Nothing();
  OurRequestIDs.Add(otherPlayerID);  // at once: a second press must not ask twice
  // The ID is moved away here, so Add has to come before this line.
  return Send(this, PlayerID, std::move(otherPlayerID));
}

// Where the player has asked is where they are told. Found players say it as well: they may have been asked elsewhere.
void QMUserProfileManager::SayThatRequestWasSent() {
  for (const Ref<Object>& row : FindFriendsListContent->Children())
    if (auto* const found = row->Get<QMFindFriendProfile>(); found && OurRequestIDs.Has(found->player.PlayerID))
      found->ChangeButtonState();
  // The popup and the other player's page go before the friends page if several of these flags are
  // set.
  if (IsInAddFriendIDPopUp || IsInOtherUserProfilePage) {
    ShowAddFriendAnswer("QM_C_B287");
    if (IsInAddFriendIDPopUp && UserAddFriendIDInputField) UserAddFriendIDInputField->Write("");
    GetFriendsList();
  } else if (IsInFriendsPage) {
    // An earlier message may still be running; it is stopped so that its end can't cut the new one
    // short.
    ShowFriendRequestSentResult.Stop();
    ShowFriendRequestSentResult = Start(FriendRequestSentShowResultText());
  }
}

void QMUserProfileManager::GetOurFriendRequest() {
  OurRequestIDs.Clear();  // what is sent from here on stays, whatever the answer knows of it
  ourRequests = Start(GetOurFriendRequestsFromDB());
}
engine::Routine QMUserProfileManager::GetOurFriendRequestsFromDB() {
  // Steps left open are tried before the service is asked, so that its answer can include them.
  co_await OpenSteps::DoAll();
  const WebExchange::Reply reply = co_await WebExchange::Post(
      DatabaseLink::URLGetFriendRequestFromDBLink, {{"PlayerID", PlayerID}}, {"FETCHING FRIEND REQUEST FROM DB"});
  if (reply.text == "ERROR") co_return;
  // A record holds the player's ID, then the status: "p7" with "Pending" adds p7, while another
  // status or a lone field is passed over. AddOnce is needed because SendFriendRequest may have
  // added the same ID during the waits above.
  for (const std::string& record : WebExchange::Records(reply.text))
    if (const auto fields = WebExchange::Fields(record); fields.size() > 1 && fields[1] == "Pending")
      OurRequestIDs.AddOnce(fields[0]);
}

// Received ones

void QMUserProfileManager::ShowUserFriendsRequestPage() {
  // The documents' path needs PlayerID, so without one this method is handed on to be opened
  // later, and nothing is shown yet.
  if (PlayerID.empty()) return void(Start(OpenOnceKnown(&QMUserProfileManager::ShowUserFriendsRequestPage)));
  IsInFriendsPage = true;
  SetShown(UserFriendsPage, true);
  OpenRequestFriendsTabPanel();
}
void QMUserProfileManager::OpenRequestFriendsTabPanel() {
  // Tab 2 lists the requests. The index changes inside the callback, together with the loading, so
  // a tab that never got to load doesn't count as open.
  if (FriendsPageActiveIndex == 2) return;
  WhenOnline(this, [this] {
    SetFriendsTab(2);
    GetFriendRequestList();
  });
}

void QMUserProfileManager::GetFriendRequestList() {
  if (!IsFriendsPageRequestRefreshing) Start(ListRequests());
}
engine::Routine QMUserProfileManager::ListRequests() {
  ListPage list({FriendRequestListContent, &QMFriendRequestProfileTemplate->Owner(), FriendsPageLoadingAnimation,
                 FriendRequestNoRequestText},
                IsFriendsPageRequestRefreshing);
  // The await is inside the try, so a failed read ends in a warning and an empty list. Each row
  // gets the document's ID along with the sender's, as both are needed to answer.
  try {
    for (const Documents::Document& request : co_await Documents::Read(RequestsOf(PlayerID)))
      if (!list.IsFull())
        list.Add<QMFriendRequestProfile>().InitFriendRequestProfile(this, request.id,
                                                                    request.fields["SenderPlayerID"].Text());
  } catch (const std::exception& error) {
    Warning(std::string("TQ : Failed To Get Friend Request List : ") + error.what());
  }
}

engine::Task<> QMUserProfileManager::AcceptFriendRequest(std::string otherPlayerID, std::string requestID) {
  if (IsOffline()) return Nothing();
  return Accept(this, PlayerID, std::move(otherPlayerID), std::move(requestID));
}
engine::Task<> QMUserProfileManager::DeclineFriendRequest(std::string otherPlayerID, std::string requestID) {
  if (IsOffline()) return Nothing();
  return Decline(this, PlayerID, std::move(otherPlayerID), std::move(requestID));
}

void QMUserProfileManager::AddFriendRequestListener() {
  // Without a known player there is no path to listen to, and the present listener is left as it
  // is.
  if (!DataManager::Instance || DataManager::Instance->userData.PlayerID.empty()) return;
  listener = Documents::Listen(this, RequestsOf(DataManager::Instance->userData.PlayerID), "",
                               [this](const List<Documents::Document>& requests) {
                                 // Two requests show the badges with 2. With none the badges are
                                 // hidden, though 0 is still written to the numbers.
                                 for (const Ref<Object>& badge : CountObject) SetShown(badge, !requests.IsEmpty());
                                 for (const Ref<engine::Text>& number : CountText)
                                   QM_Common::Write(number, requests.Count());
                               });
}

}  // namespace ZARN_QOX
