#pragma once
#include <memory>
#include <stdexcept>
#include <string>

#include "engine/Event.h"
#include "engine/List.h"
#include "engine/Names.h"
#include "engine/Task.h"

// The advert networks. All of them have the same stand-in: a short screen that pays who watches it to the end, and a
// strip for banners.
namespace platform {

enum class AdvertNetwork { Primary, Mediation, EngineMaker, Regional };
enum class AdvertKind { Interstitial, Rewarded, Banner };

// What an advert tells, always in a later frame than the call that caused it. Earned comes right before Closed, and
// only when the advert was watched to its end.
struct AdvertNotice {
  enum What { Opened, Impression, Clicked, Earned, Closed, ShowFailed } what;
  int code = 0;  // of a failure
  std::string text{};
};

struct AdvertError : std::runtime_error {
  AdvertError(int code, const std::string& text) : std::runtime_error(text), code(code) {}
  int code;
};

// One advert of a network: loaded once, shown once. One that is on the screen tells how it ends, whoever has destroyed
// or forgotten it meanwhile.
class Advert : public std::enable_shared_from_this<Advert> {
 public:
  explicit Advert(AdvertKind kind) : kind(kind) {}
  Event<AdvertNotice> Noticed;
  int place = 1;  // of a banner: 1 top, 2 bottom

  bool CanShow() const { return state == State::Loaded; }  // loaded and not yet shown
  void Show();
  void Hide();  // a banner, until it is shown again
  void Destroy();

  static constexpr const char* servedBy = "Local";  // the network that had it

 private:
  enum class State { Loaded, Shown, Destroyed };
  static engine::Task<> Play(std::shared_ptr<Advert> advert);

  const AdvertKind kind;
  State state = State::Loaded;
  Ref<engine::Object> strip;  // of a banner
};

namespace Adverts {

// Ends in any case: what a network can't do it says when it is asked for an advert.
engine::Task<> Start(AdvertNetwork network, std::string key);
bool HasStarted(AdvertNetwork network);
// Waits until the network has started. Throws AdvertError, also for a unit that the settings lack. A banner then
// appears by itself, unless it is hidden at once.
engine::Task<Shared<Advert>> Load(AdvertNetwork network, AdvertKind kind, std::string unit);
void SetPaused(AdvertNetwork network, bool isPaused);  // the program lies in the background

}  // namespace Adverts

}  // namespace platform
