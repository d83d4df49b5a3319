#include "engine/PictureReader.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include <cstring>
#include <memory>

#include "engine/Pictures.h"
#include "engine/Resources.h"

TEST(PictureReader, HandsOutWhatWasWantedLast) {
  const std::string dropped = engine::Resources::Find("art/playroom/chest.png"), picture = "art/playroom/door.png",
                    wanted = engine::Resources::Find(picture);
  engine::PictureReader reader;
  reader.Want({dropped, "no such file"});
  reader.Want({wanted, "no such file"});
  EXPECT_TRUE(reader.Take(dropped).argb.empty());
  EXPECT_TRUE(reader.Take("no such file").argb.empty());

  engine::PictureReader::Pixels read;
  while (read.argb.empty()) {  // until its turn has come
    reader.Want({wanted});
    std::this_thread::yield();
    read = reader.Take(wanted);
  }
  const std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> loaded(engine::Pictures::Load(picture), SDL_FreeSurface);
  ASSERT_EQ(std::pair(read.width, read.height), std::pair(loaded->w, loaded->h));
  for (int y = 0; y < read.height; ++y)
    ASSERT_EQ(std::memcmp(&read.argb[size_t{1} * y * read.width],
                          static_cast<char*>(loaded->pixels) + y * loaded->pitch, 4 * read.width),
              0)
        << "row " << y;
  EXPECT_TRUE(reader.Take(wanted).argb.empty()) << "it is handed out once";
}
