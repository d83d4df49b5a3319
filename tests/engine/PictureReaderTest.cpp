/*
 * Checks the reader that loads pictures beside the program's own work: Want says what is needed,
 * and Take hands over the pixels once they are ready. The test asks for pictures from a plain file
 * and from a bundle and compares them with what Pictures::Load gives.
 */
#include "engine/PictureReader.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include <cstring>
#include <memory>

#include "engine/Files.h"
#include "engine/Pictures.h"
#include "engine/Resources.h"
#include "tests/Bundle.h"

namespace Resources = engine::Resources;

TEST(PictureReader, HandsOutWhatWasWantedLast) {
  const std::string picture = "art/playroom/door.png", packed = "art/990/door.png";
  // The bundle holds the picture as .webp, yet it is asked for as .png below.
  engine::Files::Write("level", Packed({{"art/990/door.webp", *Resources::Read(picture)}}));
  Resources::Bundle bundle = Resources::Open("level");
  const Resources::Place dropped = Resources::Find("art/playroom/chest.png"), missing{nullptr, "no such file"};
  engine::PictureReader reader;
  // Take returns nothing until the picture is ready, so the wish is repeated and the thread gives
  // way in each turn.
  const auto read = [&](const Resources::Place& wanted) {
    engine::PictureReader::Pixels pixels;
    while (!pixels) {  // until its turn has come
      reader.Want({wanted});
      std::this_thread::yield();
      pixels = reader.Take(wanted);
    }
    return pixels;
  };
  reader.Want({dropped, missing});
  // The new list replaces the old one, so dropped is no longer wanted and isn't handed out.
  reader.Want({missing});
  EXPECT_FALSE(reader.Take(dropped));
  EXPECT_FALSE(reader.Take(missing));
  EXPECT_FALSE(reader.Take(Resources::Find("art/990/nowhere.png")));

  const std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> loaded(engine::Pictures::Load(picture), SDL_FreeSurface);
  for (const std::string& name : {picture, packed}) {
    const engine::PictureReader::Pixels pixels = read(Resources::Find(name));
    ASSERT_EQ(std::pair(pixels->w, pixels->h), std::pair(loaded->w, loaded->h));
    // Compared row by row, as the two surfaces may have a different pitch and the bytes after a
    // row's last pixel mean nothing.
    for (int y = 0; y < pixels->h; ++y)
      ASSERT_EQ(std::memcmp(static_cast<char*>(pixels->pixels) + y * pixels->pitch,
                            static_cast<char*>(loaded->pixels) + y * loaded->pitch, 4 * pixels->w),
                0)
          << name << ", row " << y;
    EXPECT_FALSE(reader.Take(Resources::Find(name))) << "it is handed out once";
  }
  reader.Want({Resources::Find(packed)});
  // The wish for the packed picture is still open here, and must not hold on to the bundle.
  bundle.reset();
  EXPECT_FALSE(Resources::Exists(packed)) << "it doesn't keep the bundle open";
}
