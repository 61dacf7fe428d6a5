#pragma once

namespace ZQ {

// Says who handles what the fight server pushes.
void RegisterFightPushes();

}  // namespace ZQ
