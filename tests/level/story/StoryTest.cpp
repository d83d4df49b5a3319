/*
 * Plays the "story" scene: dialogues, spoken lines, talks with people, captions and the tasks on
 * the phone. The tests read the visible line and buttons, and compare two records, the diary's
 * text for what the story was told and its markers for what is kept. Timed parts are checked
 * shortly before and after their moment, so the waits belong together and can't be changed one by
 * one. Several tests click again, or something else, while a part is still running.
 */
#include "engine/Class.h"
#include "engine/Object.h"
#include "level/story/BaseCutsceneManager.h"
#include "tests/Player.h"

// What is told in a level, and what that leaves in its record.

namespace {

// What a level's script does: it chooses the line with which a conversation goes on.
class Chooser : public engine::Component {
 public:
  void Choose() {
    auto* story = Owner().Get<QM_Common::BaseCutsceneManager>();
    story->CurrentCount = 6;
    story->PlayDialog(0);
  }
  OPERATIONS(Choose)
};

std::string Line(Player& game) { return game.Read("strip/panel/line: Text.text"); }

// Which buttons the dialogue strip shows.
std::string Buttons(Player& game) {
  // The order is fixed, whatever the layout of the strip, and each name has a space behind it: a
  // first line with more to come gives "next skip ".
  std::string shown;
  for (const char* button : {"previous", "next", "close", "skip"})
    if (game.IsActive(std::string("strip/panel/") + button)) shown += std::string(button) + " ";
  return shown;
}

}  // namespace

COMPONENT(Chooser)

TEST(Story, CutscenesWaitForTheirDialogue) {
  Player game("story");
  game.Click("play");
  // Six seconds pass and the diary stays empty, because the cutscene waits for the player to close
  // the line. Its remaining time runs after that: "read; " comes first and "intro; " later.
  game.Wait(6);
  EXPECT_EQ(Line(game), "Line 0");
  EXPECT_EQ(Buttons(game), "close ");
  EXPECT_EQ(game.Read("Diary.text"), "");
  game.Click("close");
  game.Wait(1.5f);
  EXPECT_EQ(game.Read("Diary.text"), "read; ");
  game.Wait(0.7f);
  EXPECT_EQ(game.Read("Diary.text"), "read; intro; ");
  EXPECT_EQ(game.Read("Diary.markers"), "introRead; ");
}

TEST(Story, DialoguesAreReadForthAndBack) {
  Player game("story");
  game.Click("ask");
  EXPECT_EQ(Line(game), "Line 1");
  EXPECT_EQ(Buttons(game), "next skip ");
  EXPECT_TRUE(game.IsActive("other"));
  game.Click("next");
  game.Click("next");
  EXPECT_EQ(Buttons(game), "previous next skip ");
  game.Click("next");
  EXPECT_EQ(Line(game), "Line 4");
  EXPECT_EQ(Buttons(game), "previous close ");
  EXPECT_FALSE(game.IsActive("other"));
  game.Click("previous");
  EXPECT_EQ(Line(game), "Line 3");
  EXPECT_EQ(Buttons(game), "previous next skip ");
}

TEST(Story, ConversationsGoOnBehindWhatWasLeft) {
  Player game("story");
  // The empty word means that nothing is clicked, so in the second round goOn itself has to end
  // the open conversation. Asking twice still gives one "answered; ", while the telling is noted
  // both times.
  for (const char* end : {"skip", ""}) {  // the next one also ends an open one
    game.Click("ask");
    if (*end) game.Click(end);
    game.Click("goOn");
    EXPECT_EQ(Line(game), "Line 5") << end;
    EXPECT_EQ(Buttons(game), "next ");
    game.Click("next");
    game.Click("close");
  }
  EXPECT_EQ(game.Read("Diary.text"), "answered; told; told; ");
  EXPECT_EQ(game.Read("Diary.markers"), "asked; answered; told; ");
}

TEST(Story, ALineThatTheStoryHasChosenIsSaidAlsoWhileAnotherIs) {
  Player game("story");
  for (const char* other : {"", "ask"}) {
    if (*other) game.Click(other);
    game.Click("choose");
    EXPECT_EQ(Line(game), "Line 6") << other;
    game.Click("close");
  }
}

TEST(Story, WhoeverAsksAgainHearsTheSame) {
  Player game("story");
  game.Click("ask");
  game.Click("skip");
  for (int time = 0; time < 2; ++time) {
    game.Click("goOn");
    EXPECT_EQ(Line(game), "Line 5");
    game.Click("next");
  }
}

TEST(Story, ASkipButtonThatTheStoryHasShownStaysUntilTheLastLine) {
  Player game("story");
  game.Click("hurry");
  game.Click("next");
  EXPECT_EQ(Buttons(game), "previous next skip ");
  game.Click("next");
  EXPECT_EQ(Buttons(game), "previous close ");
}

TEST(Story, SpokenLinesStayForTheirVoice) {
  Player game("story");
  game.Click("ask");
  game.Click("tell");
  game.Wait(0.9f);
  EXPECT_EQ(Line(game), "Line 5");
  EXPECT_EQ(Buttons(game), "");
  game.Wait(0.3f);
  EXPECT_EQ(Line(game), "Line 6");
  EXPECT_EQ(Buttons(game), "close ");
  game.Wait(1.8f);
  EXPECT_FALSE(game.IsActive("strip/panel"));
  EXPECT_EQ(game.Read("Diary.text"), "told; ");
  game.Click("tell");
  game.Wait(1.2f);
  // Closing early has to stop the sound and its timer as well. The long wait would reveal a second
  // "told; " from a timer that was still running.
  game.Click("close");
  EXPECT_EQ(game.Read("story: SoundSource.clip"), "");
  game.Wait(4);
  EXPECT_EQ(game.Read("Diary.text"), "told; told; ");
}

