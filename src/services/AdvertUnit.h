#pragma once
#include <functional>

#include "engine/Component.h"
#include "platform/Adverts.h"

namespace ZARN_QOX {

// One unit of the primary network: it loads an advert, shows it when somebody asks for one, and loads the next.
class AdvertUnit : public engine::Component {
 public:
  int showAdId = 0;  // who wants the advert that is being loaded: 1 a store, 2 the end of a level

  bool IsLoadingAd() const { return _isLoadingAd; }
  bool IsShowingAd() const { return _isShowingAd; }  // until 2 s after the advert has gone, or has come
  const std::string& AdUnitId() const { return _adUnitId; }
  void AdUnitId(std::string id) { _adUnitId = std::move(id); }
  void DestroyAd();

  FIELDS(showAdId)
  OPERATIONS(DestroyAd)

 protected:
  struct Request {
    std::function<void()> reward;
    bool waits = true;  // when nothing is loaded: what comes then is shown if the page still waits
    engine::Wait window = engine::Seconds(2);
    std::string atEnd{};  // for the log
  };
  explicit AdvertUnit(std::string unit) : _adUnitId(std::move(unit)) {}
  engine::Routine Show(Request request);
  engine::Routine Load();
  bool HasAdvert() const { return advert && advert->CanShow(); }
  bool IsOnScreen() const { return advert && !advert->CanShow(); }  // or about to come there

  // What differs among the units
  virtual void ShowToStore() = 0;  // it waits for the advert that has come
  virtual void OnLoaded() {}
  virtual void OnLoadFailed(const platform::AdvertError& error) = 0;
  virtual void OnShown() = 0;
  virtual void OnClosed() = 0;
  virtual void OnShowFailed(const platform::AdvertNotice& notice) = 0;

 private:
  void Hear(platform::AdvertNotice notice);

  std::string _adUnitId;
  bool _isLoadingAd = false, _isShowingAd = false;
  Shared<platform::Advert> advert;
};

}  // namespace ZARN_QOX
