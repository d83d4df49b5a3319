/*
 * Puts a finished level, or a challenge about to start, into the shared state of the game and then
 * loads the scene that reads it. The description given by a test is kept in wanted until End runs.
 */
#include "tests/completion/LevelEndings.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"
#include "tests/PlayedGame.h"

COMPONENT(LevelEndings)

static engine::Json wanted;
static const Surrounding level("level", [](const engine::Json& how) { wanted = how; });

void LevelEndings::End() {
  using ZARN_QOX::DataManager;
  ZARN_QOX::GameData& player = DataManager::Instance->gameData;
  const int number = wanted["number"].Whole(901), seconds = wanted["seconds"].Whole();
  player.CurrentLevel = number;
  player.CurrentLevelCategory =
      static_cast<ZARN_QOX::EnumLevelCategory>(UTF::UtilityClass::GetCategoryFromLevelNumber(number));
  player.congratulationPageId = 0;
  player.lastLevelCompletedTime = seconds;
  while (player.bestTimeCompletions.Count() < number) player.bestTimeCompletions.Add(ZARN_QOX::BestTimeCompletion());
  // The loop has filled the list up to this entry: level 901 needs 901 entries for index 900.
  player.bestTimeCompletions[number - 1].bestTimeCompletion = seconds;
  player.currentLanguage = wanted["language"].Whole(1);
  DataManager::Instance->LoadLocalizationFromResources(engine::ToText(player.currentLanguage));
  UTF::UtilityData::LEVEL_SKIPED = wanted["skipped"].Flag();
  using Challenge = ZARN_QOX::CurrentActiveChallenge;
  Challenge::IsInChallenge = wanted["challenge"].Flag();
  Challenge::CurrentChallenge = Shared<ZARN_QOX::ChallengeFriends>::New();
  Challenge::CurrentChallenge->LevelNo = number;
  Challenge::CurrentChallenge->TargetTimer = static_cast<float>(wanted["target"].Number());
  // A challenge is played for a friend and must not move the player's own path on.
  if (!Challenge::IsInChallenge) DataManager::Instance->UpdateLevelStateOnComplete();
  // Comes last, so that the new scene finds all of the above in place.
  engine::Scenes::Load(wanted["scene"].Text("CongratulationPage"));
}