TEST(Story, PeopleTalkAndCallBack) {
  Player game("story");
  game.Click("greet");
  EXPECT_TRUE(game.IsActive("face"));
  // Greeting again during the talk must not start it anew: the next click on more reaches "Bye",
  // and "met; " is noted once.
  game.Click("greetAgain");
  game.Click("more");
  EXPECT_EQ(game.Read("what: Text.text"), "Bye");
  EXPECT_FALSE(game.IsActive("face"));
  EXPECT_FALSE(game.IsActive("more"));
  EXPECT_EQ(game.Read("Diary.markers"), "met; ");
  game.Click("bye");
  EXPECT_EQ(game.Read("what: Text.text"), "One more thing");
  game.Click("bye");
  EXPECT_FALSE(game.IsActive("fence/panel"));
  EXPECT_EQ(game.Read("Diary.markers"), "met; parted; called back; ");
  game.Click("listen");
  game.Wait(1.3f);
  EXPECT_EQ(game.Read("news: Text.text"), "Dry weather");
  game.Wait(1.8f);
  EXPECT_FALSE(game.IsActive("shelf/panel"));
  EXPECT_EQ(game.Read("Diary.text"), "hello; heard; ");
}

TEST(Story, CaptionsStayWhileTheirThingIsHeld) {
  Player game("story");
  game.Press("poster");
  game.Wait(5);
  EXPECT_EQ(game.Read("words: Text.text"), "Missing: a cat");
  EXPECT_TRUE(game.IsActive("caption"));
  game.Release();
  game.Wait(2.5f);
  EXPECT_FALSE(game.IsActive("caption"));
  game.Press("poster");
  // A second finger tears the poster off while the first still holds it. Letting go of a thing
  // that is gone must still start the time after which the caption leaves.
  game.Press("tearOff", 1);
  game.Release(1);
  EXPECT_FALSE(game.IsActive("poster"));
  game.Release();
  game.Wait(2.5f);
  EXPECT_FALSE(game.IsActive("caption")) << "what was held is gone";
  game.Click("letterbox");
  EXPECT_TRUE(game.IsActive("caption"));
  EXPECT_EQ(game.Read("words: Text.text"), "No letters today");
}

TEST(Story, ACaptionThatAClickBringsStaysUntilTheStoryHidesIt) {
  Player game("story");
  game.Click("sign");
  // Twice the time after which a released poster's caption was gone, so this caption clearly has
  // no such limit.
  game.Wait(5);
  EXPECT_TRUE(game.IsActive("caption"));
}

TEST(Story, TasksAreTickedWhenThePhoneHasShownThem) {
  Player game("story");
  const auto ticked = [&] { return game.Read("TaskManager.IsTaskShown"); };
  game.Click("ok");
  game.Click("firstTask");
  game.Wait(0.3f);
  // Clicking again while the first task is being ticked must neither start the tick anew nor tick
  // the next task.
  game.Click("firstTask");
  game.Wait(1);
  EXPECT_TRUE(game.IsActive("tick"));
  game.Wait(1);
  EXPECT_EQ(game.Read("task: Text.text"), "Fetch water");
  game.Reopen();  // cut off
  EXPECT_FALSE(game.IsActive("voice/panel")) << "has been read";
  EXPECT_EQ(ticked(), "[false,false]");
  game.Click("firstTask");
  // The tick is kept only when the phone has finished, between 6.1 and 6.4 seconds after the
  // click. That is why the run cut off above left both tasks open and the task can be ticked
  // again.
  game.Wait(6.1f);
  EXPECT_EQ(ticked(), "[false,false]");
  game.Wait(0.3f);
  EXPECT_EQ(ticked(), "[true,false]");
  EXPECT_FALSE(game.IsActive("phone"));
  game.Click("lastTask");
  game.Wait(0.3f);
  game.Click("lastTask");
  game.Wait(5);
  EXPECT_EQ(game.Read("Diary.text"), "all done; ");
  game.Reopen();
  EXPECT_EQ(ticked(), "[true,true]");
  game.Click("up");
  EXPECT_EQ(game.Read("task: Text.text"), "Fetch water");
  game.Click("phone/down");
  game.Wait(3);
  EXPECT_TRUE(game.IsActive("phone"));
  game.Wait(1.6f);
  EXPECT_FALSE(game.IsActive("phone"));
}

TEST(Story, APhoneThatIsUpStaysForWhatIsTicked) {
  Player game("story");
  game.Click("ok");
  game.Click("up");
  game.Wait(1);
  game.Click("firstTask");
  game.Wait(4);
  EXPECT_TRUE(game.IsActive("phone"));
  EXPECT_EQ(game.Read("task: Text.text"), "Fetch water");
}

TEST(Story, TheClockRestsWhileTheEndIsTold) {
  Player game("story");
  // Compares the clock's text across two seconds in which a line stays open. It then ends the
  // conversation, so the same check can be used a second time.
  const auto restsWhileSomebodySpeaks = [&] {
    game.Click("goOn");
    const std::string before = game.Read("clock: Text.text");
    game.Wait(2);
    const bool rests = game.Read("clock: Text.text") == before;
    game.Click("next");
    game.Click("close");
    return rests;
  };
  game.Click("ok");
  game.Click("firstTask");
  // Seven seconds are more than a tick takes, so the phone is done before the clock is compared.
  // After the first task the clock must run during talk, and after the last one it must rest.
  game.Wait(7);
  EXPECT_FALSE(restsWhileSomebodySpeaks()) << "the player may go on meanwhile";
  game.Click("lastTask");
  game.Wait(7);
  EXPECT_TRUE(restsWhileSomebodySpeaks());
}
