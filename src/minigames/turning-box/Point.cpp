/*
 * Registers the component that marks where a piece can come to rest.
 */
#include "minigames/turning-box/Point.h"

#include "engine/Class.h"

COMPONENT(QM::ExtraPuzzle_2::Point)
