/*
 * Registers the chat's shared object as an engine component.
 */
#include "social/ChatManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChatManager)
