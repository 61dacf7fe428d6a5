#pragma once
#include "data/static_data_base.h"

namespace ZQ {

// Server addresses: hosts, and their ports in the same places.
struct SDIPConfig : StaticData<SDIPConfig> {
    List<std::string> AndriodGateIP;
    List<int> AndriodGatePort;
    List<std::string> IOSVersionGateIP;
    List<int> IOSVersionGatePort;
    List<std::string> AndroidVersionGateIP;
    List<int> AndroidVersionGatePort;
};
BOOST_DESCRIBE_STRUCT(SDIPConfig, (StaticDataBase),
                      (AndriodGateIP, AndriodGatePort, IOSVersionGateIP, IOSVersionGatePort, AndroidVersionGateIP,
                       AndroidVersionGatePort))

}  // namespace ZQ
