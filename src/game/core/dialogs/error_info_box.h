#pragma once
#include <functional>
#include <memory>
#include <string>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class ErrorInfoBoxController;

// Tells that a request over HTTP has failed.
class ErrorInfoBoxUI : public UIBaseWindow {
public:
    static constexpr const char* ERRORINFOBOXUI = "ErrorInfoBox";

    void Init(ErrorInfoBoxController* controller, const std::string& error);  // a text id; empty: the layout's text

protected:
    void Created() override;

private:
    void OnRetry();
    void OnCancle();

    engine::Ref<engine::Button> retryBTN, cancleBTN;
    engine::Ref<engine::Label> contentMsg, title;
    ErrorInfoBoxController* _controller = nullptr;

    BOOST_DESCRIBE_CLASS(ErrorInfoBoxUI, (UIBaseWindow), (), (), (retryBTN, cancleBTN, contentMsg, title))
};

// The request that failed.
struct ErrorInfoBoxModel {
    std::string interfaceName, json;
    std::function<void(const std::string& reply)> callback;

    void Clear() { *this = {}; }
};

class ErrorInfoBoxController {
public:
    static std::unique_ptr<ErrorInfoBoxController> instance;  // as long as the program

    void HoldHttpSendParameter(const std::string& interfaceName, const std::string& json,
                               std::function<void(const std::string& reply)> callback);
    void OpenErrorInfoBoxUI(const std::string& errorMsg);  // an open one keeps its text
    // Both drop the request and the box: nothing is sent again.
    void RetryHttpSendParameter() { CancleRetryHttpSendParameter(); }
    void CancleRetryHttpSendParameter();

private:
    engine::Ref<ErrorInfoBoxUI> _errorInfoBox;
    ErrorInfoBoxModel _errorInfoModel;
};

}  // namespace ZQ
