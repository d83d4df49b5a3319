#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// The flags of the players' countries.
class QMWorldFlags : public engine::Component {
 public:
  static inline Ref<QMWorldFlags> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  struct WorldFlag {
    std::string Name, Flag;  // country and picture
    FIELDS(Name, Flag)
  };

  List<WorldFlag> WorldFlags;
  std::string NoFlagSprite;

  // The service that tells where players are writes some countries in its own way.
  const std::string& GetWorldFlag(const std::string& CountryName) const;
  static void Show(const Ref<engine::Picture>& picture, const std::string& country);  // without one it is hidden

  FIELDS(WorldFlags, NoFlagSprite)
  void Check(engine::Report& report) const;
};

}  // namespace ZARN_QOX
