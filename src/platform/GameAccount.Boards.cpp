/*
 * Stores scores and achievements, and draws the screens that show them. The public operations
 * first pass through Reach, which throws unless somebody is signed in and the network can be
 * reached, and then read or write under the id of that player. The screens gather the names of all
 * players before OutsideScreen::Show copies the screen, because the functions that fill a page are
 * plain callbacks and can't wait. ShowPages calls such a function once at the start and again for
 * every press of an arrow.
 */
#include <algorithm>
#include <map>
#include <stdexcept>

#include "engine/Button.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Text.h"
#include "engine/Web.h"
#include "platform/Boards.h"
#include "platform/GameAccount.h"
#include "platform/Outside.h"
#include "platform/OutsideScreen.h"
#include "platform/SharedFile.h"

namespace platform::GameAccount {

namespace {

const Boards boards("account_scores");
// ReportProgress needs this primary key: its ON CONFLICT clause names the same two columns.
const SharedFile::Table achievements("achievements",
                                     "player TEXT, name TEXT, percent REAL, PRIMARY KEY (player, name)");
// Names, not ids; kept in memory alone, so the list is empty until SetFriends is called.
std::vector<std::string> friends;

// The order decides which error a caller sees: first the failure that Answer was told to give,
// then the missing player, then the network.
engine::Task<> Reach(std::string operation) {
  co_await Answer("GameAccount." + operation);
  if (!IsSignedIn()) throw std::runtime_error("NotAuthenticated");
  if (!engine::Web::IsReachable()) throw std::runtime_error("NetworkError");
}

// The rank is the place in the order that Ranked gives, read from the size before the entry is
// added, so the first gets 1. Equal scores still get different ranks.
std::vector<Score> All(const std::string& board) {
  std::vector<Score> scores;
  for (const Boards::Entry& entry : boards.Ranked(board))
    scores.push_back({entry.player, static_cast<long>(entry.score), static_cast<int>(scores.size()) + 1});
  return scores;
}

// The rank in the result belongs to the list that was passed in: after OfFriends it is the rank
// among friends.
std::optional<Score> OwnIn(const std::vector<Score>& scores) {
  for (const Score& score : scores)
    if (score.player == Id()) return score;
  return {};
}

using Names = std::map<std::string, std::string>;  // by id

// Ids that nobody knows are missing from the map, so readers must expect gaps. The same player may
// come several times, from several boards, and fills one entry.
engine::Task<Names> NamesOf(std::vector<Score> scores) {
  std::vector<std::string> ids;
  for (const Score& score : scores) ids.push_back(score.player);
  Names names;
  for (const Person& person : co_await People(ids)) names[person.id] = person.name;
  co_return names;
}

// The player and their friends, ranked among themselves.
engine::Task<std::vector<Score>> OfFriends(std::vector<Score> scores) {
  Names names = co_await NamesOf(scores);
  // Friends are matched by name, scores carry ids, hence the detour over the map. The player's own
  // score stays whether or not they are in the list.
  std::erase_if(scores, [&](const Score& score) {
    return score.player != Id() && std::find(friends.begin(), friends.end(), names[score.player]) == friends.end();
  });
  // The erasing has kept the order, so counting anew is enough: ranks 2, 5 and 9 become 1, 2 and
  // 3.
  int rank = 0;
  for (Score& score : scores) score.rank = ++rank;
  co_return scores;
}

// Screens

// Names of boards and achievements are numbered for the game alone; players see the number.
std::string NumberOf(const std::string& name) { return name.substr(name.find_last_not_of("0123456789") + 1); }

// Writes the first page of a screen, and another one when the player presses an arrow.
void ShowPages(Object& screen, int count, std::function<void(int page)> write) {
  // Both arrows must move the same page number, and it has to outlive this function, so each
  // handler holds a share of it.
  const auto page = std::make_shared<int>(0);
  for (const auto& [arrow, step] : {std::pair("back", -1), std::pair("on", 1)}) {
    Object& button = *screen.FindChild(arrow);
    button.Activate(count > 1);
    // Adding count keeps the sum from going below zero: with 3 pages, "back" from page 0 gives (0
    // - 1 + 3) % 3 = 2, and "on" from page 2 gives 0. The count must be at least 1, or this
    // divides by zero.
    button.Get<engine::Button>()->click.Add(&screen,
                                            [=, step = step] { write(*page = (*page + step + count) % count); });
  }
  write(0);
}

// "1:02:07", or the number itself where more is better
std::string Written(const std::string& board, long value) {
  // Boards where less is better hold milliseconds. 3727000 gives 3727 seconds and 62 minutes, so
  // "1:02:07"; 127000 gives "2:07". Parts of a second are cut off, not rounded.
  if (Boards::IsHighestFirst(board)) return engine::ToText(value);
  const long seconds = value / 1000, minutes = seconds / 60;
  const auto number = [](long some) { return engine::ToText(static_cast<int>(some)); };
  return minutes < 60
             ? engine::Format("{0}:{1:00}", {number(minutes), number(seconds % 60)})
             : engine::Format("{0}:{1:00}:{2:00}", {number(minutes / 60), number(minutes % 60), number(seconds % 60)});
}

// Without a score the row is hidden and keeps its old texts. A player whose name is unknown gets
// an empty name, while rank and score are still written.
void WriteRow(Object& row, const std::string& board, const Score* score, const Names& names) {
  row.Activate(score);
  if (!score) return;
  const auto write = [&](const char* part, const std::string& text) {
    row.FindChild(part)->Get<engine::Text>()->Write(text);
  };
  write("rank", engine::ToText(score->rank));
  write("name", names.contains(score->player) ? names.at(score->player) : "");
  write("score", Written(board, score->value));
}

// Reads the scores afresh each time a page is turned to, whereas the names were collected when the
// screen was opened.
void WriteBoard(Object& screen, const std::string& board, const Names& names) {
  const std::vector<Score> scores = All(board);
  const std::optional<Score> own = OwnIn(scores);
  const Object& rows = *screen.FindChild("rows");
  // The screen decides how many rows there are. With 10 rows and 3 scores, the last 7 get no score
  // and disappear; with 30 scores, only the first 10 are seen.
  for (int i = 0; i < rows.ChildCount(); ++i)
    WriteRow(rows.Child(i), board, i < static_cast<int>(scores.size()) ? &scores[i] : nullptr, names);
  WriteRow(*screen.FindChild("own"), board, own ? &*own : nullptr, names);
  // A board called "week_12" shows "12"; a name that doesn't end in digits shows nothing.
  screen.FindChild("number")->Get<engine::Text>()->Write(NumberOf(board));
  // True when nobody else has a score here: the list holds just the player's own, or nothing at
  // all.
  screen.FindChild("alone")->Activate(scores.size() <= (own ? 1 : 0));
}

// The number is the digits at the end of an achievement's name, or the name of an object under
// "known"; the two are matched by it.
struct Medal {
  std::string number;
  int percent = 0;
};

// What the player has reached, then what else this edition has.
std::vector<Medal> AllMedals(const std::vector<SharedFile::Row>& reached, const Object& known) {
  std::vector<Medal> medals;
  // The cast cuts off the fraction, so 99.6 becomes 99 and doesn't pass for won.
  for (const SharedFile::Row& row : reached)
    medals.push_back({NumberOf(row[0].Text()), static_cast<int>(row[1].Number())});
  // Medals that are already listed as reached are left out here, so the others follow with 0
  // percent.
  for (int i = 0; i < known.ChildCount(); ++i) {
    const Object& medal = known.Child(i);
    const auto isIt = [&](const Medal& some) { return some.number == medal.Name(); };
    if (std::none_of(medals.begin(), medals.end(), isIt)) medals.push_back({medal.Name()});
  }
  return medals;
}

void WriteMedal(Object& place, const Medal& medal) {
  const bool isWon = medal.percent == 100;
  place.FindChild("medal")->Get<engine::Picture>()->Show(isWon ? "art/outside/medal.png"
                                                               : "art/outside/medal-grey.png");
  if (place.Name() == medal.number) return;  // it has a sign, and says what it is for
  place.FindChild("number")->Get<engine::Text>()->Write(medal.number);
  place.FindChild("goal")->Get<engine::Text>()->Write(isWon ? "" : engine::ToText(medal.percent) + " %");
}

// Each medal goes to one place in turn. If "known" has an object with the medal's number, that
// object is moved to the place and shown instead of it.
void WriteMedals(Object& screen, const std::vector<Medal>& all, int from) {
  Object &places = *screen.FindChild("places"), &known = *screen.FindChild("known");
  // The page before may have shown other medals; without this they would stay visible.
  for (int i = 0; i < known.ChildCount(); ++i) known.Child(i).Activate(false);
  // The last page may be only partly filled: 13 medals on 6 places, from 12 on, leave min(6, 1) =
  // 1.
  const int count = std::min(places.ChildCount(), static_cast<int>(all.size()) - from);
  for (int i = 0; i < places.ChildCount(); ++i) {
    Object& place = places.Child(i);
    Object* const own = i < count ? known.FindChild(all[static_cast<size_t>(from + i)].number) : nullptr;
    place.Activate(i < count && !own);
    if (own) own->Activate(true), own->SetAnchoredPosition(place.AnchoredPosition());
    if (i < count) WriteMedal(own ? *own : place, all[static_cast<size_t>(from + i)]);
  }
  // A single row stands in the middle.
  engine::Vector2 shift;
  // With places at x = -200, 0 and 200 and y = 80, two medals give a shift of (100, -80), which
  // centres the pair. If the first and last differ in y, there are several rows and nothing is
  // shifted.
  if (count > 0) {
    const engine::Vector2 first = places.Child(0).AnchoredPosition(), last = places.Child(count - 1).AnchoredPosition();
    if (first.y == last.y) shift = {-(first.x + last.x) / 2, -first.y};
  }
  // Both parents must move alike, since the known medals took over positions from the places.
  // Setting the shift on every page also undoes that of the page before.
  places.SetAnchoredPosition(shift);
  known.SetAnchoredPosition(shift);
}

engine::Task<> BoardScreen(std::string board) {
  co_await Reach("ShowBoard");
  std::vector<std::string> shown = board.empty() ? boards.Names() : std::vector{board};
  // ShowPages needs at least one page, even when there are no boards yet.
  if (shown.empty()) shown.push_back("");
  std::vector<Score> scores;
  for (const std::string& some : shown)
    for (const Score& score : All(some)) scores.push_back(score);
  const Names names = co_await NamesOf(scores);
  co_await OutsideScreen::Show("board", [=](Object& screen) {
    ShowPages(screen, static_cast<int>(shown.size()),
              [=, &screen](int page) { WriteBoard(screen, shown[static_cast<size_t>(page)], names); });
  });
}

engine::Task<> AchievementsScreen() {
  co_await Reach("ShowAchievements");
  // Equal percentages keep the order of their rows, so medals don't change places between two
  // openings.
  const auto reached =
      SharedFile::Do("SELECT name, percent FROM achievements WHERE player = ? ORDER BY percent DESC, rowid", {Id()});
  co_await OutsideScreen::Show("achievements", [reached](Object& screen) {
    const std::vector<Medal> all = AllMedals(reached, *screen.FindChild("known"));
    screen.FindChild("none")->Activate(reached.empty());
    const int onOne = screen.FindChild("places")->ChildCount();
    // Rounds up: 13 medals with 6 places make (13 + 5) / 6 = 3 pages. Without medals there is
    // still one page.
    const int pages = std::max(1, (static_cast<int>(all.size()) + onOne - 1) / onOne);
    ShowPages(screen, pages, [=, &screen](int page) { WriteMedals(screen, all, page * onOne); });
  });
}

// Nobody waits for the end of a screen, so what keeps it from opening is said here.
engine::Task<> Look(engine::Task<> screen) {
  // The error ends here, so a caller who does wait for the screen sees a normal end.
  try {
    co_await screen;
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("The game services show nothing: ") + error.what());
  }
}

}  // namespace

