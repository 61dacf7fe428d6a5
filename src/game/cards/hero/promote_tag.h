#pragma once
#include <memory>
#include <vector>

#include "engine/node.h"
#include "game/cards/hero/card_page.h"

namespace ZQ {

class ServerCard;
struct SDCard;

// The shapes of a tree of forms: how many stand on each of its levels.
enum class BranchType { branch_11, branch_12, branch_111, branch_112 };
BOOST_DESCRIBE_ENUM(BranchType, branch_11, branch_12, branch_111, branch_112)

// The forms that a hero can be promoted to in a battle, a button for each.
class PromoteTag : public CardPage {
public:
    void Init(const std::shared_ptr<ServerCard>& card);
    void Refresh() override;

private:
    std::vector<engine::Ref<engine::Node>> branches;  // in the order of BranchType
    const SDCard* _sdCard = nullptr;

    BOOST_DESCRIBE_CLASS(PromoteTag, (), (), (), (branches))
};

}  // namespace ZQ
