/*
 * Answers the rating addresses out of one table of the shared file. Take stores a player's string
 * of digits under the address it was sent to, and Average picks one position out of all the
 * strings stored under the address for the first fifty chapters.
 */
#include "platform/ChapterRatings.h"

#include "engine/Numbers.h"
#include "engine/Web.h"
#include "platform/SharedFile.h"

namespace platform::ChapterRatings {

namespace {

using engine::Json;
using engine::Web::Form;

const SharedFile::Table ratings("chapter_ratings",
                                "script TEXT, player TEXT, ratings TEXT, PRIMARY KEY (script, player)");
constexpr const char *service = "local:chapter_rating/",
                     *first50 = "local:chapter_rating/submit_chapter_rating1_50.php",
                     *average = "local:chapter_rating/get_avg_chapter_rating.php";

engine::WebAnswer Success(std::string body) {
  return {.result = engine::WebResult::Success, .status = 200, .body = std::move(body), .error = {}};
}

// A player sends the digits of fifty chapters at once.
engine::WebAnswer Take(const std::string& script, const Form& form) {
  std::string player, digits;
  for (const auto& [name, value] : form) {
    if (name == "user_id") player = value;
    if (name == "ratings") digits = value;
  }
  // Replaces the player's whole string for this address, so chapters judged earlier must be sent
  // again.
  SharedFile::Do("REPLACE INTO chapter_ratings VALUES (?, ?, ?)", {script, player, digits});
  return Success("saved");
}

// Who has not judged the chapter doesn't count.
engine::WebAnswer Average(const std::string& address) {
  int chapter = 0;
  // The chapter is the number after the last "=" of the address.
  engine::ReadWhole(address.substr(address.rfind('=') + 1), chapter);
  // Chapters count from 0 but SUBSTR from 1, hence the + 1. With "305" and "402" stored, chapter 2
  // averages 5 and 2 to 3.5, while chapter 1 finds only zeros, which are left out, as are strings
  // too short to reach it.
  const auto rows = SharedFile::Do(
      "SELECT AVG(digit) FROM (SELECT SUBSTR(ratings, ?, 1) AS digit FROM chapter_ratings WHERE script = ?)"
      " WHERE digit BETWEEN '1' AND '9'",
      {chapter + 1, first50});
  Json reply = Json::MakeMembers();
  reply.Set("average", rows[0][0].Number());
  return Success(reply.Write());
}

}  // namespace

void Serve() {
  engine::Web::Serve(service, Take);
  engine::Web::Serve(average, [](const std::string& address, const Form&) { return Average(address); });
}

}  // namespace platform::ChapterRatings
