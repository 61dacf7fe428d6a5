#pragma once

namespace ZQ {

// Developers' buttons that play the device: made-up answers of the services that a desktop does not have.
void RegisterSignInButtons();

}  // namespace ZQ
