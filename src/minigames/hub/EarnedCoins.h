/*
 * Holds the cards, life labels and badges of the store's page, and the entry points that start a
 * game. Each LoadScene method passes its fixed number to Open, so that buttons can call it without
 * an argument. UiUpdate refreshes the cards and then calls UpdateLifeText, which restarts the
 * refills with the two timer labels.
 */
#pragma once
#include "engine/Names.h"
#include "engine/Scenes.h"
#include "minigames/hub/Refills.h"
#include "pages/PageEvents.h"

namespace ZARN_QOX {

class LoadingPage;

// The store's page with one card for each mini-game.
class EarnedCoins : public engine::Component {
 public:
  Ref<LoadingPage> loadingPage;  // found by itself
  // Each button belongs to the table entry with the same number; there is no game 7.
  Ref<engine::Button> EarnedCoinsBtn1, EarnedCoinsBtn2, EarnedCoinsBtn3, EarnedCoinsBtn4, EarnedCoinsBtn5,
      EarnedCoinsBtn6, EarnedCoinsBtn8, EarnedCoinsBtn9, EarnedCoinsBtn10, EarnedCoinsBtn11, EarnedCoinsBtn12;
  // Turned off by Open once the game may start.
  Ref<Object> StorePageObj;
  List<Ref<engine::Text>> LifeTexts;
  Ref<engine::Text> lifeTextTimer1, timerTextTimer1;
  List<Ref<engine::Picture>> xpImages;  // by how much a win's stars are multiplied
  List<std::string> allSpritesXp;

  void LoadScene1() { Open(1); }
  void LoadScene2() { Open(2); }
  void LoadScene3() { Open(3); }
  void LoadScene4() { Open(4); }
  void LoadScene5() { Open(5); }
  void LoadScene6() { Open(6); }
  void LoadScene8() { Open(8); }
  void LoadScene9() { Open(9); }
  void LoadScene10() { Open(10); }
  void LoadScene11() { Open(11); }
  void LoadScene12() { Open(12); }
  void UiUpdate();
  void UpdateLifeText();
  // Active objects of the type are passed over. The result is null if no inactive one is found.
  template <class T>
  T* FindInactiveObjectByType() {
    for (const Ref<T>& found : engine::Scenes::FindAll<T>(true))
      if (!found->Owner().IsActive()) return found.Get();
    return nullptr;
  }

  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;

  FIELDS(loadingPage, EarnedCoinsBtn1, EarnedCoinsBtn2, EarnedCoinsBtn3, EarnedCoinsBtn4, EarnedCoinsBtn5,
         EarnedCoinsBtn6, EarnedCoinsBtn8, EarnedCoinsBtn9, EarnedCoinsBtn10, EarnedCoinsBtn11, EarnedCoinsBtn12,
         StorePageObj, LifeTexts, lifeTextTimer1, timerTextTimer1, xpImages, allSpritesXp)
  OPTIONAL(loadingPage, EarnedCoinsBtn6, EarnedCoinsBtn8, EarnedCoinsBtn9, EarnedCoinsBtn10, EarnedCoinsBtn11,
           EarnedCoinsBtn12, lifeTextTimer1, timerTextTimer1)
  OPERATIONS(LoadScene1, LoadScene2, LoadScene3, LoadScene4, LoadScene5, LoadScene6, LoadScene8, LoadScene9,
             LoadScene10, LoadScene11, LoadScene12, UiUpdate, UpdateLifeText)

 private:
  // Takes the game's number, not its index; a number that isn't in the table opens nothing.
  void Open(int game);

  PageEvents events;
  // Restarted by UpdateLifeText and forgotten in OnDisabled.
  Refills refills;
};

}  // namespace ZARN_QOX
