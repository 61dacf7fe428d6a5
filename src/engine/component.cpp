/*
 * Takes components through their life and keeps the tables that find component classes and layout
 * elements by name. Create, the enabled setter and End all pass through Switch, which compares
 * what should run with what ran last, so that Enabled and Disabled alternate. Field, Operation and
 * Call search the class's described type by name.
 */
#include "engine/component.h"

#include <map>

#include "base/log.h"
#include "engine/node.h"
#include "engine/world.h"

namespace engine {
namespace {
bool gameRuns = true;

// Built at the first call, so classes can be registered while other statics are still being set
// up.
auto& Classes() {
    static std::map<std::string, const ComponentClass*, std::less<>> classes;
    return classes;
}
auto& Elements() {
    static std::map<std::string, std::vector<std::string>, std::less<>> elements;
    return elements;
}
}  // namespace

void Component::enabled(bool value) {
    _enabled = value;
    Switch();
}

void RunGameComponents(bool on) { gameRuns = on; }

// A component skipped here keeps _wasCreated false, so Switch does not enable it, Call does not
// run its operations and End leaves Destroyed out.
void Component::Create() {
    if (!gameRuns && !_class->ofEngine) return;
    if (destroyed() || _node->_stage != Node::Stage::Alive) return;  // an earlier Created destroyed it
    _wasCreated = true;
    Created();
    Switch();  // the node may stand among active ones already
}

void Component::End() {
    if (destroyed()) return;
    enabled(false);
    if (_wasCreated) Destroyed();
    EndLife();
}

bool Component::running() const { return _enabled && _node->activeInScene(); }

void Component::Switch() {
    const bool run = _wasCreated && _enabled && _node->_shown;
    if (run == _wasEnabled) return;
    // Set before the hooks run: a hook that calls enabled() comes back here and must compare with
    // the new state.
    _wasEnabled = run;
    if (run && !_wasStarted) TheWorld().toStart.push_back(this);
    run ? Enabled() : Disabled();
}

RoutineId Component::Start(Routine routine) {
    if (_node->activeInScene()) return StartRoutine(std::move(routine), this);
    ZQ::EngineLog("no routine starts on the inactive node ", _node->name(), " (", _class->name, ")");
    return 0;
}
void Component::Stop(RoutineId id) { StopRoutine(id); }
void Component::StopAll() { StopRoutinesOf(this); }

const ZQ::Field* Component::Field(std::string_view name) const {
    const ZQ::Field* field = _class->type->FindField(name);
    return field ? field : _class->type->FindField("_" + std::string(name));
}

const ZQ::Operation* Component::Operation(std::string_view name) const {
    // On a class "Door", "Door.Open" has its dot at 4; the part before it must match, and "Open"
    // is looked up.
    if (const auto dot = name.rfind('.'); dot != name.npos) {
        if (name.substr(0, dot) != _class->name) return nullptr;
        name.remove_prefix(dot + 1);
    }
    return _class->type->FindOperation(name);
}

bool Component::Call(std::string_view operation, const std::string& text) {
    const ZQ::Operation* found = Operation(operation);
    if (found && _wasCreated) found->run(described(), text);
    return found;
}

// From "… [with T = ZQ::SettingUI; …]" to "SettingUI".
std::string_view ShortTypeName(std::string_view prettyFunction) {
    std::string_view name = prettyFunction.substr(prettyFunction.find("T = ") + 4);
    name = name.substr(0, name.find_first_of(";]"));
    // Only what stands before "<" is searched, so "a::Box<b::C>" gives "Box<b::C>".
    const auto colons = name.substr(0, name.find('<')).rfind("::");
    return colons == name.npos ? name : name.substr(colons + 2);
}

// Itanium ABI names put N before a nested name and its length before each part, hence the 6.
bool IsOfEngine(const std::type_info& type) { return std::string_view(type.name()).starts_with("N6engine"); }

void RegisterComponent(std::string name, const ComponentClass& made) {
    // The first class keeps the name. Only the address is stored, so the class must outlive the
    // table.
    const auto [at, added] = Classes().emplace(std::move(name), &made);
    if (!added && at->second != &made) ZQ::EngineLog("two component classes are named ", at->first);
}

const ComponentClass* FindComponentClass(std::string_view name) {
    const auto found = Classes().find(name);
    return found == Classes().end() ? nullptr : found->second;
}

void RegisterElement(std::string element, std::vector<std::string> classes) {
    // Here the later registration replaces the earlier one.
    Elements()[std::move(element)] = std::move(classes);
}

const std::vector<std::string>* FindElement(std::string_view element) {
    const auto found = Elements().find(element);
    return found == Elements().end() ? nullptr : &found->second;
}

}  // namespace engine
