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
  EXPECT_FALSE(reader.Take(dropped));
  EXPECT_FALSE(reader.Take("no such file"));

  engine::PictureReader::Pixels read;
  while (!read) {  // until its turn has come
    reader.Want({wanted});
    std::this_thread::yield();
    read = reader.Take(wanted);
  }
  const std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> loaded(engine::Pictures::Load(picture), SDL_FreeSurface);
  ASSERT_EQ(std::pair(read->w, read->h), std::pair(loaded->w, loaded->h));
  for (int y = 0; y < read->h; ++y)
    ASSERT_EQ(std::memcmp(static_cast<char*>(read->pixels) + y * read->pitch,
                          static_cast<char*>(loaded->pixels) + y * loaded->pitch, 4 * read->w),
              0)
        << "row " << y;
  EXPECT_FALSE(reader.Take(wanted)) << "it is handed out once";
}
