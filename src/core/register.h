#pragma once

namespace ZQ {

void RegisterGame();  // all component classes of the game; before the first layout is read

}  // namespace ZQ
