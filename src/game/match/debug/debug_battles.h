#pragma once

namespace ZQ {

// The developers' buttons that lead from the main screen into battles without a server.
void RegisterDebugBattles();

}  // namespace ZQ
