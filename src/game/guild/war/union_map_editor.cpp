/*
 * Draws the developer's panel and turns its buttons into changes of the generator's map model.
 * Typed values stay in string members from one draw to the next and are parsed only when a button
 * needs them. After a change to the castles or roads, LoadMap must rebuild the nodes, since they
 * do not follow the model by themselves. Saving writes the model as JSON, and loading reads it
 * back.
 */
#include "game/guild/war/union_map_editor.h"

#include "base/files.h"
#include "base/json.h"
#include "base/text.h"
#include "engine/camera.h"
#include "engine/developer.h"
#include "game/guild/war/unio_map_generator.h"
#include "game/guild/war/union_war_map_mgr.h"

namespace ZQ {
namespace {

namespace Developer = engine::Developer;

// Names both the saved file and the map among the content, so once a map is saved, Load finds that
// one first.
constexpr const char* editedMap = "newmap";

}  // namespace

std::string UnionMapEditor::SavedMapPath() { return Str(PersistentPath(), '/', editedMap, ".json"); }

void UnionMapEditor::Created() {
    Developer::Panel(this, [this] { Draw(); });
}

void UnionMapEditor::Draw() {
    if (Developer::Button(stage->active() ? "Close the map" : "Edit the map")) Open(!stage->active());
    // Asked again after the button, because Open may just have hidden the stage that the tools
    // below work on.
    if (!stage->active()) return;
    if (Developer::Button("New map")) {
        generator->map = {};
        generator->LoadMap();
    }
    if (Developer::Button("Load map")) Load();
    if (Developer::Button("Save map")) Save();
    DrawCastleTools();
    _width = Developer::Field("width", _width);
    _depth = Developer::Field("depth", _depth);
    // Text that is no number counts as 1. Resize sets the scale and does not multiply it, so
    // pressing twice changes nothing more. The size is not in the model and so is not saved.
    if (Developer::Button("Resize ground"))
        generator->Resize(ParseNumber<float>(_width).value_or(1), ParseNumber<float>(_depth).value_or(1));
    Developer::Text(_outcome);
    MarkCastles();
}

void UnionMapEditor::DrawCastleTools() {
    _row = Developer::Field("castle row", _row);
    _x = Developer::Field("x", _x);
    _z = Developer::Field("z", _z);
    if (Developer::Button("Add castle")) Add();
    _castle = Developer::Field("castle", _castle);
    if (Developer::Button("Move castle")) Move();
    if (Developer::Button("Delete castle")) {
        generator->map.DeleteTowerData(_castle);
        generator->LoadMap();
    }
    _neighbour = Developer::Field("neighbour", _neighbour);
    if (Developer::Button("Connect castles")) {
        generator->map.ConnectTower(_castle, _neighbour);
        generator->LoadMap();
    }
}

void UnionMapEditor::MarkCastles() const {
    constexpr float frame = 48;  // pixels
    const engine::Camera* camera = stage->Below<engine::Camera>();
    for (const auto* castle : stage->AllBelow<UnionTowerCellEditorComponent>()) {
        const engine::Vec3 at = camera->WorldToScreen(castle->node()->position());
        // Centred sideways only: for a castle at screen x 300 the frame starts at 276 and is 48
        // wide, while its y is the castle's own.
        Developer::Mark({at.x - frame / 2, at.y, frame, frame}, castle->towerID);
    }
}

// Closing leaves the model alone, so edits that were not saved are shown again at the next
// opening.
void UnionMapEditor::Open(bool isOpen) {
    for (const auto& other : others) other->active(!isOpen);
    stage->active(isOpen);
    if (isOpen) generator->LoadMap();
}

void UnionMapEditor::Load() {
    auto text = ReadWholeFile(SavedMapPath());
    if (!text) text = LoadText(Str(UnionWarMapMgr::MapPath, editedMap), ".json");
    // Needs both a text and a successful parse. After a failure Init has kept the old map, and the
    // rebuild below shows that one again.
    _outcome = text && generator->map.Init(*text) ? "loaded" : "unreadable";
    generator->LoadMap();
}

void UnionMapEditor::Save() {
    _outcome = WriteWholeFile(SavedMapPath(), ToJson(generator->map.model)) ? SavedMapPath() : "not saved";
}

engine::Vec3 UnionMapEditor::typedPlace() const {
    return {ParseNumber<float>(_x).value_or(0), 0, ParseNumber<float>(_z).value_or(0)};
}

// The new id is put into the castle field at the end, so Move, Delete and Connect then act on the
// castle just added.
void UnionMapEditor::Add() {
    UnionTowerMapData castle = generator->map.GenerateTowerData();
    castle.CastleId = _row;
    castle.pos = {typedPlace().x, 0, typedPlace().z};
    generator->map.AddTowerData(castle);
    generator->LoadMap();
    _castle = castle.Id;
}

void UnionMapEditor::Move() {
    for (auto* castle : stage->AllBelow<UnionTowerCellEditorComponent>())
        if (castle->towerID == _castle) {
            castle->node()->localPosition(typedPlace());
            // Written back now and not left to the component's next frame, because LoadMap below
            // rebuilds the towers from the model and would undo the move.
            castle->WriteBack();
        }
    generator->LoadMap();  // the roads follow
}

}  // namespace ZQ
