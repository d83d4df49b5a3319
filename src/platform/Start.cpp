/*
 * Reads the command line, loads the settings, sets up the services and the shared file, and then
 * runs the game; an exception on the way is printed and becomes exit code 1.
 */
#include "platform/Start.h"

#include <cstdio>
#include <exception>

#include "engine/App.h"
#include "engine/Scenes.h"
#include "platform/Links.h"
#include "platform/Option.h"
#include "platform/Services.h"
#include "platform/Settings.h"
#include "platform/SharedFile.h"

namespace platform {

int Start(int argc, char** argv) {
  try {
    const engine::App::Options options = engine::App::Read(argc, argv);
    Option::Take(options.others);
    Settings::Load();
    Services::Serve();
    SharedFile::SetFolder(engine::App::OwnFolder());  // whatever --data says: two copies of the game meet there
    // Has to come after Settings::Load, which provides the list.
    engine::Scenes::SetBuiltIn(Settings::Texts("scenes"));
    if (!options.link.empty()) Links::OpenAtStart(options.link);
    return engine::App::Run(options);
  } catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
  }
}

}  // namespace platform
