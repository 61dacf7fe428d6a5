#pragma once
#include <string>
#include <vector>

#include "base/date_time.h"
#include "base/reflect.h"
#include "net/pomelo_statue_mgr.h"

namespace ZQ {

// The gates that a version server named, kept on the device for the next starts.
struct GateFile {
    std::string ip;
    int port = 0;
    DateTime time;  // when it was written
    std::string country;
    std::vector<ServerAddress> servers;
};
BOOST_DESCRIBE_STRUCT(GateFile, (), (ip, port, time, country, servers))

}  // namespace ZQ
