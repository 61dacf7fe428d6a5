/*
 * Declares a page that shows the skills of one card as pooled cells in a grid, with a note in
 * their place when there are none. Init hands over the card, and each later enabling draws it
 * anew.
 */
#pragma once
#include <string>
#include <vector>

#include "engine/lists.h"
#include "game/core/pool/pooled_cells.h"

namespace ZQ {

class SkillCell;
struct SDCard;

// A hero's skills, as its talents have changed them.
class SkillPageTag : public engine::Component {
public:
    void Init(const SDCard& card);

protected:
    void Enabled() override;

private:
    void Refresh();
    std::vector<std::string> GetSkill(const std::string& ids) const;

    engine::Ref<engine::Grid> _grid;
    engine::Ref<engine::Node> emptyNote;
    PooledCells<SkillCell> _skillCells;
    // Null until Init, and Enabled draws nothing as long as it is. The row is not owned, so it
    // must outlive its use here.
    const SDCard* _sdCard = nullptr;

    BOOST_DESCRIBE_CLASS(SkillPageTag, (), (), (), (_grid, emptyNote))
};

}  // namespace ZQ
