/*
 * Reads the settings from a JSON file and writes them back. The constructor runs LoadConfig, which
 * also sets the path that WriteConfig needs.
 */
#include <algorithm>

#include "base/file_helper.h"
#include "base/json.h"
#include "base/log.h"
#include "base/zq_logger.h"
#include "game/core/settings/setting_controller.h"
#include "net/custom_pomelo_client.h"

namespace ZQ {
namespace {

// The file's members, with what a missing one means.
struct SettingData {
    // Not the defaults of SettingModel: a file without musicOn means music off, while without a
    // file it stays on.
    bool musicOn = false, audioOn = false, realShadowOn = true, frameMax = true;
    int networkChoose = 0;
};
BOOST_DESCRIBE_STRUCT(SettingData, (), (musicOn, audioOn, realShadowOn, frameMax, networkChoose))

}  // namespace

void SettingModel::LoadConfig() {
    _filePath = FileHelper::GetPath("GameSetting");
    if (!FileHelper::FileExist(_filePath)) {
        _realShdowOn = false;  // the first run
    } else if (const std::string text = FileHelper::ReadFile(_filePath); !text.empty()) {
        std::string error;
        // Text that cannot be parsed is logged and leaves all values as they were.
        if (const auto data = FromJson<SettingData>(text, &error)) {
            _musicOn = data->musicOn;
            _audioOn = data->audioOn;
            _realShdowOn = data->realShadowOn;
            _frameMax = data->frameMax;
            // A negative choice, such as -1, becomes 0.
            _networkChoose = std::max(data->networkChoose, 0);
            ZQLogger::Log(LogModule::Debug, "music on ", _musicOn);
            ZQLogger::Log(LogModule::Debug, "audio ", _audioOn);
        } else {
            EngineLog(_filePath, ": ", error);
        }
    }
    // Runs on every path, so the client gets 0 on the first run.
    CustomPomeloClient::SetGateServerIndex(_networkChoose);
}

void SettingModel::WriteConfig() const {
    // Filled by position: swapped flags would compile and be saved under the wrong names.
    FileHelper::WriteFile(ToJson(SettingData{_musicOn, _audioOn, _realShdowOn, _frameMax, _networkChoose}), _filePath);
}

}  // namespace ZQ
