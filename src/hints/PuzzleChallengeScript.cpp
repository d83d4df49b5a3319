// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "hints/PuzzleChallengeScript.h"

#include "engine/Class.h"

COMPONENT(QM_Common::PuzzleChallengeScript)

namespace QM_Common {

void PuzzleChallengeScript::OnMoveUsed() {}
void PuzzleChallengeScript::AddExtraMoves(int /*moveCount*/) {}
void PuzzleChallengeScript::OutOfMovesReset() {}
void PuzzleChallengeScript::OnPuzzleTimerChallengeAccepted() {}
void PuzzleChallengeScript::OnFirstFrame() {}
void PuzzleChallengeScript::OnFrame() {}
void PuzzleChallengeScript::ShowTime() {}

}  // namespace QM_Common
