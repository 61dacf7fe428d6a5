#pragma once
#include "battle/units/buff_mgr.h"
#include "data/tables/skills.h"
#include "test_battle.h"

namespace ZQ {

// A unit of player 1 that buffs are put on, and an enemy that gives them.
struct TestBuffs : TestBattle {
    void Begin() {
        TestBattle::Begin();
        const SDCard* card = MakeCard("1001", R"("HpFull":100,"WalkSpeed":1,"ColliderSize":1,"ManaFull":50)");
        unit = Unit(1, 5, 10, card);
        source = Unit(2, 5, 30, card);
        Run(1);
    }

    // The buff that a record of this kind with these columns makes. Numbers tell skills apart, and put each into a
    // group of its own.
    template <class Record>
    std::shared_ptr<Buff> Make(const std::string& columns, int number = 1) {
        const std::string kind(Record::table.className()), id = Str(kind, "_", 1000 + number);
        Record::table.Read(Str(R"([{"Id":")", id, R"(","SkillType":")", kind, R"(","GroupId":")", number, "\"",
                               columns.empty() ? "" : ",", columns, "}]"));
        return BuffMgr::instance->GenerateBuff(unit, *Record::GetElement(id), source);
    }
    template <class Record>
    std::shared_ptr<Buff> Give(const std::string& columns, int number = 1) {
        auto buff = Make<Record>(columns, number);
        BuffMgr::instance->AddBuff(unit, buff);
        return buff;
    }
    bool Has(const std::shared_ptr<Buff>& buff) const {
        return std::ranges::find(unit->currentBuff, buff) != unit->currentBuff.end();
    }

    Character *unit = nullptr, *source = nullptr;
};

}  // namespace ZQ
