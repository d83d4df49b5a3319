/*
 * Turns a face's number into its entry; an unknown number gets entry 0, so the list must not be
 * empty.
 */
#include "social/profiles/QMUserProfileImages.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::QMUserProfileImages)

namespace ZARN_QOX {

const std::string& QMUserProfileImages::GetUserProfileImages(int userImageIndex) const {
  return UserProfileImages[UserProfileImages.IsIndex(userImageIndex) ? userImageIndex : 0];
}

}  // namespace ZARN_QOX
