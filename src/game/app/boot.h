#pragma once
#include <memory>

#include "engine/component.h"

namespace ZQ {

class MaintMobileResMgr;
class PomeloMsgRecver;
class VersionMgr;

// Before anything else: versions and static tables. From then on it lets the connections' events in, once a frame.
class Boot : public engine::Component {
public:
    Boot();
    ~Boot() override;

protected:
    void Created() override;
    void Frame() override;

private:
    std::unique_ptr<VersionMgr> _versionMgr;
    std::unique_ptr<MaintMobileResMgr> _maintMobileResMgr;
    std::unique_ptr<PomeloMsgRecver> _msgRecver;  // outlives the connections' threads, which GlobalMgr ends

    BOOST_DESCRIBE_CLASS(Boot, (), (), (), ())
};

}  // namespace ZQ
