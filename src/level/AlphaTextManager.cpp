// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/AlphaTextManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::AlphaTextManager)

namespace QM_Common {

void AlphaTextManager::ShowAlphaText(std::string /*Text*/) {}
void AlphaTextManager::ShowAlphaTextOnce(std::string /*Text*/) {}
void AlphaTextManager::ShowAlphaTextHeld(std::string /*Text*/) {}
void AlphaTextManager::HideAlphaText() {}
void AlphaTextManager::SetTextState(bool /*value*/) {}
engine::Routine AlphaTextManager::FadeIn() { co_return; }
engine::Routine AlphaTextManager::ShowAndHide() { co_return; }
engine::Routine AlphaTextManager::HoldAndHide() { co_return; }

}  // namespace QM_Common
