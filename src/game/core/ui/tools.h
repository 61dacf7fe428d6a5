/*
 * Small static helpers for nodes and text, without state of their own.
 */
#pragma once
#include <optional>
#include <string>

#include "engine/node.h"

namespace ZQ {

struct Tools {
    static void SetParentAndReposition(engine::Node* t, engine::Node* parentTransform);
    // A missing string and an empty one look alike afterwards.
    static std::string Null2Empty(const std::optional<std::string>& str) { return str.value_or(""); }
    static void CopyTextToClipboard(const std::string& text);  // and tells the player
};

}  // namespace ZQ