void SetFriends(std::vector<std::string> names) { friends = std::move(names); }

// The value is stored as a double and cast back in All; whole numbers up to 2^53 survive this
// exactly.
engine::Task<> ReportScore(std::string board, long value) {
  co_await Reach("ReportScore");
  boards.Add({board, Id(), static_cast<double>(value)});
}

// Gives up to count neighbouring scores. The player's own score is looked up after the choice of
// friends, so its rank fits the list it is returned with.
engine::Task<ScorePage> Scores(std::string board, int count, From from, Of of) {
  co_await Reach("Scores");
  std::vector<Score> scores = All(board);
  if (of == Of::Friends) scores = co_await OfFriends(scores);
  ScorePage page{.scores = {}, .own = OwnIn(scores)};
  const int all = static_cast<int>(scores.size());
  const int middle = from == From::Player && page.own ? page.own->rank - 1 : 0;
  // Puts the player in the middle as far as the ends allow. For rank 10 of 12 and a count of 5,
  // middle is 9, and 9 - 2 = 7 is also the last possible start, so ranks 8 to 12 are returned.
  // From the top, or without an own score, the negative start becomes 0.
  const int first = std::clamp(middle - count / 2, 0, std::max(all - count, 0));
  for (int i = first; i < std::min(first + count, all); ++i) page.scores.push_back(scores[static_cast<size_t>(i)]);
  co_return page;
}

// Progress never falls: after 40, a report of 30 leaves 40. Values outside 0 to 100 are brought to
// the nearer end before they are stored.
engine::Task<> ReportProgress(std::string achievement, double percent) {
  co_await Reach("ReportProgress");
  SharedFile::Do(
      "INSERT INTO achievements VALUES (?, ?, ?) ON CONFLICT (player, name)"
      " DO UPDATE SET percent = MAX(percent, excluded.percent)",
      {Id(), achievement, std::clamp(percent, 0.0, 100.0)});
}

engine::Task<> ShowBoard(std::string board) { return Look(BoardScreen(std::move(board))); }
engine::Task<> ShowAchievements() { return Look(AchievementsScreen()); }

}  // namespace platform::GameAccount
