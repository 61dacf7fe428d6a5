#pragma once
#include "base/reflect.h"

namespace ZQ {

// Where a mission or an achievement can be worked on. Servers and tables name it.
enum class EnterBtnType {
    Ranking_Mode,
    CardButton,
    FriendButton,
    HeroTest_Mode,
    ShopButton,
    MoonCard,
    aristocratBtn,
    Adventure_Mode,
    Training,
    Default
};
BOOST_DESCRIBE_ENUM(EnterBtnType, Ranking_Mode, CardButton, FriendButton, HeroTest_Mode, ShopButton, MoonCard,
                    aristocratBtn, Adventure_Mode, Training, Default)

}  // namespace ZQ
