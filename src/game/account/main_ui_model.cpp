/*
 * Looks up the SDUIConfig element "1" once, when the model is made.
 */
#include "game/account/main_ui_model.h"

#include "data/tables/general.h"

namespace ZQ {

MainUIModel::MainUIModel() : _sdUIConfig(SDUIConfig::GetElement("1")) {}

}  // namespace ZQ
