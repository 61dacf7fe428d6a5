/*
 * Shows one property of a skill card with the gain of the next level, and counts the number up
 * when told to. RefreshUI works out the text and the gain, StartChangeValueAnimate turns that gain
 * into a speed, and Frame moves the label until the time is up. A refresh during the count leaves
 * the label alone: its text waits in _heldBackText and goes in at the end.
 */
#include "game/cards/cells/property_cell.h"

#include <cmath>

#include "base/text.h"
#include "data/ids_helper.h"
#include "engine/clock.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/skills/skill_card_info_panel.h"

namespace ZQ {
namespace {

float PropertyNumber(const std::string& text) { return ParseNumber<float>(text).value_or(0); }

// Halves go to the even neighbour.
double RoundedToDecimals(double value, int decimals) {
    const double scale = std::pow(10.0, decimals);
    return std::nearbyint(value * scale) / scale;
}

}  // namespace

void PropertyCell::Init(SkillCardInfoPanel* parent, const DisplaySkillProperty& dsp, bool canUpdate) {
    _parent = parent;
    _dsp = dsp;
    _canUpdate = canUpdate;
    RefreshUI();
}

void PropertyCell::RefreshUI() {
    const auto next = _canUpdate && _parent ? _parent->GetNextLevelPropertyValue(_dsp.PropertyStr) : std::nullopt;
    // Without a next value the gain is -1, the mark for no change that StartChangeValueAnimate
    // tests.
    _deltValue = next ? PropertyNumber(*next) - PropertyNumber(_dsp.PropertyValue) : -1;
    _isHaPropertyChange = _deltValue >= 0.0001;
    std::string value = _dsp.PropertyValue;
    if (_isHaPropertyChange) {
        _deltValue = RoundedToDecimals(_deltValue, 2);
        value += IncreaseText(Str(_deltValue));
    }
    if (_isStartAnimate)
        _heldBackText = value;
    else
        valueLabel->text(value);
    propertyNameLabel->text(IDSHelper::GetText(_dsp.IDS));
    propertyIcon->spriteName(_dsp.IDS);
}

void PropertyCell::StartChangeValueAnimate() {
    if (_deltValue > -1.01 && _deltValue < -0.99) return;
    // Per second, so that the gain would be covered in 0.6 s: a gain of 6 gives 10 and whole
    // numbers, a gain of 1.5 gives 2.5 and one decimal.
    dtSpeed = static_cast<float>(_deltValue / 0.6);
    _unitsParam = dtSpeed < 5 ? 1 : 0;
    // Counting starts at the old value, so this must run before Init brings the new one.
    _tempValue = PropertyNumber(_dsp.PropertyValue);
    _isStartAnimate = true;
}

void PropertyCell::Frame() {
    if (!_isStartAnimate) return;
    _passTime += engine::Time().frame;
    if (_passTime < CardUIController::effectLastTime)
        ChangeValueLabel();
    else
        EndChangeValueAnimate();
}

void PropertyCell::ChangeValueLabel() {
    _tempValue += engine::Time().frame * dtSpeed;
    valueLabel->text(Str(RoundedToDecimals(_tempValue, _unitsParam)));
}

void PropertyCell::EndChangeValueAnimate() {
    _passTime = 0;
    _isStartAnimate = false;
    _isEndAnimate = true;
    if (_heldBackText.empty())
        _deltValue = -1;
    else
        valueLabel->text(std::exchange(_heldBackText, {}));  // with the increase that belongs to it
    if (_parent) _parent->CheckIfAllPropertyEndChangeValueAnimate();
}

}  // namespace ZQ
