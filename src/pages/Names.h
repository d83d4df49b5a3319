#pragma once
// The pages around the levels by name, for headers that only refer to them.
namespace QM_Common {
class AudioManager;
}

namespace ZARN_QOX {

class AddressableDownloadProgress;
class LoadingPage;
class LocalizedText;
class LocalizeText;
class TextImageChanger;

class ButtonSlideEffect;
class CollectEffect;
class LevelSelectionManager;
class MainMenuLevels;
class MainMenuPage;
class MainMenuUpdated;
class MinigameLeaderboardData;
class NewLevelSelect;
class NewLevelSelectionManager;
class PopUpPage;
class WeblinkSO;

// rewards/
class DailyGiftPage;
class FreeSpinWheel;
class PiggyBank;
class SecondaryStorePage;
class SpinWheel;
class StorePage;

// social/ and minigames/hub/
class ChallengeFriendsMainMenu;
class EarnedCoinsDownloadProgressUpdater;
class QMUserProfileManager;
class ShareAnRequestSum;
class getShareAnRequestCount;

}  // namespace ZARN_QOX
