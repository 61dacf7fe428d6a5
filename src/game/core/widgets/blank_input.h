/*
 * Treats an input as blank when its value is empty or equals its placeholder.
 */
#pragma once
#include "engine/widget.h"

namespace ZQ {

inline bool IsBlank(const engine::InputField& input) {
    return input.value().empty() || input.value() == input.placeholder;
}

}  // namespace ZQ
