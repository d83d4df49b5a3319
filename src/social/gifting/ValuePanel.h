#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "social/gifting/SharingData.h"

namespace ZARN_QOX {

// How much the player gives to a friend, or asks for.
class ValuePanel : public engine::Component {
 public:
  static constexpr int MAX_SHARE = 20000;  // the most that one can ask for

  Ref<engine::DropDown> Dropdown;
  Ref<engine::TextField> valueField;
  Ref<engine::Button> RequestButton, ShareButton;
  Ref<engine::Text> SharingValue, SharingType, sendTousernameText;  // as typed; what is chosen; the friend
  Ref<ZARN_QOX::RequestItemList> requestItemList;
  Ref<engine::Button> GoldSelectButton, KeySelectButton, IncrementButton, DecrementButton;
  Ref<Object> GoldButtonGlow, keyButtonGlow;
  int incrementCountForGold = 10, incrementCountForKey = 2;
  Ref<PopUpDisplay> Popup;

  bool isProcessing = false;
  std::string selectedFriend;
  std::string RequestedItemObjet;  // the request that is being answered: its row goes when the list is filled anew

  void OpenForShareItems(std::string friendID, std::string userName);
  void OpenForRequestItems(std::string friendID, std::string userName);
  void OpenForAcceptRequest(int amount, std::string type, std::string requesterID, std::string userName,
                            Ref<RequestItem> row);
  void setsharingType(std::string type);
  void incrementValue();
  void decreamentvalue();
  void share();
  void request();
  void deActivateObject();
  void OnTyped(std::string text);
  void Say(const char* message);  // one of the pop-up's
  void OnDisabled() override;

  FIELDS(Dropdown, valueField, RequestButton, ShareButton, SharingValue, SharingType, sendTousernameText,
         requestItemList, GoldSelectButton, KeySelectButton, IncrementButton, DecrementButton, GoldButtonGlow,
         keyButtonGlow, incrementCountForGold, incrementCountForKey, Popup)
  REQUIRED()
  OPERATIONS(setsharingType, incrementValue, decreamentvalue, share, request, deActivateObject, OnTyped)

 private:
  void Open(std::string friendID, std::string userName, bool gives, int option);
  void Mark(const std::string& type);
  void OfferWhatCounts(const std::string& typed);
  void SetFree(bool is);  // whether the player chooses the amount
  void Step(int direction);
  SharingData Chosen(int amount) const;

  std::string lastTyped = "0";
};

}  // namespace ZARN_QOX
