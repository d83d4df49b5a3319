#include "platform/Adverts.h"

#include <set>

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "engine/Text.h"
#include "engine/Web.h"
#include "platform/Outside.h"
#include "platform/OutsideScreen.h"
#include "platform/Settings.h"

namespace platform {

namespace {

// Networks are only ever added, so a started one stays started for the whole run.
std::set<AdvertNetwork> started;

// The player may go at once, but only who stays gets the gift. Other adverts end soon.
engine::Task<> CountDown(Ref<Object> screen, bool pays) {
  const auto show = [&](const char* part, bool is) { screen->FindChild(part)->Activate(is); };
  show("gift", pays);
  show("leave", pays);
  // With advertSeconds at 5, a rewarded advert writes 5, 4, 3, 2, 1 and then offers "collect". At
  // 0 it offers it at once.
  for (int left = pays ? Settings::Whole("advertSeconds") : 2; left > 0; --left) {
    screen->FindChild("clock/seconds")->Get<engine::Text>()->Write(engine::ToText(left));
    co_await engine::RealSeconds(1);
    if (!screen || screen->IsDestroyed()) co_return;  // the player has just left
  }
  for (const char* part : {"clock", "gift", "leave"}) show(part, false);
  show(pays ? "collect" : "close", true);
}

// Late, so that who has loaded it can place or hide it before anybody sees it.
engine::Task<> Appear(Shared<Advert> banner) {
  // If Hide, Show or Destroy is called during these waits, CanShow turns false and the banner is
  // left as it is. The Impression is raised here, not in Show, so showing a banner again by hand
  // raises none.
  co_await engine::NextFrame();
  co_await engine::EndOfFrame();
  if (!banner->CanShow()) co_return;
  banner->Show();
  banner->Noticed.Raise({AdvertNotice::Impression});
}

}  // namespace

// Takes the shared pointer by value, so the advert outlives its owner's interest until the last
// notice is raised.
engine::Task<> Advert::Play(std::shared_ptr<Advert> advert) {
  const bool pays = advert->kind == AdvertKind::Rewarded;
  std::string ending, failure;
  try {
    co_await Answer("Adverts.Show");
    const engine::Task<std::string> screen =
        OutsideScreen::Show("advert", [pays](Object& screen) { CountDown(screen, pays); });
    if (screen.IsDone()) screen.Get();  // throws: another one is up
    advert->Noticed.Raise({AdvertNotice::Opened});
    advert->Noticed.Raise({AdvertNotice::Impression});
    ending = co_await screen;
  } catch (const std::exception& error) {
    failure = error.what();
  }
  if (!failure.empty()) {
    // Makes CanShow true again, so the same advert can be tried once more. One destroyed meanwhile
    // stays destroyed.
    if (advert->state == State::Shown) advert->state = State::Loaded;  // nobody has seen it
    advert->Noticed.Raise({AdvertNotice::ShowFailed, 1, failure});
    co_return;
  }
  // Only the word "collect" earns the gift; another ending gives Closed alone.
  if (ending == "collect") advert->Noticed.Raise({AdvertNotice::Earned});
  advert->Noticed.Raise({AdvertNotice::Closed});
}

// A full-screen advert must be owned by a shared_ptr, or shared_from_this throws. Its state
// changes before Play starts, so a second call does nothing, while a banner may be shown again and
// again.
void Advert::Show() {
  if (state == State::Destroyed || (state == State::Shown && kind != AdvertKind::Banner)) return;
  state = State::Shown;
  if (kind != AdvertKind::Banner) {
    Play(shared_from_this());
    return;
  }
  // The strip is made at the first showing and then reused, so a later change of place has no
  // effect.
  if (!strip) {
    strip = Object::Copy("outside/banner");
    strip->KeepForever();
    Object& hung = *strip->FindChild("strip");
    engine::Rect rect = hung.GetRect();
    rect.anchorLow = rect.anchorHigh = {0.5f, place == 1 ? 1.0f : 0.0f};  // the picture may stand
    hung.SetRect(rect);
    // Shifts the strip inward by half its height: one 100 high gets -50 at the top edge and 50 at
    // the bottom.
    hung.SetAnchoredPosition({0, (place == 1 ? -0.5f : 0.5f) * hung.Size().y});
  }
  strip->Activate(true);
}

void Advert::Hide() {
  // Counts as shown even if it never was, which keeps a waiting Appear from bringing it up.
  state = State::Shown;
  if (strip) strip->Activate(false);
}

void Advert::Destroy() {
  state = State::Destroyed;
  if (strip) strip->Destroy();
}

namespace Adverts {

engine::Task<> Start(AdvertNetwork network, std::string) {
  try {
    co_await Answer("Adverts.Start");
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("The initialization of the adverts failed: ") + error.what());
  }
  // Entered after a failure too, or Load would wait for this network forever.
  started.insert(network);
}

bool HasStarted(AdvertNetwork network) { return started.contains(network); }

engine::Task<Shared<Advert>> Load(AdvertNetwork network, AdvertKind kind, std::string unit) {
  co_await engine::Until([network] { return started.contains(network); });
  co_await engine::RealSeconds(0.3f);
  constexpr int noConnection = 0, badRequest = 1, nothingThere = 3;
  if (!engine::Web::IsReachable()) throw AdvertError(noConnection, "Dns lookup failed");
  // The mediation network knows the game by its key alone.
  if (unit.empty() && network != AdvertNetwork::Mediation) throw AdvertError(badRequest, "The unit has no id");
  try {
    co_await Answer("Adverts.Load");
  } catch (const std::exception& error) {
    // Whatever the reason, the caller sees one code for a failed load and finds the cause in the
    // text.
    throw AdvertError(nothingThere, error.what());
  }
  const Shared<Advert> advert(std::make_shared<Advert>(kind));
  // Not awaited: the caller gets the advert first and can set its place or hide it.
  if (kind == AdvertKind::Banner) Appear(advert);
  co_return advert;
}

void SetPaused(AdvertNetwork, bool) {}  // the stand-in has nothing that goes on

}  // namespace Adverts

}  // namespace platform
