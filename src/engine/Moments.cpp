/*
 * Raises scene events as the object appears and hides; hiding cancels a later that is still
 * pending.
 */
#include "engine/Moments.h"

#include "engine/Class.h"

COMPONENT(engine::Moments)

namespace engine {

void Moments::OnEnabled() {
  enabled.Raise();
  if (later.HasListeners()) CallLater(&Moments::RaiseLater, seconds);
}
void Moments::OnDisabled() {
  CancelCalls(&Moments::RaiseLater);
  disabled.Raise();
}

}  // namespace engine
