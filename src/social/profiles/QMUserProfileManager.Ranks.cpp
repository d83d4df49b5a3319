/*
 * Runs the rank page, four places with a ranking each for all players and for friends, and the
 * world rank that is also shown outside it. ChosenRanking turns the tab and the friends switch
 * into a Ranking, which ties together the rows, the own rank and the question for the service.
 * Tabs and switch lead to SetAllPlayersRank, which lists rows already held or has them fetched;
 * the refresh button fetches regardless. A fetch keeps its Ranking across the waits, so answers
 * reach the right rows even when the choice changes. No list fetch starts while
 * IsRankPageRefreshing is set.
 */
#include "social/QMUserProfileManager.h"
#include "engine/Fonts.h"
#include "engine/Picture.h"
#include "engine/ScrollView.h"
#include "pages/OnlineGate.h"
#include "social/ListPage.h"
#include "social/Places.h"
#include "social/profiles/QMUserProfileData.h"
#include "social/profiles/QMUserProfileImages.h"
#include "social/profiles/QMUserRankProfile.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/Rows.h"
#include "social/webservice/WebExchange.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"

using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

namespace {

// The player's own place, which each question answers anew.
constexpr int unknown = -1;

// The order matters: four buttons, world first, then the texts for country, state and city. The
// world tab passes no text.
PlaceTabs TabsOf(const QMUserProfileManager& page) {
  return {page.OpenRankWorldTabButton, page.OpenRankCountryTabButton, page.OpenRankStateTabButton,
          page.OpenRankCityTabButton,  page.OpenRankCountryTabText,   page.OpenRankStateTabText,
          page.OpenRankCityTabText};
}

}  // namespace

// Who is ranked: the players of a place, all or friends alone.
struct QMUserProfileManager::Ranking {
  std::string searchBy;  // the place, then 1 for friends
  // References, so what is written through a Ranking held during a wait reaches the rows and rank
  // it was made for, whatever tab is open by then.
  PlayerRows& players;
  int& own;
  engine::Web::Form question;
};

QMUserProfileManager::Ranking QMUserProfileManager::ChosenRanking() {
  using Data = QMUserProfileData;
  using Manager = QMUserProfileManager;
  // Indexed by place, from 0 for the world to 3 for the city, then by RankPageShowFriends, which
  // has to stay 0 or 1. The rows are static and the own ranks belong to the manager, hence a plain
  // pointer beside a member pointer.
  static const std::pair<PlayerRows*, int Manager::*> rankings[][2] = {
      {{&Data::PlayersInWorldRank, &Manager::PlayerWorldRank},
       {&Data::PlayersFriendsInWorldRank, &Manager::PlayerFriendsWorldRank}},
      {{&Data::PlayersInCountryRank, &Manager::PlayerCountryRank},
       {&Data::PlayersFriendsInCountryRank, &Manager::PlayerFriendsCountryRank}},
      {{&Data::PlayersInStateRank, &Manager::PlayerStateRank},
       {&Data::PlayersFriendsInStateRank, &Manager::PlayerFriendsStateRank}},
      {{&Data::PlayersInCityRank, &Manager::PlayerCityRank},
       {&Data::PlayersFriendsInCityRank, &Manager::PlayerFriendsCityRank}}};
  // With the page closed the index is -1, which counts as the world here, so the lookup stays
  // within the table.
  const int place = std::max(RankPageActiveIndex, 0);
  const auto& [players, own] = rankings[place][RankPageShowFriends];
  const Places here{PlayerCountry, PlayerState, PlayerCity};
  // The country, place 1, for friends gives 11; the world for all gives 00, which is what
  // GetPlayerRankFromDB asks for.
  const std::string searchBy = engine::ToText(place) + engine::ToText(RankPageShowFriends);
  return {searchBy,
          *players,
          this->*own,
          {{"PlayerID", PlayerID},
           {"SearchBy", searchBy},
           {"PlayerCountry", here.Within(1, place)},
           {"PlayerState", here.Within(2, place)},
           {"PlayerCity", here.Within(3, place)}}};
}

// The place in the world, on the badge and in the profile

