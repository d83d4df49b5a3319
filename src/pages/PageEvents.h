#pragma once
#include <functional>
#include <utility>
#include <vector>

#include "state/DataManager.h"

namespace ZARN_QOX {

// What a page hears of while it is shown: joined when it is enabled, left when it is disabled.
class PageEvents {
 public:
  template <class Manager, class... Args, class Page, class Method>
  void Join(Event<Args...> Manager::*event, Page* page, Method method) {
    if (!DataManager::Instance) return;  // a page that is shown alone
    ((*DataManager::Instance).*event).Add(page, method);
    joined.push_back([event, page] {
      if (DataManager::Instance) ((*DataManager::Instance).*event).Remove(page);
    });
  }
  void Leave() {
    for (const auto& leave : std::exchange(joined, {})) leave();
  }

 private:
  std::vector<std::function<void()>> joined;
};

}  // namespace ZARN_QOX
