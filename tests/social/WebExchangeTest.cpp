/*
 * Checks the way from a request to typed rows: Post sends a form and answers with text or an empty
 * one, Records splits a text into records, and ReadRow turns a record into fields or refuses it. A
 * script served inside the process takes the place of the server, so replies and failures can be
 * chosen.
 */
#include "social/webservice/WebExchange.h"

#include <gtest/gtest.h>

#include "engine/Log.h"
#include "platform/Device.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/Rows.h"
#include "tests/engine/Frames.h"

using namespace ZARN_QOX;
using engine::WebAnswer;
using engine::WebResult;

TEST(WebExchange, AnswersWithTextOrSaysWhyThereIsNone) {
  struct Case {
    WebAnswer answer;
    const char *text, *line;
  };
  const Case cases[] = {{{WebResult::Success, 200, "AB23CD45", ""}, "AB23CD45", "TQ : LOOK RESPONSE TEXT AB23CD45"},
                        {{WebResult::HttpError, 403, "<html>no</html>", "HTTP/1.1 403 Forbidden"},
                         "",
                         "TQ : DATA MANAGER HTTP LOOKING : HTTP/1.1 403 Forbidden"},
                        {{WebResult::NoConnection, 0, "", "offline"}, "", "TQ : DATA MANAGER ERROR LOOKING : offline"}};
  for (const Case& one : cases) {
    engine::Log::Clear();
    engine::Web::Form sent;
    // Keeps the form that arrived, to compare it below, and answers with the reply of this case.
    engine::Web::Serve("local:social/new/getfriends.php", [&](const std::string&, const engine::Web::Form& form) {
      sent = form;
      return one.answer;
    });
    // The four words are pieces of the log lines: a success uses the last, "LOOK RESPONSE TEXT",
    // while a refusal joins the others to "DATA MANAGER HTTP LOOKING".
    const auto reply = WebExchange::Post(DatabaseLink::URLGetFriendsListFromDBLink, {{"PlayerID", "A"}},
                                         {"LOOKING", "HTTP", "DATA MANAGER ", "LOOK"});
    Frames(3);
    EXPECT_EQ(reply.Get().text, one.text);
    EXPECT_EQ(reply.Get().IsGood(), one.answer.IsGood());
    EXPECT_EQ(engine::Log::Lines().empty() ? "" : engine::Log::Lines().back().text, one.line);
    // The caller gave just the PlayerID; the DeviceKey is added on the way.
    EXPECT_EQ(sent, (engine::Web::Form{{"PlayerID", "A"}, {"DeviceKey", platform::Device::Key()}}));
  }
}

TEST(WebExchange, ReadsTheRecordsThatMakeSense) {
  const std::string good = "A|--|--|Ada|--|--|3|--|--||--|--|41|--|--|12|--|--|Germany|--|--||--|--|";
  // Five pieces, two of them empty: the empty ones are left out, so three records remain. The
  // middle one has too few fields and is refused later, without harm to its neighbours.
  const auto records = WebExchange::Records(good + "|---|---||---|---|B|--|--|Bo|---|---|" + good + "|---|---|");
  ASSERT_EQ(records.size(), 3u);
  EXPECT_EQ(records[0], good);
  const auto row = ReadRow<FriendRow>(records[0]);
  ASSERT_TRUE(row);
  // Empty fields are allowed: the city adds nothing to the joined text.
  EXPECT_EQ(row->PlayerUserName + row->PlayerCountry + row->PlayerCity, "AdaGermany");
  EXPECT_EQ(row->PlayerLevelCount, 12);
  EXPECT_FALSE(ReadRow<FriendRow>(records[1]));
  EXPECT_FALSE(ReadRow<HistoryRow>("A|--|--|Level 1|--|--|soon|--|--|Pending"));
  EXPECT_TRUE(ReadRow<PlayerRow>("A|--|--|Ada|--|--|3|--|--||--|--|41|--|--|12|--|--|0"));
}
