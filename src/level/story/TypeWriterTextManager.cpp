/*
 * Writes a text into a text field one letter at a time, with a sound on every second letter, then
 * raises OnCompleted; enabling the component again starts over.
 */
#include "level/story/TypeWriterTextManager.h"

#include <unicode/utf8.h>

#include "engine/Class.h"
#include "engine/Text.h"
#include "level/AudioManager.h"
#include "state/LocalizationManager.h"

COMPONENT(QM_Common::TypeWriterTextManager)

namespace QM_Common {

void TypeWriterTextManager::OnEnabled() {
  if (!LocalizationKey.empty()) TextValue = ZARN_QOX::LocalizationManager::Localize(LocalizationKey);
  StopRoutines();
  Start(StartShowingText());
}

engine::Routine TypeWriterTextManager::StartShowingText() {
  const std::string text = TextValue;
  const auto isInsideLetter = [&text](size_t at) { return at < text.size() && U8_IS_TRAIL(text[at]); };
  Text->Write("");
  size_t end = 0;
  for (int letter = 0; end < text.size(); ++letter) {
    if (letter % 2 == 0) PlaySound(AudioManager, 0);
    co_await engine::Seconds(0.1f);
    // Steps over trail bytes so that a UTF-8 letter is not cut in two: for "né!", four bytes long,
    // end goes 1, 3, 4.
    do ++end;
    while (isInsideLetter(end));
    Text->Write(text.substr(0, end));
  }
  if (AudioManager) AudioManager->StopPlayingAudio();
  co_await engine::Seconds(0.15f);
  OnCompleted.Raise();
}

}  // namespace QM_Common
