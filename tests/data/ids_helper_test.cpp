#include "data/ids_helper.h"

#include <gtest/gtest.h>

#include "data/client_system_helper.h"
#include "data/table_registry.h"
#include "data/tables/general.h"

namespace ZQ {
namespace {

struct Texts : testing::Test {
    Texts() {
        AddTable<SDText>("SDText");
        SDText::table.Read(R"([{"Id":"IDS_Yes","ZH_CN":"cn","ZH_TW":"tw","EN":"en"},
            {"Id":"IDS_Description_Yes","EN":"long"},
            {"Id":"IDS_Day","EN":"d"},{"Id":"IDS_Hour","EN":"h"},{"Id":"IDS_Minute","EN":"m"},{"Id":"IDS_Second","EN":"s"},
            {"Id":"IDS_Just_Ago","EN":"now"},{"Id":"IDS_Minute_Ago","EN":"m ago"},{"Id":"IDS_Hour_Ago","EN":"h ago"},
            {"Id":"IDS_Day_Ago","EN":"d ago"},{"Id":"IDS_Month_Ago","EN":"mo ago"},{"Id":"IDS_Long_Long_Ago","EN":"ages"},
            {"Id":"IDS_One_Day_Ago","EN":"a day ago"},{"Id":"IDS_One_Month_Ago","EN":"a month ago"}])");
    }
    // The table is static and would carry these rows into other tests.
    ~Texts() override { SDText::table.Read("[]"); }
};

TEST_F(Texts, ComeInTheDevicesLanguage) {
    // Chinese is simplified unless the code names Hant or TW, with "-" or "_" between the parts.
    // Another language, such as "ja", falls back to English.
    for (const auto& [code, text] :
         {std::pair{"zh", "cn"}, {"zh-CN", "cn"}, {"zh-Hant", "tw"}, {"zh_TW", "tw"}, {"ja", "en"}}) {
        IDSHelper::curLanguage = LanguageOf(code);
        EXPECT_EQ(IDSHelper::GetText("IDS_Yes"), text) << code;
    }
    IDSHelper::curLanguage = LanguageOf("en-GB");
    EXPECT_EQ(IDSHelper::curLanguage, Language::English);
    // An id without a row comes back as its own text.
    EXPECT_EQ(IDSHelper::GetText("IDS_No"), "IDS_No");
    EXPECT_EQ(IDSHelper::GetTextWithIDSPrefix("Yes"), "en");
    EXPECT_EQ(IDSHelper::GetTextWithIDSAndDesPrefix("Yes"), "long");
}

TEST_F(Texts, SecondsAsTexts) {
    using Helper = ClientSystemHelper;
    // GetShowTime names the largest unit and the one right below it, if that is not 0: 3725 s are
    // 1 h 2 min 5 s and give "1h2m", but 1 day and 1 minute give "1d", because the hours are 0.
    // Negative time counts as 0.
    for (const auto& [result, expected] : {
             // Rough times round down: 2591999 is one second short of 30 days, hence 29 days, and
             // 30 days are a month. 120 days are already "ages". In the forms without letters,
             // hours hide the seconds.
             std::pair{Helper::GetShowTime(3725), "1h2m"},
             {Helper::GetShowTime(7200), "2h"},
             {Helper::GetShowTime(61), "1m1s"},
             {Helper::GetShowTime(90000), "1d1h"},
             {Helper::GetShowTime(86400 + 60), "1d"},
             {Helper::GetShowTime(-10), "0s"},
             {Helper::GetShowRoughTime(59), "now"},
             {Helper::GetShowRoughTime(3599), "59m ago"},
             {Helper::GetShowRoughTime(7200), "2h ago"},
             {Helper::GetShowRoughTime(2591999), "29d ago"},
             {Helper::GetShowRoughTime(86400), "a day ago"},
             {Helper::GetShowRoughTime(2592000), "a month ago"},
             {Helper::GetShowRoughTime(5184000), "2mo ago"},
             {Helper::GetShowRoughTime(10368000), "ages"},
             {Helper::GetShowTimeWithoutChar(3725), "1:02"},
             {Helper::GetShowTimeWithoutChar(125), "2:05"},
             {Helper::GetShowTimeWithoutChar(5), "0:5"},
             {Helper::GetShowTimeClockWiseWithoutChar(3725), "01:02"},
             {Helper::GetShowTimeClockWiseWithoutChar(125), "02:05"},
         })
        EXPECT_EQ(result, expected);
}

}  // namespace
}  // namespace ZQ
