#pragma once
#include <string>

#include "base/reflect.h"

namespace ZQ {

enum class Country { Mainland = 0, Taiwan = 1, Undefied = 2, Default = 3 };
BOOST_DESCRIBE_ENUM(Country, Mainland, Taiwan, Undefied, Default)

// Where the player is: it selects the servers.
class CountryAndLanguage {
public:
    static inline CountryAndLanguage* instance = nullptr;

    CountryAndLanguage() { instance = this; }
    ~CountryAndLanguage();
    CountryAndLanguage(const CountryAndLanguage&) = delete;

    Country userCountry();  // the device is asked once
    Country GetUserCountry() const;
    void SetCountry(const std::string& countryCode);  // a member's name

private:
    Country _userCountry = Country::Undefied;
};

}  // namespace ZQ
