#pragma once
#include <optional>

#include "engine/widget.h"
#include "game/account/platforms/sign_in_data.h"

namespace ZQ {

// Offers to go on with the account that Game Center knows.
class AccoutReplace : public engine::Component {
public:
    void SetData(const GameCenterNewUserData& data);

protected:
    void Created() override;

private:
    void OnConfirm();
    void OnCancel();

    engine::Ref<engine::Label> nickName, grade, content;  // the first two may be absent, and are not filled
    engine::Ref<engine::Button> confirm, cancel;
    std::optional<GameCenterNewUserData> _data;

    BOOST_DESCRIBE_CLASS(AccoutReplace, (), (), (), (nickName, grade, content, confirm, cancel))
};

}  // namespace ZQ
