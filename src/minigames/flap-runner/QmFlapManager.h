#pragma once
#include "engine/Animator.h"
#include "engine/Body.h"
#include "engine/Sprite.h"
#include "engine/Text.h"
#include "level/AudioManager.h"
#include "minigames/flap-runner/QmFlapIdentity.h"
#include "minigames/hub/EarnedCoinsPuzzleManager.h"

namespace QM_Common::Earn_Coins_P6 {

// A bird flies over the town, past chimneys and lanterns, and each star that it catches is the player's at once. After
// so many of them the sky clears, day turns into night or night into day, and all goes faster.
class QmFlapManager : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;
  static constexpr engine::Keep kept = engine::Keep::Scene;
  static inline Ref<QmFlapManager> Instance;
  static constexpr int lastStage = 12;

  // The bird
  Ref<engine::Body> playerRb;
  Ref<engine::Animator> wings;  // clips "wait", "flap" and "lost"
  Ref<Object> Bird, startPos;
  float jumpForce = 6;    // units a second
  bool jump = false;      // with the next step of physics
  bool canClick = false;  // only during a run
  Ref<Object> tapButton;  // starts one

  // What comes from the right. The children of a pool are used in turn.
  Ref<Object> obstaclePool, coinPool, coinPartPool;
  int obstaclePoolCount = 0, coinPoolCount = 0, coinPartPoolCount = 0;
  int obstacleCurrentCount = 0, coinCurrentCount = 0, coinPartCurrentCount = 0;
  float obstacleX = 0, coinX = 0;  // where the beginning of a stretch appears
  float coinY = 0;                 // so far up or down they may lie
  int obstacleSpawnRate = 1;       // stretches with stars between two with chimneys
  bool stopPooling = false;        // the next stage begins when the sky is clear
  static constexpr float spawnsEvery = 8;

  int coinCount = 0;  // in this run
  Ref<engine::Text> coinText;

  int currentStage = 0, coinsPerStage = 20;
  List<float> speedStages;
  float mainParaSpeed = 0.2f;  // of everything
  float parallaxSpeed = 0;     // of what lies behind

  // Two layers of the town, of three pictures each, which go round. The second lies farther away.
  List<Ref<Object>> paraBgs, paraBgs2;
  List<float> paraSpeeds, paraSpeeds2;
  List<engine::Vector3> startPositions, startPositions2;
  float length = 0, length2 = 0;
  List<Ref<Object>> rooFloor;

  bool night = true;
  List<Ref<engine::Sprite>> bgMeshs;
  List<std::string> dayMats, nightMats;  // the picture of each of them
  Ref<Object> Moon;
  Ref<engine::Sprite> transitionToDay, transitionToNight;
  float transitionDuration = 1;

  Ref<QM_Common::AudioManager> audioManager;  // 0 a flap, 1 a star, 2 the end
  Ref<QM_Common::AudioManager> musicAudio;    // 0 by night, 1 by day
  Ref<EarnedCoinsPuzzleManager> earnCoinManager;

  void StartBird();
  void resetGame();
  void IncreaseCoinCount(Object& coin);
  void GameOver();
  void CheckPool();  // has the sky cleared for the next stage?

  void OnFirstFrame() override;
  void OnFrame() override;
  void OnPhysicsStep() override;
  void OnLateFrame() override;

  FIELDS(playerRb, wings, Bird, startPos, jumpForce, jump, canClick, tapButton, obstaclePool, coinPool, coinPartPool,
         obstaclePoolCount, coinPoolCount, coinPartPoolCount, obstacleCurrentCount, coinCurrentCount,
         coinPartCurrentCount, obstacleX, coinX, coinY, obstacleSpawnRate, stopPooling, coinCount, coinText,
         currentStage, coinsPerStage, speedStages, mainParaSpeed, parallaxSpeed, paraBgs, paraBgs2, paraSpeeds,
         paraSpeeds2, startPositions, startPositions2, length, length2, rooFloor, night, bgMeshs, dayMats, nightMats,
         Moon, transitionToDay, transitionToNight, transitionDuration, audioManager, musicAudio, earnCoinManager)
  OPERATIONS(StartBird, resetGame)

 private:
  engine::Routine RbFreezeX();
  engine::Routine InitialSpawnInterval();
  void SpawnObstacle();
  void SpawnCoin();
  void Spawn(Object& pool, int count, int& current, float x, QmFlapEnum kind);
  void ShowCoinEffect(Object& coin);
  engine::Routine CoinPartHide(Ref<Object> coinPartHide);
  engine::Routine TransitionToNight() { return Transition(transitionToNight); }
  engine::Routine TransitionToDay() { return Transition(transitionToDay); }
  engine::Routine Transition(Ref<engine::Sprite> overlay);
  void EndTransition();
  void StopAll();
  void ShowLost();
  void Scroll(const List<Ref<Object>>& tiles, const List<float>& speeds, const List<engine::Vector3>& starts,
              float width) const;

  int presses = 0;                   // of the pointer, until the last frame
  Ref<engine::Sprite> shownOverlay;  // while day and night change
  engine::Vector3 overlayPlace;
};

}  // namespace QM_Common::Earn_Coins_P6
