#pragma once
#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

// The bar above a unit's head. A white filling runs after the coloured one, so that a hit can be seen.
class HPBar : public engine::Component {
public:
    static constexpr std::string_view Node = "node_buff_head";  // of the figure, where the bar is shown

    // A hidden, full bar from the pool, above that node; none where no bars are shown.
    static HPBar* Create(bool isSelf, int level, engine::Node* node);
    void Despawn();
    void DestroyUI() { engine::Node::Destroy(node()); }  // instead of giving it back

    void Init(bool isSelf, int level);
    void SetHpBarNode(engine::Node* node);
    void Hide();
    void Show();
    void UpdateHP(float part);
    void SetHpDirectly(float part);

protected:
    void Frame() override;

private:
    void FollowUnit();

    engine::Ref<engine::Slider> selfSlider, enemySlider, hpWhite;
    engine::Ref<engine::Label> level;
    engine::Ref<engine::Node> hpContainer;
    engine::Ref<engine::Slider> _hpSlider;  // the one in use
    engine::Ref<engine::Node> _hpBarNode;
    bool _isHide = false;

    BOOST_DESCRIBE_CLASS(HPBar, (), (), (), (selfSlider, enemySlider, hpWhite, level, hpContainer))
};

// What holds the bars. It lies below all other windows of the battle.
class HpBarPanel : public engine::Component {
public:
    static constexpr const char* HP_BAR_PANEL = "HpBarPanel";
    static HpBarPanel* instance;  // none while no battle is shown
    static void Open();

protected:
    void Created() override { instance = this; }
    void Destroyed() override {
        if (instance == this) instance = nullptr;
    }

    BOOST_DESCRIBE_CLASS(HpBarPanel, (), (), (), ())
};

}  // namespace ZQ
