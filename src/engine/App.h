#pragma once
#include <functional>
#include <map>
#include <string>

// The program around the frame loop: its arguments, window, input and end.
namespace engine::App {

struct Options {
  std::string dataFolder;                     // --data=FOLDER; the user's own folder otherwise
  std::string link;                           // --link=ADDRESS: the program was opened by it
  std::string scene;                          // to start with; the first built-in one otherwise
  std::map<std::string, std::string> others;  // --NAME=VALUE: for whoever starts the engine
};
std::string OwnFolder();  // where programs keep what belongs to this user; empty when there is no such place
Options Read(int argc, char** argv);  // throws std::runtime_error that says what is wrong

// Opens the first scene and runs until the player leaves. A scene that is opened by name first gets the kept objects
// that the game's first scene makes otherwise, unless its file says "alone": true.
int Run(const Options& options);
inline int Run(int argc, char** argv) { return Run(Read(argc, argv)); }

// Lets a test play the game in place of window and clock: the step is called again and again until it answers false.
void Steer(std::function<bool()> step);

// Sets the function that prepares a scene which is opened by name: it is called when the kept objects exist and the
// scene does not yet, and loads the scene's texts.
using BeforeScene = void (*)(const std::string& scene);
void SetBeforeScene(BeforeScene prepare);

}  // namespace engine::App
