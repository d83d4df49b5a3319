/*
 * Lights up to three stars in a routine, half a second apart, so that ShowStars returns without
 * waiting for them.
 */
#include "minigames/box-slide/LevelCompletedDialog.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "engine/Sparkle.h"
#include "minigames/box-slide/SoundManager.h"

COMPONENT(QM_Common::Earned_Coins::P11::LevelCompletedDialog)

namespace QM_Common::Earned_Coins::P11 {

void LevelCompletedDialog::ShowStars(int stars) { Start(Light(stars)); }

engine::Routine LevelCompletedDialog::Light(int stars) {
  constexpr Ref<engine::SoundSource> SoundManager::*sounds[] = {&SoundManager::star1Sound, &SoundManager::star2Sound,
                                                                &SoundManager::star3Sound};
  // The three sounds cap the count: 5 stars light three, and 0 or less lights none.
  for (int i = 0; i < std::min<int>(stars, std::size(sounds)); ++i) {
    if (i > 0) co_await engine::Seconds(0.5f);
    const Object& star = *engine::Scenes::FindTagged("ui-star-" + engine::ToText(i + 1));
    // A star that is already full makes no sound again, but its sparkle still plays.
    if (auto& picture = *star.Get<engine::Picture>(); picture.Shown() != fullStar) {
      picture.Show(fullStar);
      PlaySound(sounds[i]);
    }
    if (auto* sparks = star.GetInChildren<engine::Sparkle>()) sparks->Play();
  }
}

}  // namespace QM_Common::Earned_Coins::P11
