#pragma once
#include <string>

#include "engine/widget.h"
#include "game/cards/skills/display_skill_property.h"

namespace ZQ {

class SkillCardInfoPanel;

// One number of a skill card, with what the next level adds. After an upgrade it counts up to the new value.
class PropertyCell : public engine::Component {
public:
    static constexpr const char* PROPERTY_CELL_PREFAB_NAME = "PropertyCell";

    // With canUpdate it asks its window for the next level's value.
    void Init(SkillCardInfoPanel* parent, const DisplaySkillProperty& dsp, bool canUpdate);
    void StartChangeValueAnimate();
    bool isHaPropertyChange() const { return _isHaPropertyChange; }
    bool isEndAnimate() const { return _isEndAnimate; }

protected:
    void Frame() override;

private:
    void RefreshUI();
    void ChangeValueLabel();
    void EndChangeValueAnimate();

    engine::Ref<engine::Label> propertyNameLabel, valueLabel;
    engine::Ref<engine::Sprite> propertyIcon;
    engine::Ref<SkillCardInfoPanel> _parent;
    DisplaySkillProperty _dsp;
    std::string _heldBackText;  // came while the number counts
    double _deltValue = -1;     // -1: no change
    float _passTime = 0, _tempValue = 0, dtSpeed = 0;
    int _unitsParam = 0;  // decimals while it counts
    bool _canUpdate = false, _isHaPropertyChange = false, _isStartAnimate = false, _isEndAnimate = false;

    BOOST_DESCRIBE_CLASS(PropertyCell, (), (), (), (propertyNameLabel, valueLabel, propertyIcon))
};

}  // namespace ZQ
