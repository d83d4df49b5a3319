#pragma once
#include "engine/Collider.h"
#include "engine/Sparkle.h"
#include "level/AudioManager.h"
#include "minigames/hub/EarnedCoinsPuzzleManager.h"

namespace QM_Common::ExtraHex {

class Card;
class Point;

// The board of "Eight": three and more equal numbers side by side become the next one, where the last of them was laid,
// and pay a star. The highest ones only vanish. Who fills the board has lost.
class Manager : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;
  static constexpr int leastGroup = 3;
  // The places of the sounds in its list; between the first two lies one for the merge of each number.
  enum Clip { PlacedClip, LostClip = 9, LiftedClip };

  List<Ref<Object>> Types;       // the tiles of each number, from 1 on; the scene has one, which is copied
  List<Ref<Point>> allPoints;    // all below this object
  List<Ref<Card>> presentCards;  // on the board, the latest last
  List<Ref<Card>> matchedCards;  // the group of the latest
  Ref<Object> spwanPoint;        // where the next tile waits
  Ref<Card> SpwanedObject;       // the tile that was the last to come there
  bool canPlay = false;
  float duration = 0.3f;         // of a merge, in seconds
  float shakeMagnitude = 0.05f;  // how far tiles shake meanwhile, to each side
  engine::LayerMask pointMask;
  Ref<Object> aim;              // lies on the point on which the tile would fall
  Ref<engine::Sparkle> sparks;  // of a merge
  Ref<Object> star;             // above them: it begins to fly here, and hides no number
  Ref<EarnedCoinsPuzzleManager> earnedCoins;
  Ref<AudioManager> audioManager;

  void resetGame();
  void canplay(bool value) { canPlay = value; }

  Ref<Point> EmptyPointAt(engine::Vector2 place) const;
  void AimAt(const Ref<Point>& target) const;
  void Placed(Card& card);

  void OnCreated() override;

  FIELDS(Types, presentCards, spwanPoint, SpwanedObject, canPlay, duration, shakeMagnitude, pointMask, aim, sparks,
         star, earnedCoins, audioManager)
  OPTIONAL(SpwanedObject)
  OPERATIONS(resetGame, canplay)

 private:
  Ref<Card> FreeCard(int value) const;
  void spwanObjects();
  void searchMatches();
  bool checkEmptyPoints() const;
  engine::Routine Merge();
  engine::Routine Gather(engine::Vector3 at);
  void ChangeObjecttoNext(int value, Point& point);
  void loose();
};

}  // namespace QM_Common::ExtraHex
