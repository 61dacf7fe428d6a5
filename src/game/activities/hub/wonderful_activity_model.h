#pragma once
#include "base/listener.h"

namespace ZQ {

class WonderfulActivityController;
namespace Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler {
struct GetDynamicActivityTypes;
}

// Asks the server which kinds of activity it runs.
class WonderfulActivityModel : public Listener {
public:
    explicit WonderfulActivityModel(WonderfulActivityController& controller) : _controller(controller) {}

    void GetDynamicActivityTypes();
    bool curHaveAvtvity() const { return _curHaveActivity; }

private:
    using Types = Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler::GetDynamicActivityTypes;

    void OnGetWondoerfulAcitivityCallBack(const Types& data);

    WonderfulActivityController& _controller;
    int _requests = 0;  // only the last one's reply counts
    bool _curHaveActivity = false;
};

}  // namespace ZQ
