/*
 * Calls operations of the menu pages by their names, as a scene would, and checks what they show,
 * hide or open. Make builds a page from the description of its class and fills its references with
 * hidden parts, so a test needs no scene; IsShown goes back from a field's name to the part behind
 * it. The pages themselves stay hidden.
 */
#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Text.h"
#include "platform/Device.h"
#include "platform/Settings.h"
#include "tests/state/PlayerState.h"

namespace {

// Pages of which every object, button and text is there, and hidden.
class ByName : public PlayerState {
 protected:
  // Walks through the fields of the class and makes a hidden object named after each reference. A
  // field of type Object points to it, one of type Button or Text to a component added to it;
  // references of other types stay as they were.
  engine::Component& Make(const char* name) {
    Object& page = Object::Make(name);
    page.Activate(false);
    engine::Component& made = page.AddComponent(*engine::Class::Named(name)->type);
    for (const engine::Member& field : made.GetClass().Members()) {
      if (field.type->kind != engine::Kind::Reference) continue;
      Object& part = Object::Make(field.name);
      part.Activate(false);
      if (field.type->name == "engine::Object") field.type->point(field.In(&made), &part);
      if (field.type->name == "engine::Button") field.type->point(field.In(&made), &part.Add<engine::Button>());
      if (field.type->name == "engine::Text") field.type->point(field.In(&made), &part.Add<engine::Text>());
    }
    return made;
  }
  // The field must be an existing member that refers to an Object itself, not to a Button or Text
  // on one.
  static bool IsShown(engine::Component& page, const char* field) {
    const engine::Member* const member = page.GetClass().FindMember(field);
    return dynamic_cast<Object*>(member->type->target(member->In(&page)))->IsSetActive();
  }
};

}  // namespace

// No code calls these operations: they are there for whoever makes a scene.

TEST_F(ByName, OperationsShowAndHideWhatTheySay) {
  const struct {
    const char *page, *shows, *hides, *object;
  } operations[] = {
      {"MainMenuPage", "OpenCreditsPage", "CloseCreditsPage", "creditsPanel"},
      {"MainMenuLevels", "CheckPopUp", "DisableRecommendedPopUp", "RecommendedPopUp"},
      {"CongratulationPage", "ShowLoadingThrobber2", "ClosePanel", "LoadingThrobber2"},
      {"MainMenuUpdated", "ShowCommonLoginPanel", "CloseCommonLoginPanel", "CommonLoginPanel"},
  };
  player.OneTimeRecommendedPopUp = true;
  for (const auto& [name, shows, hides, object] : operations) {
    SCOPED_TRACE(std::string(name) + "." + shows);
    engine::Component& page = Make(name);
    for (const char* operation : {shows, hides}) {
      const engine::Operation* const found = engine::FindOperation(page, operation);
      ASSERT_TRUE(found) << operation;
      found->call(page, {});
      // The loop copies the two pointers, so comparing addresses is enough: true for shows in the
      // first round, false for hides in the second.
      EXPECT_EQ(IsShown(page, object), operation == shows) << operation;
    }
  }
}

TEST_F(ByName, OperationsOpenLettersAndPages) {
  const struct {
    const char *page, *operation, *address;
  } operations[] = {{"PrivacyPolicy", "ShareMail", "mailto:support@canvora.example?subject="},
                    {"WeblinkManager", "ShareMail", "mailto:support@canvora.example?subject="},
                    {"CongratulationPage", "OpenML", "https://example.org/store/canvoravanished"}};
  platform::Settings::Load();
  for (const auto& [name, operation, address] : operations) {
    // Puts another address in LastOpened first: two rows expect the same letter, so a call that
    // opens nothing could otherwise pass on the old value.
    platform::Device::OpenAddress("https://example.org/before");
    engine::Component& page = Make(name);
    engine::FindOperation(page, operation)->call(page, {});
    EXPECT_TRUE(platform::Device::LastOpened().starts_with(address)) << platform::Device::LastOpened();
  }
}

TEST_F(ByName, OperationsOfTheLastPageGoOnToTheStars) {
  for (const char* operation : {"ShowCommonGoldCoinCollectEffect", "CollectGoldCoinReward"}) {
    // A new page each time, as the first operation leaves StarAnimPage shown.
    engine::Component& page = Make("CongratulationPage");
    engine::FindOperation(page, operation)->call(page, {});
    EXPECT_TRUE(IsShown(page, "StarAnimPage")) << operation;
  }
  engine::Component& page = Make("CongratulationPage");
  for (const int chapter : {45, 26}) {  // whose title says it already
    player.CurrentLevelCategory = static_cast<ZARN_QOX::EnumLevelCategory>(chapter);
    const engine::Member& title = *page.GetClass().FindMember("CongratsTextObject");
    // Shown by hand before the call, since Make hides it: chapter 45 must leave it so, and 26 must
    // hide it.
    dynamic_cast<Object*>(title.type->target(title.In(&page)))->Activate(true);
    engine::FindOperation(page, "SetCongratsPageForCategory")->call(page, {});
    EXPECT_EQ(IsShown(page, "CongratsTextObject"), chapter != 26);
  }
}
