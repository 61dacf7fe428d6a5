#pragma once
#include "engine/node.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

struct FundTier;

// What the steps of both funds show: the condition, and the button that claims.
class FundCell : public ZQCell {
public:
    virtual void Renew() = 0;  // from the fund's list, while its step is still there

protected:
    void Created() override;
    virtual void OnGetAwardBtnClick() = 0;
    void Show(const FundTier& tier, const char* conditionText, int condition);
    std::function<void()> RenewLater();  // for a claim's reply

    engine::Ref<engine::Label> tips;
    engine::Ref<engine::Button> getBtn;
    engine::Ref<engine::Node> getAwardObj, alreadyGotten;

    BOOST_DESCRIBE_CLASS(FundCell, (ZQCell), (), (tips, getBtn, getAwardObj, alreadyGotten), ())
};

}  // namespace ZQ
