/*
 * Keeps scheduled notices as one record in a file, and the permission as a preference. Every
 * change reads the whole record, alters it and writes it back, so nothing is held in memory
 * between calls. A notice counts as displayed as soon as its time has come, and until it is
 * cancelled.
 */
#include "platform/Notices.h"

#include <stdexcept>

#include "engine/Files.h"
#include "engine/List.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Preferences.h"
#include "engine/Record.h"
#include "platform/Option.h"
#include "platform/Outside.h"

namespace platform::Notices {

namespace {

constexpr const char *file = "notices.json", *allowed = "noticesAllowed";
const Option openedBy("notice");  // the id of the notice that the player has touched

struct KeptNotice {
  int id = 0;
  std::string title, text, time, channel;
  FIELDS(id, title, text, time, channel)
};
struct Board {
  // Kept apart from the list so that no id is given twice: after 1 and 2, with 2 cancelled, the
  // next is still 3.
  int lastId = 0;
  List<KeptNotice> notices;  // as they were scheduled
  FIELDS(lastId, notices)
};

Board Read() {
  Board board;
  // Errors are logged and go no further, so callers always get a board to work with.
  try {
    engine::Files::Load(file, [&board](const std::string& text) {
      if (!engine::FromText(text, board)) throw std::runtime_error("no record");
    });
  } catch (const std::exception& error) {
    engine::Log::Error(std::string("no notices: ") + error.what());
  }
  return board;
}
void Write(const Board& board) { engine::Files::Write(file, engine::ToText(board)); }

}  // namespace

bool IsAllowed() { return engine::Preferences::Flag(allowed); }
// A refusal skips the setting, so a permission given earlier still stands and is what the answer
// tells.
engine::Task<bool> AskWhetherAllowed() {
  try {
    co_await Answer("Notices.AskWhetherAllowed");
    engine::Preferences::Set(allowed, true);
  } catch (const std::exception&) {  // a test refuses
  }
  co_return IsAllowed();
}

void Register(const Channel& channel) { engine::Log::Info("notices have a channel: " + channel.name); }

int Schedule(const Notice& notice) {
  Board board = Read();
  const std::string time = notice.time.Write();
  // The raised lastId is saved together with the notice by the one Write below.
  board.notices.Add({++board.lastId, notice.title, notice.text, time, notice.channel});
  Write(board);
  engine::Log::Info("a notice for " + time + ": " + notice.title + ": " + notice.text);
  return board.lastId;
}
void Cancel(int id) {
  Board board = Read();
  const int index = board.notices.IndexWhere([id](const KeptNotice& notice) { return notice.id == id; });
  // An unknown id, or one cancelled before, leaves the file untouched.
  if (index < 0) return;
  board.notices.RemoveAt(index);
  Write(board);
}

std::vector<Notice> OnDisplay() {
  std::vector<Notice> shown;
  for (const KeptNotice& kept : Read().notices) {
    Notice notice{.title = kept.title, .text = kept.text, .time = {}, .channel = kept.channel, .id = kept.id};
    // Notices whose time can't be read are passed over and stay in the file.
    if (engine::DateTime::Read(kept.time, notice.time) && notice.time <= engine::DateTime::Now())
      shown.push_back(notice);
  }
  return shown;
}
void ClearDisplay() {
  // OnDisplay gives a list of its own, so Cancel can rewrite the file during the loop.
  for (const Notice& notice : OnDisplay()) Cancel(notice.id);
}
// Finds the notice only while it is on display, so ask before ClearDisplay.
std::optional<Notice> Opener() {
  for (const Notice& notice : OnDisplay())
    if (engine::ToText(notice.id) == openedBy) return notice;
  return {};
}

}  // namespace platform::Notices
