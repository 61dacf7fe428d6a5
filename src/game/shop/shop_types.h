#pragma once
#include <boost/describe/enum.hpp>

namespace ZQ {

// The shop's tabs. Jewel sells diamonds; Default is none.
enum class ShopItemTable { Card = 0, Props = 1, Box = 2, Gold = 3, Jewel = 4, SalePromotion = 5, Default = 6 };
BOOST_DESCRIBE_ENUM(ShopItemTable, Card, Props, Box, Gold, Jewel, SalePromotion, Default)

enum class BuyType { diamond = 0, gold = 1 };  // what the player is short of

// Why the grade pack was asked for: the grade rose, or a withdrawn period ended.
enum class GradePackShowType { RiseGrade, Retrieve, Default };

// These travel: their members stand with the messages.
enum class CostType;
enum class FirstRechargeState;
enum class PromotionalGiftState;
enum class PropsType;
enum class SalePromotionType;

}  // namespace ZQ
