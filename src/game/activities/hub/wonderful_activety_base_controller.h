#pragma once
#include <memory>
#include <string>

#include "engine/object.h"

namespace engine {
class Node;
}

namespace ZQ {

enum class WonderfulActivityType;
struct NetworkMsgResponse;

// One activity that the hub shows on a tab. It lives until the server runs it no longer.
class WonderfulActivetyBaseController : public std::enable_shared_from_this<WonderfulActivetyBaseController> {
public:
    explicit WonderfulActivetyBaseController(WonderfulActivityType type) : _activityType(type) {}
    virtual ~WonderfulActivetyBaseController() = default;

    virtual engine::Node* ShowUI() = 0;  // its panel, made on first use and drawn anew; or none
    virtual std::string GetActiviyName() const = 0;
    virtual void GetDataFromServer() = 0;
    virtual void GetDataCallback(const NetworkMsgResponse& response);  // tells the hub of a success
    virtual bool CheckRedDot() = 0;                                    // something can be claimed

    WonderfulActivityType activityType() const { return _activityType; }
    bool getDataSucceed() const { return _getDataSucceed; }
    const std::string& startTimeStamp() const { return _startTimeStamp; }  // ms since 1970 as decimal text
    const std::string& endTimeStamp() const { return _endTimeStamp; }

protected:
    const WonderfulActivityType _activityType;
    engine::Ref<engine::Node> _ui;
    std::string _startTimeStamp, _endTimeStamp;

private:
    bool _getDataSucceed = false;
};

}  // namespace ZQ
