/*
 * Gives a new record's linkText its default from UtilityData, which the header thus needn't
 * include.
 */
#include "state/GameData.h"

#include "state/UtilityData.h"

namespace ZARN_QOX {

GameData::GameData() : linkText(UTF::UtilityData::defaultPromotionImgUrl) {}

}  // namespace ZARN_QOX
