#pragma once
#include <string_view>

#include "base/zq_logger.h"

namespace ZQ {

// For names and codes, which hold no white space.
struct NonPrintableCharChecker {
    static bool CheckIfHasNonPrintableChar(std::string_view text) {
        if (text.find_first_of("\f\n\r\t\v ") == text.npos) return false;
        ZQLogger::LogError(LogModule::Debug, "contain printableChar");
        return true;
    }
};

}  // namespace ZQ
