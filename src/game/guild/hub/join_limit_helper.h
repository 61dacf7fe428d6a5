#pragma once
#include <vector>

namespace ZQ {

enum class ConsortiaJoinLimitType;

// The terms among which a guild's leaders choose. What is not on offer has the index 0.
struct JoinLimitHelper {
    static const std::vector<ConsortiaJoinLimitType>& requestLimitList();
    static int GetIndexByConsortiaJoinLimitType(ConsortiaJoinLimitType type);
    static std::vector<int> requestIntergrationList();  // a copy: an update replaces the table
    static int GetIntergrationIndexByIntergal(int intergral);
};

}  // namespace ZQ
