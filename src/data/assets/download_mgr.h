#pragma once
#include "engine/component.h"

namespace ZQ {

// Fetches the files of an update.
class DownloadMgr : public engine::Component {
public:
    static inline DownloadMgr* instance = nullptr;

    BOOST_DESCRIBE_CLASS(DownloadMgr, (), (), (), ())
};

}  // namespace ZQ
