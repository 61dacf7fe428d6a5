#pragma once

namespace ZQ::Server {

int FirstGuideStep();  // of new players, by the setting "guideDone"

}  // namespace ZQ::Server
