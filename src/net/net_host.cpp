/*
 * Keeps instance on the newest host and clears it only when that one goes.
 */
#include "net/net_host.h"

namespace ZQ {

NetHost::NetHost() { instance = this; }

NetHost::~NetHost() {
    if (instance == this) instance = nullptr;
}

}  // namespace ZQ
