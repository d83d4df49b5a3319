/*
 * Writes one line to the log at the first frame, nothing more.
 */
#include "services/AttPermissionRequest.h"

#include "engine/Class.h"
#include "engine/Log.h"

COMPONENT(QOX::AttPermissionRequest)

namespace QOX {

void AttPermissionRequest::OnFirstFrame() { engine::Log::Info("Tracking Request"); }

}  // namespace QOX
