#pragma once
#include <string>

#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

// A phrase or a face: one to choose from, or one that was said.
class BattleTalkCell : public engine::Component {
public:
    void InitWithID(const std::string& tauntID);
    void RecvTalkID(const std::string& tauntID);  // with its sound

protected:
    void Created() override { InitWithID(id); }

private:
    void OnClick();

    std::string id;  // of SDTaunt; a bubble has none
    engine::Ref<engine::Label> strLabel;
    engine::Ref<engine::Sprite> icon;
    engine::Ref<engine::Node> talkLable, talkExpression;

    BOOST_DESCRIBE_CLASS(BattleTalkCell, (), (), (), (id, strLabel, icon, talkLable, talkExpression, OnClick))
};

}  // namespace ZQ
