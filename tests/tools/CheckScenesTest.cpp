#include <gtest/gtest.h>
#include <sys/wait.h>

#include <cstdio>
#include <filesystem>
#include <string>

// The scene checker, called as a level's author calls it.

namespace {

std::string Check(const std::string& scenes, int exitCode) {
  const auto tool = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "check-scenes";
  FILE* pipe = popen(("'" + tool.string() + "' --assets=tests/tools " + scenes + " 2>&1").c_str(), "r");
  std::string said;
  for (int letter; (letter = fgetc(pipe)) != EOF;) said += static_cast<char>(letter);
  EXPECT_EQ(WEXITSTATUS(pclose(pipe)), exitCode) << said;
  return said;
}

}  // namespace

TEST(CheckScenes, NamesEveryMistakeWithItsPlace) {
  EXPECT_EQ(Check("flawless", 0), "no mistakes; scenes: 1\n");
  EXPECT_EQ("\n" + Check("faulty", 1), R"(
scenes/faulty.json: room/list: engine::ScrollView.contents: there is no such field; did you mean content?
scenes/faulty.json: room/close: engine::Button.click: 'ZoomShotManager.CloseCurrentZoomShots()': there is no operation CloseCurrentZoomShots; did you mean CloseCurrentZoomShot?
scenes/faulty.json: room/close: engine::Button.click: 'handle: Activate(true)': there are several objects handle: write more of the path
scenes/faulty.json: managers: QM_Common::ZoomShotManager.ZoomShots[1].ZoomShotObject: is empty (engine::Object)
scenes/faulty.json: room/lost: engine::Picture.picture: there is no file art/no-such-picture.png
scenes/faulty.json: room/title: engine::Text.text: there is no text QM_No_Such_Text
scenes/faulty.json: room/close: engine::Button.click: known: Text.Write('sounds/no-such-sound.wav'): there is no file sounds/no-such-sound.wav
scenes/faulty.json: room/list: engine::ScrollView.content: is empty (engine::Object)
scenes/faulty.json: room/list: engine::Animator.clips: open: there is no child door
scenes/faulty.json: room/list: engine::Animator.clips: there is no clip close
)");
  EXPECT_EQ(Check("missing", 1), "scenes/missing.json is missing\n");
}
