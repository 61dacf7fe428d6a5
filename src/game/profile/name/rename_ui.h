#pragma once
#include <string>

#include "engine/widget.h"

namespace ZQ {

namespace Protocol::ServerResponseInterFace::SceneConnector::UserHandler {
struct UpdateNickname;
}

// Where a new player chooses a name. It stays until the server has taken one.
class RenameUI : public engine::Component {
public:
    static constexpr const char* RENAME_UI_NAME = "ReNamePanel";
    static inline engine::Ref<RenameUI> instance;
    static inline bool addRandomChar = false;  // a name was taken: random ones get a letter more

    static const char* NameObstacle(const std::string& text);  // a text id; none when a player may be called so
    void DestroyUI();

protected:
    void Created() override;

private:
    using Reply = Protocol::ServerResponseInterFace::SceneConnector::UserHandler::UpdateNickname;

    void OnConfirmClick();
    void OnRandomNameClick();
    void OnRenameCallback(const Reply& reply);

    engine::Ref<engine::InputField> name;
    engine::Ref<engine::Button> confirm, randomName;
    std::string guideDubID;  // what the guide says to it; may be empty

    BOOST_DESCRIBE_CLASS(RenameUI, (), (), (), (name, confirm, randomName, guideDubID))
};

}  // namespace ZQ
