#pragma once
#include <string>

#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class SettingUI;

// What the player set, kept in the file "GameSetting".
class SettingModel {
public:
    SettingModel() { LoadConfig(); }
    bool musicOn() const { return _musicOn; }
    bool audioOn() const { return _audioOn; }
    bool realShdowOn() const { return _realShdowOn; }
    bool framemax() const { return _frameMax; }
    int networkChoose() const { return _networkChoose; }
    void SetMusic(bool on) { _musicOn = on; }
    void SetAudio(bool on) { _audioOn = on; }
    void SetShadowOn(bool on) { _realShdowOn = on; }
    void SetFrameLimit(bool frameMax) { _frameMax = frameMax; }
    void SetNetworkChoose(int line) { _networkChoose = line; }
    void LoadConfig();
    void WriteConfig() const;

private:
    bool _musicOn = true, _audioOn = true, _realShdowOn = true, _frameMax = true;
    int _networkChoose = 0;
    std::string _filePath;
};

class SettingController : public BaseUIController {
public:
    static std::shared_ptr<SettingController> instance;  // as long as the program

    SettingModel& settingModel() { return _settingModel; }
    void OpenSettingUI(UIBaseWindow* lastWindow);
    void SetMusicOn(bool on);
    void SetAudioOn(bool on);
    void SetFrameLimit(bool frameMax);
    void SetShadowOn(bool on) { _settingModel.SetShadowOn(on); }
    void SetNetworkChoose(int select) { _settingModel.SetNetworkChoose(select); }  // from the next login on
    void WriteConfig() { _settingModel.WriteConfig(); }
    void OnFeedback();                        // the player may send one message less today
    void Clear(bool clearInstance) override;  // the window only

private:
    engine::Ref<SettingUI> _settingUI;
    SettingModel _settingModel;
};

}  // namespace ZQ
