#pragma once

namespace ZQ::Server {

// Text ids of refusals that several families use.
inline constexpr const char* notPossible = "IDS_Server_NotPossible";  // what the player's client would not offer
inline constexpr const char* tooLittleGold = "IDS_Common_UserGoldNotEnough";
inline constexpr const char* tooFewDiamonds = "IDS_Common_UserJewelNotEnough";
inline constexpr const char* alreadyBought = "IDS_AllReadyBought";
inline constexpr const char* offerEnded = "IDS_Offer_Ended";
inline constexpr const char* badName = "IDS_User_RegError";
inline constexpr const char* notRemembered = "IDS_Server_Write_Failed";
inline constexpr const char* notReadable = "IDS_Server_Read_Failed";

}  // namespace ZQ::Server
