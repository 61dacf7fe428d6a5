#pragma once
#include <boost/describe/enum.hpp>

namespace ZQ {

// What a step of the menu guide is for, and of which kind it is: the columns of SDGuide.
BOOST_DEFINE_ENUM_CLASS(GuideName, firstbattle, secondbattle, thirdbattle, forthbattle, fifthbattle, finalbattle,
                        rename, openbox, upgradecard, rankmode, tavernnormal, tavernsenior, getnestedbox, herotest,
                        gointobattle, unlockrushhold, mercenary, Default)
BOOST_DEFINE_ENUM_CLASS(GuideEnum, BattleGuide, ClickButton, NormalGuide)

}  // namespace ZQ
