#include "levels/LevelScript.h"

#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Object.h"
#include "engine/Report.h"

namespace {

// Arms a step in every level that is opened again, whatever was done in it.
class HastyScript : public QM_Common::LevelScript {
  void Replay() override { CanPlay(0, 0); }
};

struct Problems : engine::Report {
  void Add(const std::string& problem) override { told += problem + '\n'; }
  std::string told;
};

}  // namespace

COMPONENT(HastyScript)

TEST(LevelScript, ThatReplaysWithoutAMarkerIsAMistakeWithAName) {
  Object& object = Object::Make("script");
  object.Activate(false);
  Problems problems;
  problems.file = "scenes/hasty.json";
  object.Add<HastyScript>().Check(problems);
  EXPECT_TRUE(problems.told.starts_with("scenes/hasty.json: its Replay() acts before it has asked for a marker"))
      << problems.told;
  object.Destroy();
}
