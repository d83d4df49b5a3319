#include "social/OpenSteps.h"

#include "platform/Documents.h"
#include "platform/Outside.h"
#include "state/SaveLater.h"
#include "tests/state/PlayerState.h"

using namespace ZARN_QOX;

namespace {

constexpr const char* gifts = "QMPlayers/BBBB/Sharing";
const OpenStep gift{
    OpenStepKind::AddDocument, std::string(gifts) + "/g1",
    R"({"value":50,"type":"Gold Coin","senderId":"AAAA","senderName":"Ada","SharingId":null,"timestamp":1})"};

class OpenStepsOfPlayer : public PlayerState {
 protected:
  OpenStepsOfPlayer() {
    player.GoldCoinCount = 100;
    manager.SaveGameData();
  }
  void Pay() {
    const SaveLater together;
    player.GoldCoinCount -= 50;
    OpenSteps::Note(gift);
    SaveLater::Now();
  }
  static int Gifts() {
    const auto read = platform::Documents::Read(gifts);
    Wait(1);
    return read.Get().Count();
  }
  static void Fail(const char* answers) { platform::SetAnswers(engine::Json::Parse(answers)); }
};

}  // namespace

TEST_F(OpenStepsOfPlayer, AreDoneByWhoNotedThemAndByTheNextStart) {
  Pay();
  OpenSteps::DoAll();
  Wait(1);
  EXPECT_EQ(Gifts(), 0);  // that is left to who noted it
  Reload();
  EXPECT_EQ(player.GoldCoinCount, 50);
  EXPECT_TRUE(OpenSteps::IsOpen(gift.kind, gift.path));
  const auto done = OpenSteps::Do(gift);
  Wait(1);
  EXPECT_TRUE(done.Get());
  Reload();
  EXPECT_FALSE(OpenSteps::IsOpen(gift.kind, gift.path));
  EXPECT_EQ(Gifts(), 1);
  // The program ended before it could take the note away.
  player.OpenSteps.Add(gift);
  OpenSteps::DoAll(), OpenSteps::DoAll();
  Wait(1);
  EXPECT_EQ(Gifts(), 1);
  EXPECT_TRUE(player.OpenSteps.IsEmpty());
}

TEST_F(OpenStepsOfPlayer, CostNothingWhenTheyFailAtOnceAndAreTriedAgainOtherwise) {
  Fail(R"({"Documents.Add": "Lost"})");
  Pay();
  auto done = OpenSteps::Do(gift, [this] { player.GoldCoinCount += 50; });
  Wait(1);
  EXPECT_FALSE(done.Get());
  Reload();
  EXPECT_EQ(player.GoldCoinCount, 100);
  EXPECT_TRUE(player.OpenSteps.IsEmpty());

  Pay();
  done = OpenSteps::Do(gift);
  Wait(1);
  EXPECT_FALSE(done.Get());
  EXPECT_TRUE(OpenSteps::IsOpen(gift.kind, gift.path));
  Fail("{}");
  OpenSteps::DoAll();
  Wait(1);
  EXPECT_FALSE(OpenSteps::IsOpen(gift.kind, gift.path));
  EXPECT_EQ(Gifts(), 1);
}
