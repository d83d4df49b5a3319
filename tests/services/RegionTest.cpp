/*
 * Checks two questions that the game puts to the net: which country the player is in, and whether
 * the connection is good. Web::Serve answers them inside the test, so replies, delays and failures
 * are chosen here. When the answer is bad or late, the callback must still come, and come once.
 */
#include "engine/Web.h"
#include "state/UtilityData.h"
#include "tests/Errors.h"
#include "tests/state/PlayerState.h"

namespace {

class Region : public PlayerState {};

}  // namespace

TEST_F(Region, IsOnlyTakenFromAnAnswerThatNamesAPlace) {
  std::string body;
  // The lambda holds body by reference, so a new value of body is what the next request gets.
  engine::Web::Serve("local:region", [&](const std::string&, const engine::Web::Form&) {
    return engine::WebAnswer{engine::WebResult::Success, 200, body, ""};
  });
  manager.userData.PlayerCountry = "Germany";
  ExpectError("Failed to get location: {");
  ExpectError("line 1: ");
  const std::string long5000(5000, 'x');
  for (const std::string& bad :
       {std::string(R"({"status":"fail"})"), std::string("<html>"), R"({"country":")" + long5000 + R"("})",
        R"({"country":"France","city":")" + long5000 + R"("})"}) {
    body = bad;
    int answers = 0;
    // A false adds 1 and a true adds 100, so a sum of 1 means exactly one call, with false. France
    // isn't taken over either, as the city beside it is 5000 letters long.
    manager.CheckIfPlayerIsInRussia(nullptr, [&](bool isThere) { answers += isThere ? 100 : 1; });
    Wait(0.5f);
    EXPECT_EQ(answers, 1) << bad;
    EXPECT_EQ(manager.userData.PlayerCountry, "Germany") << bad;
    EXPECT_EQ(UTF::UtilityData::jsonResponseIpApi, "") << bad;
  }
  body = R"({"country":"Russia","city":"Omsk"})";
  bool isThere = false;
  manager.CheckIfPlayerIsInRussia(nullptr, [&](bool is) { isThere = is; });
  Wait(0.5f);
  EXPECT_TRUE(isThere);
  EXPECT_EQ(manager.userData.PlayerCountry, "Russia");
}

TEST_F(Region, SlowOrMissingAnswersMakeASlowConnectionAndNoneIsWaitedForLong) {
  engine::Web::Serve("local:connection", [](const std::string&, const engine::Web::Form&) {
    return engine::WebAnswer{engine::WebResult::Success, 204, "", ""};
  });
  const auto ask = [&](float delay, bool reachable = true) {
    engine::Web::SetDelay(delay);
    engine::Web::SetReachable(reachable);
    std::string answers;
    manager.CheckInternetSpeedGood(&manager, [&](bool good) { answers += good ? "good " : "slow "; });
    // 70 frames of 0.05 make 3.5 seconds, far less than the delay of 60, so an answer in that case
    // shows that the wait is given up.
    for (int frame = 0; frame < 70; ++frame) engine::Loop::Frame(0.05);
    return answers;
  };
  EXPECT_EQ(ask(0), "good ");
  EXPECT_EQ(ask(0.5f), "slow ");
  EXPECT_EQ(ask(60), "slow ");
  EXPECT_EQ(ask(0, false), "slow ");
}
