#pragma once
#include <functional>

#include "engine/Component.h"
#include "platform/Adverts.h"

namespace ZARN_QOX {

// One placement of the network of the engine's maker. A request waits a few seconds for the advert; then the completion
// step runs, whether it came or not.
class EngineAdvert : public engine::Component {
 public:
  bool IsAdLoaded() const { return adLoaded; }

  void OnCreated() override;

 protected:
  // The settings that name the placement on Android and on an iPhone.
  EngineAdvert(platform::AdvertKind kind, const char* android, const char* iphone);
  void Load();
  void Show(std::function<void()> onComplete);  // none: the one of the last request stays
  virtual void OnCompleted(bool isWatched) = 0;
  void Complete();
  static void ResumeGame();

 private:
  engine::Routine Fetch();
  engine::Routine ShowWhenLoaded();
  void Hear(platform::AdvertNotice notice);

  const platform::AdvertKind kind;
  const char *const androidEntry, *const iphoneEntry;
  std::string _adUnitId;
  bool adLoaded = false, isShowingAd = false, isWatched = false;
  std::function<void()> onAdComplete;
  Shared<platform::Advert> advert;
};

}  // namespace ZARN_QOX
