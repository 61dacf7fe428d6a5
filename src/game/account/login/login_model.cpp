/*
 * Manages one login record in memory and its enciphered copy on disk. The constructor loads it; a
 * choice of the player alters it through RecordFor and then lets the controller begin the login.
 * SaveLoginUserInfo writes the record back as sealed JSON. A registration keeps its name and
 * digest apart and does not touch the record.
 */
#include "game/account/login/login_model.h"

#include "base/file_helper.h"
#include "base/files.h"
#include "base/json.h"
#include "base/log.h"
#include "engine/host.h"
#include "game/account/login/device_cipher.h"
#include "game/account/login_controller.h"
#include "game/account/quick_event_listener.h"
#include "game/app/states/login_state.h"
#include "net/aes128_helper.h"

namespace ZQ {

LoginModel::LoginModel(LoginController& controller) : _loginController(controller) {
    // The check comes first because it also sets `filePath`, which all reading and writing here
    // relies on.
    if (CheckCanLoadFromDisk())
        LoadFromDisk();
    else
        LoginState::SetNotAutoLogin();
    SetThirdPlatformExpireTimeIsNow();  // every start of the program asks the service outside again

    QuickEventListener* channel = QuickEventListener::instance;
    if (!channel || !channel->CheckQkLoginEventIsNull()) return;
    channel->SendUserInfoEvent.Add(this,
                                   [this](const ChannelUser& user) { _loginController.QkSDKSendMsgToPomelo(user); });
    channel->QkNeedLoadFromDisk(false);
}

const LoginUserInfo* LoginModel::RecordOf(LoginWay way) const {
    return _loginUserInfo && _loginUserInfo->way() == way ? &*_loginUserInfo : nullptr;
}

LoginUserInfo& LoginModel::RecordFor(LoginWay way) {
    if (!_loginUserInfo) CreateLoginUserInfo();
    _loginUserInfo->lastLoginWay = ConvertHelper::ConvertToString(way);
    return *_loginUserInfo;
}

void LoginModel::SetThirdPlatformExpireTimeIsNow() {
    // A minute in the past, so the record counts as expired at once. It needs a record, hence its
    // place after the loading.
    if (_loginUserInfo) _loginUserInfo->exprieTime = LocalNow() - std::chrono::seconds(60);
}

void LoginModel::RememberGuestID(const std::string& id) {
    if (_loginUserInfo) _loginUserInfo->guestID = id;
    // The file is read anew rather than replaced by the record in memory, which may hold a choice
    // that has not led to a login. If it cannot be read, nothing is written.
    if (auto saved = ReadRecord()) {
        saved->guestID = id;
        SaveUserOnDisk(ToJson(*saved));
    }
}

void LoginModel::OnGuestLoginClick() {
    RecordFor(LoginWay::Guest);
    _loginController.BeginAutoLoginAfterInit();
}

void LoginModel::OnManuallyLogin(const std::string& userName, const std::string& pwd, bool isMD5) {
    LoginUserInfo& record = RecordFor(LoginWay::ManuallyLogin);
    record.lastLoginuserName = userName;
    // The record holds only digests. One that came from it passes unchanged, as hashing it again
    // would give a different value.
    record.lastLoginPwd = isMD5 ? pwd : AES128Helper::getMD5(pwd);
    _loginController.BeginAutoLoginAfterInit();
}

void LoginModel::Register(const std::string& userName, const std::string& pwd) {
    _registerUserName = userName;
    _registerPwd = AES128Helper::getMD5(pwd);
    _loginController.BeginRegisterAfterInit();
}

void LoginModel::SaveLoginUserInfo() const {
    if (_loginUserInfo) SaveUserOnDisk(ToJson(*_loginUserInfo));
}

void LoginModel::SaveUserOnDisk(const std::string& content) const {
    if (const auto sealed = DeviceCipher::Seal(content))
        FileHelper::WriteAllBytes(filePath, *sealed);
    else
        EngineLog(filePath, ": cannot be enciphered, and stays as it was");
}

bool LoginModel::CheckCanLoadFromDisk() {
    filePath = FileHelper::GetPath(fileName);
    return FileHelper::FileExist(filePath);
}

void LoginModel::LoadFromDisk() {
    // A blank file means no record yet: the device is reported, and nothing is deciphered.
    if (Trimmed(FileHelper::ReadFile(filePath)).empty()) {
        engine::Host::Current().Call({"Analytics", "Register", {Str(cFrom(), "_", engine::DeviceIdentifier())}});
        return;
    }
    _loginUserInfo = ReadRecord();
    if (!_loginUserInfo) EngineLog(filePath, ": damaged, or of another device");
}

std::optional<LoginUserInfo> LoginModel::ReadRecord() const {
    // An unreadable file counts as empty text, which Open rejects for its length.
    const auto text = DeviceCipher::Open(ReadWholeFile(filePath).value_or(""));
    return text ? FromJson<LoginUserInfo>(*text) : std::nullopt;
}

}  // namespace ZQ
