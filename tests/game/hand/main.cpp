// Words behind the program are settings for its journeys: test_game language=zh-CN pictures=/tmp/pictures

#include <gmock/gmock.h>

#include "hand/last_steps.h"
#include "hand/stage.h"

int main(int argc, char** argv) {
    for (const std::string_view word : std::vector<std::string_view>(argv + 1, argv + argc))
        if (const auto equals = word.find('='); equals != word.npos && !word.starts_with('-'))
            ZQ::Hand::Stage::arguments[std::string(word.substr(0, equals))] = word.substr(equals + 1);
    ZQ::LastSteps::TellOnCrash();
    testing::InitGoogleMock(&argc, argv);  // tables of tests may ask for settings
    return ZQ::Hand::Stage::arguments.contains("otherGame") ? ZQ::Hand::PlayOtherGame() : RUN_ALL_TESTS();
}
