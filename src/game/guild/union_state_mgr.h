/*
 * Describes the state of the guild window as a small class family: each derived type fixes `state`
 * in its constructor and adds a tab that may change. Code holding only the base can read `state`
 * to learn which derived type it has.
 */
#pragma once

namespace ZQ {

enum class ConsortiaState { NotJoinedConsortState, JoinedConsortState, Default };

// Which of its two faces the guild window shows, and on it which tab.
struct UnionStateMgr {
    explicit UnionStateMgr(ConsortiaState state) : state(state) {}
    virtual ~UnionStateMgr() = default;

    // Being const, it cannot be switched in place: changing the face means making a new object,
    // whose tab starts at its default.
    const ConsortiaState state;
};

struct JoinedConsortiaState : UnionStateMgr {
    enum class JoinedStateToggles { ChatToggle, FindConsortiaToggle };

    JoinedConsortiaState() : UnionStateMgr(ConsortiaState::JoinedConsortState) {}

    JoinedStateToggles toggle = JoinedStateToggles::ChatToggle;
};

struct NotJoinedConsortiaStateMgr : UnionStateMgr {
    enum class NotJoinedStateToggles { AddConsortiaToggle, CreateConsortiaToggle };

    NotJoinedConsortiaStateMgr() : UnionStateMgr(ConsortiaState::NotJoinedConsortState) {}

    NotJoinedStateToggles toggle = NotJoinedStateToggles::AddConsortiaToggle;
};

}  // namespace ZQ
