#pragma once
#include "data/static_data_base.h"

namespace ZQ {

// A scripted opponent. Its id is also the opponent's player number.
struct SDAIGuider : StaticData<SDAIGuider> {
    std::string UserID, AIName;
    List<int> Operation1;  // SDAISingleOperation: the opponent's commands
    List<std::string> Cards1;
    int OriginGold = 0, OriginJewel = 0;
    List<int> Operation2;  // and those in the own player's name
};
BOOST_DESCRIBE_STRUCT(SDAIGuider, (StaticDataBase),
                      (UserID, AIName, Operation1, Cards1, OriginGold, OriginJewel, Operation2))

struct SDAISingleOperation : StaticData<SDAISingleOperation> {
    int type = 0;  // PlayerCommandType
    int executeFrame = 0;
    List<int> paramsList;
};
BOOST_DESCRIBE_STRUCT(SDAISingleOperation, (StaticDataBase), (type, executeFrame, paramsList))

// A step of a battle's tutorial.
struct SDBattleGuide : StaticData<SDBattleGuide> {
    int Frame = 0;     // -2: when the steps are loaded; -1: when the battle ends
    std::string Type;  // GuideType
    List<std::string> Params;
};
BOOST_DESCRIBE_STRUCT(SDBattleGuide, (StaticDataBase), (Frame, Type, Params))

struct SDBattleGuideIndex : StaticData<SDBattleGuideIndex> {
    List<std::string> paramsList, TrainingTips;
};
BOOST_DESCRIBE_STRUCT(SDBattleGuideIndex, (StaticDataBase), (paramsList, TrainingTips))

// A step of the menu guide; its id is a number.
struct SDGuide : StaticData<SDGuide> {
    std::string GuideType;  // GuideEnum
    std::string GuideName;  // GuideName
    List<std::string> paramsList;
};
BOOST_DESCRIBE_STRUCT(SDGuide, (StaticDataBase), (GuideType, GuideName, paramsList))

struct SDGuideClickBtn : StaticData<SDGuideClickBtn> {
    std::string PanelName, BtnName, Tips;
    List<int> TipsOffset;      // x, y, z from the finger
    List<std::string> Guider;  // none, or: object, portrait, name, "line|voice", ms
    int IsForece = 0;
    int FingerDelay = 0;  // ms
};
BOOST_DESCRIBE_STRUCT(SDGuideClickBtn, (StaticDataBase),
                      (PanelName, BtnName, Tips, TipsOffset, Guider, IsForece, FingerDelay))

// The player's cards that answer an enemy's. Its id is that enemy's three-digit card number.
struct SDGuideRestrain : StaticData<SDGuideRestrain> {
    List<std::string> OwnCardsId;
    List<std::string> Content;  // what is said over each: "text|voice"
};
BOOST_DESCRIBE_STRUCT(SDGuideRestrain, (StaticDataBase), (OwnCardsId, Content))

// The buttons that a grade opens, and what is shown on them until then. Its id is the grade.
struct SDGuideUnlock : StaticData<SDGuideUnlock> {
    List<std::string> UnlockBytton, Description;
};
BOOST_DESCRIBE_STRUCT(SDGuideUnlock, (StaticDataBase), (UnlockBytton, Description))

}  // namespace ZQ
