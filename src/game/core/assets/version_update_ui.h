#pragma once
#include <string>

#include "engine/widget.h"
#include "game/core/dialogs/connection_window.h"

namespace ZQ {

// Windows that announce an update. Their one button destroys them.

class VersionUpdateUI : public ConnectionWindow {
public:
    void SetPromptNote(const std::string& note, const std::string& title);

protected:
    void Created() override;
    virtual void OnUpdate() = 0;

private:
    engine::Ref<engine::Button> updateBTN;
    engine::Ref<engine::Label> tipsLabel, titleLabel;

    BOOST_DESCRIBE_CLASS(VersionUpdateUI, (ConnectionWindow), (), (), (updateBTN, tipsLabel, titleLabel))
};

// There is a new program; the button shows where to get it.
class VersionBigUpdateUI : public VersionUpdateUI {
public:
    static constexpr const char* UI_NAME = "VersionUpdateUI";

    void SetBigVersionUsl(const std::string& url) { _url = url; }

private:
    void OnUpdate() override;

    std::string _url;

    BOOST_DESCRIBE_CLASS(VersionBigUpdateUI, (VersionUpdateUI), (), (), ())
};

// There are new resources; the next login brings them.
class VersionSmallpdateUI : public VersionUpdateUI {
public:
    static constexpr const char* UI_NAME = "VersionSamllUpdateUI";

private:
    void OnUpdate() override;

    BOOST_DESCRIBE_CLASS(VersionSmallpdateUI, (VersionUpdateUI), (), (), ())
};

// Asks to confirm what the hot-update manager has found.
class VersonUpdatePanel : public UIBaseWindow {
public:
    static constexpr const char* VERSON_UPDATE_PREFAB_NAME = "ResUpdateBox";

    void SetUpdateNote(const std::string& note) { tipsLabel->text(note); }

protected:
    void Created() override;

private:
    void ConfirmVersonUpdate();

    engine::Ref<engine::Button> confirmBTN;
    engine::Ref<engine::Label> tipsLabel;

    BOOST_DESCRIBE_CLASS(VersonUpdatePanel, (UIBaseWindow), (), (), (confirmBTN, tipsLabel))
};

}  // namespace ZQ
