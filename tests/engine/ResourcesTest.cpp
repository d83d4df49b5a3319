/*
 * Packs a bundle whose coin holds the button's picture, then deletes its file while the handle is
 * held. Sizes, bytes and sound lengths must come from the bundle until the handle's scope ends.
 */
#include "engine/Resources.h"

#include <gtest/gtest.h>

#include "engine/Files.h"
#include "engine/Pictures.h"
#include "engine/Sound.h"
#include "tests/Bundle.h"

using engine::Vector2;
namespace Resources = engine::Resources;

// A bundle lies over the program's own files as long as somebody holds it, whatever becomes of its file.
TEST(Bundles, GiveTheirPicturesAndSoundsAlsoWhenTheirFileHasGone) {
  const std::string picture = "art/ui/coin.png", sound = "sounds/990-bell.wav";
  const Vector2 own = engine::Pictures::SizeOf(picture), other = engine::Pictures::SizeOf("art/ui/button-wide.png");
  ASSERT_NE(own, other);
  // The entries are packed as .webp and .ogg but asked for as .png and .wav, so finding them must
  // not depend on the ending.
  engine::Files::Write("level", Packed({{"art/ui/coin.webp", *Resources::Read("art/ui/button-wide.png")},
                                        {"sounds/990-bell.ogg", *Resources::Read("sounds/bell.wav")}}));
  {
    const Resources::Bundle bundle = Resources::Open("level");
    ASSERT_TRUE(bundle);
    engine::Files::Delete("level");
    EXPECT_EQ(engine::Pictures::SizeOf(picture), other);
    EXPECT_EQ(Resources::Read(picture), Resources::Read("art/ui/button-wide.png"));
    EXPECT_GT(engine::Sounds::LengthOf(sound), 0);
    EXPECT_EQ(engine::Sounds::LengthOf(sound), engine::Sounds::LengthOf("sounds/bell.wav"));
  }
  EXPECT_EQ(engine::Pictures::SizeOf(picture), own);
  EXPECT_FALSE(engine::Sounds::Exists(sound));
}
