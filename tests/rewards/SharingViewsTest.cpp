/*
 * Checks which views of the sharing pages go on when a button is pressed or a page is opened
 * directly. The fixture gives the page bare objects for its views, and after each step Shown lists
 * those that have come on. A badge on a button changes where it leads, and without a network
 * nothing opens.
 */
#include "engine/Button.h"
#include "engine/Loop.h"
#include "engine/Web.h"
#include "rewards/SecondaryStorePage.h"
#include "tests/state/PlayerState.h"

namespace {

using Page = ZARN_QOX::SecondaryStorePage;

// The part of the store that leads to what friends give and ask for, with nothing but its views.
class SharingViews : public PlayerState {
 protected:
  SharingViews() {
    for (const auto& [name, view] : views) {
      page.*view = &Object::Make(name);
      (page.*view)->Activate(false);
    }
    for (const auto& button : {&Page::DonateBtn, &Page::BorrowBtn}) {
      Object& entry = Object::Make("entry");
      Object::Make("badge", &entry);
      page.*button = &entry.Add<engine::Button>();
    }
    engine::Loop::Frame(0.1);
  }
  // What is on since the last look.
  std::string Shown() {
    // Each view is switched off again once it is read, so the next call reports only what came on
    // after this one. The names follow the order of the table, not the order in which the views
    // were activated.
    std::string shown;
    for (const auto& [name, view] : views) {
      if ((page.*view)->IsActive()) shown += std::string(name) + " ";
      (page.*view)->Activate(false);
    }
    return shown;
  }

  static constexpr std::pair<const char*, Ref<Object> Page::*> views[] = {
      {"back", &Page::BackPanel},           {"sharing", &Page::SharingPanel}, {"friends to give", &Page::DonateObj},
      {"friends to ask", &Page::BorrowObj}, {"requests", &Page::RequestObj},  {"gifts", &Page::ClaimObj},
      {"Give", &Page::DonateTextObj},       {"Ask", &Page::BorrowTextObj},    {"Requests", &Page::RequestTextObj},
      {"Gifts", &Page::ClaimTextObj}};
  Page& page = Object::Make("extras").Add<Page>();
};

}  // namespace

TEST_F(SharingViews, ShowFirstWhatWaits) {
  // Child 0 of the button's owner is the badge that the constructor made.
  const auto press = [&](const Ref<engine::Button>& button, bool hasNews) {
    button->Owner().Child(0).Activate(hasNews);
    button->Press();
    return Shown();
  };
  // News goes first: with its badge on, giving leads to the requests of friends and asking leads
  // to their gifts. Without it they lead to the lists of friends.
  EXPECT_EQ(press(page.DonateBtn, true), "back sharing requests Give Gifts ");
  EXPECT_EQ(press(page.DonateBtn, false), "back sharing friends to give Give ");
  EXPECT_EQ(press(page.BorrowBtn, true), "back sharing gifts Ask Requests ");
  EXPECT_EQ(press(page.BorrowBtn, false), "back sharing friends to ask Ask ");
  page.OpenClaimPage();
  EXPECT_EQ(Shown(), "back sharing gifts Ask Requests ");
  page.OpenRequestPage();
  EXPECT_EQ(Shown(), "back sharing requests Give Gifts ");

  engine::Web::SetReachable(false);
  int notices = 0;
  manager.NoInternetPopUp.Add(&page, [&] { ++notices; });
  // Both presses show nothing, so the joined text is empty, and each gives one notice. The pages
  // opened directly below stay shut as well, but add no notice.
  EXPECT_EQ(press(page.DonateBtn, true) + press(page.BorrowBtn, false), "");
  EXPECT_EQ(notices, 2);
  page.OpenClaimPage();
  page.OpenRequestPage();
  EXPECT_EQ(Shown(), "");
  EXPECT_EQ(notices, 2);
}
