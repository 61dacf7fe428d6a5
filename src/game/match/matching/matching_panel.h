/*
 * Declares the waiting window, whose start time, last shown second and cancel flag are all reset
 * by RefreshUI.
 */
#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"
#include "game/match/matching/match_tips.h"

namespace ZQ {

// While an opponent is looked for: how long it takes, tips, and the way out.
class MatchingPanel : public UIBaseWindow {
public:
    static constexpr const char* MATCH_PANEL_NAME = "MatchingPanel";

    void SetEsTimeAndInterValTips(int expectedMilliseconds, bool countsNoIntegral);
    void RefreshUI() override;  // a search begins

protected:
    void Created() override;
    // Enabling counts as a new search, so a window shown again does not go on from the earlier
    // time.
    void Enabled() override { RefreshUI(); }
    void Frame() override;

private:
    void ShowWaited(int seconds);
    void OnCancel();

    engine::Ref<engine::Label> timeLabel, expectTimeLabel, tipsText;
    engine::Ref<engine::Button> tipsBTN, cancelBtn, getNext, getPrevious;
    engine::Ref<engine::Node> intervalTipsObj;
    engine::Ref<MatchTips> matchTips;
    double _startTime = 0;
    // The second now on the label; frames within it leave the text alone.
    int _lastSecond = 0;
    // Set by the first accepted cancel; while it is set, OnCancel sends nothing.
    bool _isCanceling = false;

    BOOST_DESCRIBE_CLASS(MatchingPanel, (UIBaseWindow), (), (),
                         (timeLabel, expectTimeLabel, tipsText, tipsBTN, cancelBtn, getNext, getPrevious,
                          intervalTipsObj, matchTips))
};

}  // namespace ZQ
