/*
 * Holds only the component entry of Board, which is plain data.
 */
#include "minigames/box-slide/Board.h"

#include "engine/Class.h"

COMPONENT(QM_Common::Earned_Coins::P11::Board)