void QMUserProfileManager::GetPlayerRank() {
  if (PlayerID.empty()) return;
  // Asked while the rank is unknown; after that the known one is written again, and a newer one
  // takes a refresh.
  if (PlayerWorldRank == unknown)
    Start(GetPlayerRankFromDB());
  else
    UpdatePlayerRank();
}
void QMUserProfileManager::ClickMainMenuRefresh() { Start(GetPlayerRankFromDB()); }
engine::Routine QMUserProfileManager::GetPlayerRankFromDB() {
  const WebExchange::Reply reply = co_await WebExchange::Post(
      DatabaseLink::URLGetPlayerRankFromDBLink,
      {{"PlayerID", PlayerID}, {"SearchBy", "00"}, {"PlayerCountry", ""}, {"PlayerState", ""}, {"PlayerCity", ""}},
      {"GETTING PLAYERS RANK LIST FROM DB", "HTTP"});
  // Read into a local, so an answer that isn't a number leaves the known rank and the texts as
  // they were.
  int rank = 0;
  if (!engine::ReadWhole(reply.text, rank)) co_return;
  PlayerWorldRank = rank;
  UpdatePlayerRank();
}
void QMUserProfileManager::UpdatePlayerRank() {
  PlayerRank = PlayerWorldRank;
  for (const Ref<engine::Text>& text : {MainMenuUserRankText, ProfileUserRankText}) Write(text, PlayerWorldRank);
}

// The page

void QMUserProfileManager::ShowUserRankPage() {
  // Without an ID there is nobody to ask about, so this method is handed to OpenOnceKnown instead
  // of opening the page now.
  if (PlayerID.empty()) return void(Start(OpenOnceKnown(&QMUserProfileManager::ShowUserRankPage)));
  SetShown(UserRankPage, true);
  // Relies on HideUserRankPage having put the index back to -1, as OpenRankTab ignores a tab that
  // is already open.
  OpenRankWorldTabPanel();
  UpdatePlayerRankGlobalText();
  TabsOf(*this).Name({PlayerCountry, PlayerState, PlayerCity});
  GetPlayerRank();
}
void QMUserProfileManager::HideUserRankPage() {
  SetShown(UserRankPage, false);
  SetShown(RankTabObjects, false);
  // Also tells a fetch still running not to list its rows on a closed page.
  RankPageActiveIndex = -1;
  RankPageShowFriends = 0;
  QM_Common::ShowOnly(RankFriendsOnOffButtons, 1);
}

void QMUserProfileManager::OpenRankWorldTabPanel() { OpenRankTab(0); }
void QMUserProfileManager::OpenRankCountryTabPanel() { OpenRankTab(1); }
void QMUserProfileManager::OpenRankStateTabPanel() { OpenRankTab(2); }
void QMUserProfileManager::OpenRankCityTabPanel() { OpenRankTab(3); }
void QMUserProfileManager::OpenRankTab(int place) {
  if (RankPageActiveIndex == place) return;
  // The index changes inside the callback, so until that runs the old tab stays chosen and another
  // press on the new one isn't ignored.
  WhenOnline(this, [this, place] {
    RankPageActiveIndex = place;
    SetShown(RankTabObjects, true);
    TabsOf(*this).Mark(place, ButtonTabSprite);
    SetAllPlayersRank();
  });
}
void QMUserProfileManager::OpenRankFriendsTabPanel() {
  RankPageShowFriends = 1 - RankPageShowFriends;
  // Object 0 stands for friends on and object 1 for friends off, which is also the state
  // HideUserRankPage goes back to.
  QM_Common::ShowOnly(RankFriendsOnOffButtons, 1 - RankPageShowFriends);
  SetAllPlayersRank();
}
void QMUserProfileManager::ClickRankPageRefresh() {
  TabsOf(*this).Name({PlayerCountry, PlayerState, PlayerCity});
  WhenOnline(this, [this] {
    GetAllPlayersRank();
    GetPlayerRank();
  });
}

void QMUserProfileManager::UpdatePlayerRankGlobalText() {
  // The name is typed, the word isn't: both have to be in drawing order.
  Write(RankPagePlayerNameText, LocalizationManager::Joined(engine::Fonts::InDrawingOrder(PlayerUserName),
                                                            "(" + LocalizationManager::Localize("QM_C_B313") + ")"));
  Write(RankPagePlayerStarCountText, PlayerStarCount);
  Write(RankPagePlayerLevelCompletedText, PlayerLevelCount);
  if (RankPagePlayerImage && QMUserProfileImages::Instance)
    RankPagePlayerImage->Show(QMUserProfileImages::Instance->GetUserProfileImages(PlayerUserImageIndex));
}

// Its list. Each ranking is fetched once in a run, then only with the refresh button.

