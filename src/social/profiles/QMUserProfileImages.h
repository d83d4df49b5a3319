#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// The faces that players choose from. A player's face is its number in this list.
class QMUserProfileImages : public engine::Component {
 public:
  static inline Ref<QMUserProfileImages> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  List<std::string> UserProfileImages;

  // Other players send the number: one that isn't in the list shows the first face.
  const std::string& GetUserProfileImages(int userImageIndex) const;
  static std::string FaceOf(int userImageIndex) {
    return Instance ? Instance->GetUserProfileImages(userImageIndex) : "";
  }

  FIELDS(UserProfileImages)
};

}  // namespace ZARN_QOX
