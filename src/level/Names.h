/*
 * Declares level classes without defining them, so headers can hold a Ref or pointer to a manager
 * without including its header, which would close a circle of includes. A file that calls a
 * member, derives from a class or converts to its base still needs the full header.
 */
#pragma once
// The classes of a level by name: its managers refer to each other in circles.
#include "engine/Names.h"

namespace ZARN_QOX {
class BaseDataManager;
class BaseGameManager;
// Declared with struct, unlike its neighbours; keep the keyword the same as in the definition, as
// some compilers warn when they differ.
struct CurrentActiveChallenge;
class GetTopInLeaderBoard;
class LocalizeText;
class TextManager;
}  // namespace ZARN_QOX

namespace QM_Common {
class AlphaTextManager;
class AnimationController;
class AnimationManager;
class AudioManager;
class BaseCutsceneManager;
class BaseDialogueManager;
class BaseHiddenGameHintManager;
class BaseHiddenObjectManager;
class BaseHintManager;
class BaseLevelManager;
class BaseNumberSolving;
class EventOnSettingsPage;
class EventOnStorePage;
class HiddenGameManager;
class HiddenObjectBagManager;
class HiddenObjectItem;
class HiddenObjectItemDrag;
class InnerPanelManager;
class InventoryItem;
class InventoryManager;
class InventoryObjectManager;
class InventorySlot;
class MainContainerLevelManager;
class MiniGameManager;
class PointSlot;
class ProgressManager;
class PuzzleManager;
class QMDataManager;
class QMGameManager;
class QMHGScrollRect;
class QMPopUpPage;
class QMScrollRect;
class QMSettingsPage;
class QMStorePage;
class SolvingHintPanelManager;
class SolvingManager;
class SpotDifferenceManager;
class SpotDifferenceTimer;
class TaskManager;
class TimerManager;
class ZoomShotManager;
}  // namespace QM_Common
