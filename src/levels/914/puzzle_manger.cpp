/*
 * Hands puzzle_manger to the COMPONENT macro; its few rules stand inline in the header.
 */
#include "levels/914/puzzle_manger.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_914::puzzle_manger)
