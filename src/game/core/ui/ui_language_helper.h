#pragma once
#include <string>

#include "engine/component.h"

namespace ZQ {

// Gives the label on its node a text by id, for labels that code refreshes. All others name their id as their text.
class UILanguageHelper : public engine::Component {
public:
    std::string replaceStr;  // empty: the label stays as it is

    void Init();     // once
    void SetText();  // again

protected:
    void Created() override { Init(); }

private:
    bool _inited = false;

    BOOST_DESCRIBE_CLASS(UILanguageHelper, (), (replaceStr), (), ())
};

}  // namespace ZQ
