/*
 * Checks how pictures enter the program as bytes and leave it again as PNG. Receive gives a name
 * by which the other calls find the picture, or an empty one if it refuses the bytes. The helpers
 * make the PNG and JPEG bytes, so no picture files are needed.
 */
#include "engine/Pictures.h"

#include <SDL_image.h>
#include <gtest/gtest.h>

#include <memory>

#include "engine/Files.h"
#include "engine/Renderer.h"
#include "tests/Errors.h"

namespace Pictures = engine::Pictures;
using engine::Color;
using engine::Vector2;

namespace {

std::string Png(int width, int height, Color color = {0.2f, 0.4f, 0.6f, 1}) {
  return Pictures::ToPng(Pictures::Make(width, height, std::vector<Color>(static_cast<size_t>(width) * height, color)));
}

std::string Jpeg(int width, int height) {
  const std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> surface(
      SDL_CreateRGBSurfaceWithFormat(0, width, height, 24, SDL_PIXELFORMAT_RGB24), SDL_FreeSurface);
  // The JPEG takes the way through a file in the program's own folder, and is read back from
  // there. A new surface is all zeros, hence the black photo below.
  IMG_SaveJPG(surface.get(), (engine::Files::Folder() + "/photo").c_str(), 90);
  return engine::Files::Read("photo").value_or("");
}

Uint32 FirstPixel(const std::string& name) {
  const std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> surface(Pictures::Load(name), SDL_FreeSurface);
  // Reads four bytes, so the loaded surface must have 32 bits for each pixel.
  return *static_cast<Uint32*>(surface->pixels);
}

}  // namespace

TEST(Pictures, ComeFromOutsideAndGoBack) {
  const std::string bytes = Png(30, 20), name = Pictures::Receive(bytes);
  EXPECT_EQ(Pictures::SizeOf(name), (Vector2{30, 20}));
  // Alpha is in the top byte, then red, green and blue: 0.2, 0.4 and 0.6 of 255 are 0x33, 0x66 and
  // 0x99.
  EXPECT_EQ(FirstPixel(name), 0xFF336699);
  // The name follows from the content: the same bytes give the same name, even after Forget, and
  // another colour gives another.
  EXPECT_EQ(Pictures::Receive(bytes), name);
  EXPECT_NE(Pictures::Receive(Png(30, 20, {1, 0, 0, 1})), name);
  EXPECT_EQ(Pictures::ToPng(name), bytes);

  const std::string photo = Pictures::Receive(Jpeg(40, 30));
  EXPECT_EQ(Pictures::SizeOf(photo), (Vector2{40, 30}));
  EXPECT_EQ(FirstPixel(photo), 0xFF000000);
  EXPECT_EQ(Pictures::SizeOf(Pictures::Receive(Pictures::ToPng(photo))), (Vector2{40, 30}));

  Pictures::Forget(name);
  EXPECT_FALSE(Pictures::Exists(name));
  EXPECT_EQ(Pictures::ToPng(name), "");
  EXPECT_EQ(Pictures::Receive(bytes), name);
  EXPECT_EQ(Pictures::SizeOf(name), (Vector2{30, 20}));
}

TEST(Pictures, AreRefusedWhenTheyAreNoneOrTooLarge) {
  EXPECT_NE(Pictures::Receive(Png(4096, 1)), "");
  // Each side may have at most 4096 pixels. The first 20 bytes of a PNG end after its width, so
  // not even the size is known.
  for (const std::string& bytes : {std::string(), std::string("<html></html>"), Png(4097, 1), Png(1, 4097),
                                   Jpeg(4097, 1), Png(30, 20).substr(0, 20), Jpeg(40, 30).substr(0, 100)})
    EXPECT_EQ(Pictures::Receive(bytes), "") << bytes.size();
  // The size stands within the first 33 bytes, so 60 are enough for it but not for the pixels.
  // Once there is a renderer, the pixels are needed and the lack is noticed.
  const std::string half = Png(30, 20).substr(0, 60);
  EXPECT_NE(Pictures::Receive(half), "") << "without a window only its size is read";
  engine::Renderer::OpenPicture();
  EXPECT_EQ(Pictures::Receive(half), "");
  engine::Renderer::Close();
}
