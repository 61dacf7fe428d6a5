#pragma once
#include <vector>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"
#include "game/rewards/awards/protocol_award_data.h"

namespace ZQ {

// The first two of the awards that a run earns which ends with so many wins. With fewer it stays as it is.
class FinalAwardUI : public UIBaseWindow {
public:
    void Init(int winCount, std::vector<ProtocolAwardData> list);
    int winCount() const { return _winCount; }

protected:
    virtual void Refresh();

private:
    static void ShowCommon(const ProtocolAwardData& award, engine::Sprite* sprite, engine::Label* label);

    engine::Ref<engine::Sprite> iconSprite1, iconSprite2;
    engine::Ref<engine::Label> numLabel1, numLabel2;
    std::vector<ProtocolAwardData> _list;
    int _winCount = 0;

    BOOST_DESCRIBE_CLASS(FinalAwardUI, (UIBaseWindow), (), (), (iconSprite1, numLabel1, iconSprite2, numLabel2))
};

}  // namespace ZQ