void QMUserProfileManager::SetAllPlayersRank() {
  // A choice made during a refresh isn't lost: GetAllPlayersRankFromDB compares it at its end and
  // comes back here.
  if (PlayerID.empty() || IsRankPageRefreshing || RankPageActiveIndex < 0) return;
  const Ranking ranking = ChosenRanking();
  if (ranking.players.IsEmpty()) return GetAllPlayersRank();
  ListRanks(ranking);
  if (ranking.own == unknown)
    Start(GetOurPlayerRankFromDB());  // the list outlives a visit of home, the own rank doesn't
  else
    Write(RankPagePlayerRankText, ranking.own);
}

void QMUserProfileManager::GetAllPlayersRank() {
  if (!PlayerID.empty() && !IsRankPageRefreshing && RankPageActiveIndex >= 0) Start(GetAllPlayersRankFromDB());
}

constexpr WebExchange::Work gettingRanks{"GETTING ALL PLAYERS RANK LIST FROM DB", "HTTP"};

engine::Routine QMUserProfileManager::GetAllPlayersRankFromDB() {
  const Ranking asked = ChosenRanking();
  bool isAnswered = false;
  {
    // The block ends this list's life before the code below runs, which may call SetAllPlayersRank
    // or build another ListPage on the same content and flag.
    const ListPage list({UserRankAllListContent, {}, UserRankLoadingAnimation}, IsRankPageRefreshing);
    SetShown(NobodyElse, false);
    Write(RankPagePlayerRankText, "-");
    asked.players.Clear();
    // Posted before the list is awaited and awaited after it, so the second question doesn't have
    // to wait for the first answer.
    const auto own = WebExchange::Post(DatabaseLink::URLGetPlayerRankFromDBLink, asked.question, gettingRanks);
    const WebExchange::Reply reply =
        co_await WebExchange::Post(DatabaseLink::URLGetAllPlayersRankFromDBLink, asked.question, gettingRanks);
    isAnswered = reply.IsGood();
    TakeOwnRank(asked, (co_await own).text);
    // Records that can't be read as a row are left out here, which is why ListRanks can read the
    // kept ones without checking.
    if (reply.text != "ERROR")
      for (const std::string& record : WebExchange::Records(reply.text))
        if (const auto row = ReadRow<RankRow>(record)) asked.players.Set(row->PlayerID, record);
  }
  // Closed meanwhile: the rows taken in stay for the next visit, which can list them without a
  // fetch.
  if (RankPageActiveIndex < 0) co_return;
  // Another one may have been chosen meanwhile.
  if (ChosenRanking().searchBy != asked.searchBy) {
    SetAllPlayersRank();
    co_return;
  }
  ListRanks(asked);
  // ListRanks takes a short list to mean that nobody else is there, which a failed exchange
  // doesn't prove.
  if (!isAnswered) SetShown(NobodyElse, false);
}

engine::Routine QMUserProfileManager::GetOurPlayerRankFromDB() {
  const Ranking asked = ChosenRanking();
  Write(RankPagePlayerRankText, "-");
  const WebExchange::Reply reply =
      co_await WebExchange::Post(DatabaseLink::URLGetPlayerRankFromDBLink, asked.question, gettingRanks);
  TakeOwnRank(asked, reply.text);
}

void QMUserProfileManager::TakeOwnRank(const Ranking& ranking, const std::string& reply) {
  engine::ReadWhole(reply, ranking.own);
  if (ranking.own == unknown) return;  // without an answer it is what it was
  // The rank is kept either way, but written only if its ranking is still the chosen one.
  if (ChosenRanking().searchBy == ranking.searchBy) Write(RankPagePlayerRankText, ranking.own);
  // The same address means the world ranking of all players, whose rank also stands in the main
  // menu and the profile.
  if (&ranking.own == &PlayerWorldRank) UpdatePlayerRank();
}

void QMUserProfileManager::ListRanks(const Ranking& ranking) {
  ListPage list({UserRankAllListContent, &QMUserRankProfileTemplate->Owner()}, IsRankPageRefreshing);
  if (RankPageScrollRect) RankPageScrollRect->SetVerticalPosition(1);
  for (const auto& [id, record] : ranking.players) {
    auto& row = list.Add<QMUserRankProfile>();
    row.InitFriendUserProfile(this, *ReadRow<RankRow>(record), RankPageActiveIndex);
    // The player's own row stands out by being 5% larger.
    if (id == PlayerID) row.Owner().SetLocalScale(1.05f);
  }
  // A single row still counts as nobody else, since it may be the player's own.
  SetShown(NobodyElse, ranking.players.Count() <= 1);
}

}  // namespace ZARN_QOX
