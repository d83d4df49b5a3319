/*
 * Decides who is signed in, and keeps the accounts and access codes in the shared file. The first
 * call of Player searches for the account of this run, and later calls read the result from the
 * variable that SignIn changes too. SignIn repeats a search that found nobody, and only then may
 * show the form; the choice made there is kept as a preference for the next start.
 */
#include "platform/GameAccount.h"

#include <random>
#include <stdexcept>

#include "engine/Button.h"
#include "engine/Column.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Preferences.h"
#include "engine/Text.h"
#include "engine/Web.h"
#include "platform/Option.h"
#include "platform/Outside.h"
#include "platform/OutsideScreen.h"
#include "platform/SharedFile.h"
#include "platform/UniqueId.h"

using engine::Json;

namespace platform::GameAccount {

namespace {

const Option wanted("account");
// isOfMachine is 1 for one of them and nothing for all others.
const SharedFile::Table accounts("accounts", "id TEXT PRIMARY KEY, name TEXT UNIQUE, isOfMachine INTEGER UNIQUE");
// A row lives from AccessCode until TakeAccessCode deletes it.
const SharedFile::Table codes("access_codes", "code TEXT PRIMARY KEY, account TEXT");
constexpr const char* chosen = "account";  // the preference that keeps the choice of the form

// Read it through Player(), or after a call of it, so that the search at the start has taken
// place.
std::optional<Person> player;  // who is signed in

// The column becomes part of the statement, since a placeholder can stand only for a value. Pass
// fixed column names alone, never text from outside.
std::optional<Person> Find(const std::string& column, const Json& value) {
  const auto rows = SharedFile::Do("SELECT id, name FROM accounts WHERE " + column + " = ?", {value});
  if (rows.empty()) return {};
  return Person{rows[0][0].Text(), rows[0][1].Text()};
}

// Does nothing when somebody has the name, or when the machine has its account already: another copy may be faster.
std::string Add(const std::string& name, const Json& isOfMachine) {
  // The id is returned even if the row was ignored, and then belongs to nobody. Callers have to
  // look up what is really in the table.
  const std::string id = MakeUniqueId();
  SharedFile::Do("INSERT OR IGNORE INTO accounts VALUES (?, ?, ?)", {id, name, isOfMachine});
  return id;
}

// Whether the name is new or was there before, the search finds the one account that has it.
Person Named(const std::string& name) {
  Add(name, {});
  return Find("name", name).value();
}

// "Player 4821"; the numbers grow when many are taken.
Person WithNumber(bool isOfMachine) {
  std::random_device chance;
  // The first try draws from 1000 to 9999, the next from 1000 to 18999, and so on, until a row is
  // found.
  for (unsigned range = 9000;; range *= 2) {
    const std::string name = "Player " + engine::ToText(1000 + chance() % range);
    const std::string id = Add(name, isOfMachine ? Json(1) : Json());
    // The machine's account is searched by its mark, which also finds one that another copy has
    // just added. Any other is searched by its fresh id, which is missing if the name was taken,
    // and the loop goes on.
    if (const auto found = isOfMachine ? Find("isOfMachine", 1) : Find("id", id)) return *found;
  }
}

// The command line comes before the kept choice, and that before the machine's own account. A kept
// id whose account no longer exists also leads to the machine's account.
std::optional<Person> AtStart() {
  if (wanted == "none") return {};
  if (!wanted.empty()) return Named(wanted);
  const std::string id = engine::Preferences::Text(chosen);
  const auto found = id.empty() ? std::nullopt : Find("id", id);
  return found ? found : WithNumber(true);
}

// On an error the player stays as they were, and the program goes on.
void Recognise() {
  try {
    player = AtStart();
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("Nobody can be signed in: ") + error.what());
  }
}

const std::optional<Person>& Player() {
  // The initialiser of a static runs once, so a failed search isn't repeated with every question;
  // SignIn calls Recognise itself for that.
  static const bool isKnown = (Recognise(), true);
  (void)isKnown;
  return player;
}

std::vector<Person> All() {
  std::vector<Person> people;
  for (const auto& row : SharedFile::Do("SELECT id, name FROM accounts ORDER BY rowid"))
    people.push_back({row[0].Text(), row[1].Text()});
  return people;
}

// The form's word is an id, "new" or "cancel".
engine::Task<std::string> AskWho() {
  // The list of people is read before the screen is made. Every account gets a copy of the
  // pattern, whose button ends the form with its id.
  return OutsideScreen::Show("sign-in", [people = All()](Object& screen) {
    const Ref<OutsideScreen> form = screen.Get<OutsideScreen>();
    Object& list = *screen.FindChild("window/list");
    const Object& pattern = *list.FindChild("account");
    for (const Person& person : people) {
      Object& made = Object::Copy(pattern, &list);
      made.FindChild("name")->Get<engine::Text>()->Write(person.name);
      made.Get<engine::Button>()->click.Add(form.Get(), [form, id = person.id] { form->End(id); });
      made.Activate(true);
    }
    // Comes after the loop, so that all the copies are there to be arranged.
    list.Get<engine::Column>()->Arrange();
  });
}

}  // namespace

void Activate() { Player(); }

engine::Task<SignInStatus> SignIn(bool mayAsk) {
  try {
    co_await Answer("GameAccount.SignIn");
    if (!Player()) Recognise();  // the file may have been locked at the start
    // Whoever is signed in already never sees the form, and hasSignedIn isn't called for them.
    if (player) co_return SignInStatus::Success;
    if (!mayAsk) co_return SignInStatus::Canceled;
    const std::string word = co_await AskWho();
    // The word is empty when the screen was destroyed without being ended.
    if (word.empty() || word == "cancel") co_return SignInStatus::Canceled;
    player = word == "new" ? WithNumber(false) : Find("id", word);
    if (!player) co_return SignInStatus::InternalError;  // the file was replaced meanwhile
    engine::Preferences::Set(chosen, player->id);
    if (hasSignedIn) hasSignedIn();
    co_return SignInStatus::Success;
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("The sign-in failed: ") + error.what());
  }
  co_return SignInStatus::InternalError;
}

bool IsSignedIn() { return Player().has_value(); }
std::string Name() { return Player() ? player->name : ""; }
std::string Id() { return Player() ? player->id : ""; }

// Each call adds a new code, so several may be valid for one account at the same time.
engine::Task<std::string> AccessCode() {
  co_await Answer("GameAccount.AccessCode");
  if (!IsSignedIn()) throw std::runtime_error("NotAuthenticated");
  if (!engine::Web::IsReachable()) throw std::runtime_error("NetworkError");
  const std::string code = MakeUniqueId();
  SharedFile::Do("INSERT INTO access_codes VALUES (?, ?)", {code, Id()});
  co_return code;
}

std::optional<Person> TakeAccessCode(const std::string& code) {
  // Finding and deleting are one statement, so of two services with the same code only one gets
  // the account.
  const auto rows = SharedFile::Do("DELETE FROM access_codes WHERE code = ? RETURNING account", {code});
  return rows.empty() ? std::nullopt : Find("id", rows[0][0]);
}

// The answer follows the order of the ids but may be shorter, so match people by id and not by
// position.
engine::Task<std::vector<Person>> People(std::vector<std::string> ids) {
  co_await Answer("GameAccount.People");
  std::vector<Person> people;
  for (const std::string& id : ids)
    if (const auto found = Find("id", id)) people.push_back(*found);
  co_return people;
}

}  // namespace platform::GameAccount
