#pragma once

namespace ZQ {

// Where a player sits. Battles seat two: each on the side whose TeamNum has the seat's number.
enum class PlayerSeat { None, Left_1, Right_1, Left_2, Right_2, Left_3, Right_3 };

}  // namespace ZQ
