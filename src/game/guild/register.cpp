#include "game/core/ui/controllers.h"
#include "game/guild/consortia_controller.h"

namespace ZQ {

void RegisterGuild() { RegisterController<ConsortiaController>(); }

}  // namespace ZQ
