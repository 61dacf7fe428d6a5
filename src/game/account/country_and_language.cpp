/*
 * Settles which country the player counts as: the host's answer is kept from the first question
 * on, unless a country is set by name.
 */
#include "game/account/country_and_language.h"

#include "base/convert_helper.h"
#include "base/zq_logger.h"
#include "engine/host.h"

namespace ZQ {

CountryAndLanguage::~CountryAndLanguage() {
    // A newer object may have taken the pointer in its constructor; that one must stay.
    if (instance == this) instance = nullptr;
}

Country CountryAndLanguage::userCountry() {
    if (_userCountry == Country::Undefied) _userCountry = GetUserCountry();
    return _userCountry;
}

Country CountryAndLanguage::GetUserCountry() const {
    const std::string code =
        engine::Host::Current().Call({"com.orvane.orvanesdk.NotificationMgr", "GetCountryCode", {}});
    ZQLogger::Log(LogModule::Login, "country code is ", code);
    // Any other answer, an empty one too, gives Taiwan.
    return code == "CN" ? Country::Mainland : Country::Taiwan;
}

void CountryAndLanguage::SetCountry(const std::string& countryCode) {
    ZQLogger::Log(LogModule::Login, "Set Country ", countryCode);
    _userCountry = ConvertHelper::ConvertToEnum<Country>(countryCode);
}

}  // namespace ZQ
