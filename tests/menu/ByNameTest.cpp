#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Text.h"
#include "platform/Device.h"
#include "tests/state/PlayerState.h"

namespace {

// Pages of which every object, button and text is there, and hidden.
class ByName : public PlayerState {
 protected:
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
      EXPECT_EQ(IsShown(page, object), operation == shows) << operation;
    }
  }
}
