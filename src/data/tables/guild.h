/*
 * Describes the rows for guild settings, rank ranges and world map castles. The structs only hold
 * data: lookup by id comes from StaticData, and the Boost.Describe list under each one has to name
 * every column that reflection should see.
 */
#pragma once
#include "data/static_data_base.h"

namespace ZQ {

// One row, "1".
struct SDUnion : StaticData<SDUnion> {
    int CreateCostGold = 0;
    List<int> RequestIntegral;  // scores that a guild can ask of new members
};
BOOST_DESCRIBE_STRUCT(SDUnion, (StaticDataBase), (CreateCostGold, RequestIntegral))

struct SDUnionIntegral : StaticData<SDUnionIntegral> {
    int StartRank = 0, EndRank = 0;
    // A list, so one range of ranks can carry several values.
    List<int> IntegralRate;
};
BOOST_DESCRIBE_STRUCT(SDUnionIntegral, (StaticDataBase), (StartRank, EndRank, IntegralRate))

struct SDWorldMapCastle : StaticData<SDWorldMapCastle> {
    int Level = 0;
    std::string Name;
    int StrongholdCount = 0, GoldOutput = 0, Integral = 0, FullIncreaseGoldRate = 0, FullIncreaseIntegralRate = 0;
    List<int> Npc;
};
BOOST_DESCRIBE_STRUCT(SDWorldMapCastle, (StaticDataBase),
                      (Level, Name, StrongholdCount, GoldOutput, Integral, FullIncreaseGoldRate,
                       FullIncreaseIntegralRate, Npc))

}  // namespace ZQ
