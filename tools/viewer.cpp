// Shows a layout or a scene while it is being written, and loads it again whenever something below content/ is saved.
// No game code runs. Settings:
//   viewer Prefab/UI/MainUI/SettingPanel
//   viewer scene/Login language=zh-CN size=1024x768 save=login.png      saves a picture and ends
//   viewer Prefab/Effect/Heal time=0.4 save=heal.png                    one of that moment

#include <algorithm>
#include <cstdio>
#include <filesystem>

#include "base/files.h"
#include "base/format.h"
#include "base/language.h"
#include "base/setting.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "data/static_data_loader.h"
#include "engine/animation.h"
#include "engine/assets.h"
#include "engine/camera.h"
#include "engine/clock.h"
#include "engine/collider.h"
#include "engine/developer.h"
#include "engine/engine.h"
#include "engine/node.h"
#include "engine/render.h"
#include "engine/widget.h"
#include "engine/window/back_end.h"
#include "game/core/register.h"
#include "game/core/ui/atlas_language_helper.h"

namespace {

namespace fs = std::filesystem;
using namespace engine;
using ZQ::Str;

// Loads one layout or scene into an otherwise empty engine and draws a panel of buttons over it.
// main finds the file, starts the engine and creates the Viewer, whose constructor loads at once.
// Load clears the node tree and builds it anew, together with a node that calls Panel; Panel in
// turn may call Load, so a press on a button leads back to the same path. Problems found while
// reading stay in _problems, for the panel and for the exit code of a run that saves a picture.
const std::string content = SOURCE_DIR "/content";
constexpr ZQ::Colour night{0.1f, 0.14f, 0.21f};

// The layout's file by what was typed: with or without folder and extension.
std::string FindLayout(std::string name) {
    // Drops everything up to and including the eight characters of "content/", so
    // "/work/content/Prefab/Heal.prefab" becomes "Prefab/Heal.prefab".
    if (const auto at = name.find("content/"); at != name.npos) name.erase(0, at + 8);
    // The name as typed is tried first, then as a prefab, then as a scene; the first regular file
    // wins.
    for (const char* extension : {"", ".prefab", ".scene"})
        if (const std::string file = Str(content, "/", name, extension); fs::is_regular_file(file)) return file;
    return "";
}

// Steps through a list in a circle: after "zh-TW" comes "en" again. A value that isn't in the
// list, such as a size typed as a setting, leads to the first entry. The list must not be empty.
template <class T>
T Next(const std::vector<T>& all, const T& now) {
    const auto at = std::ranges::find(all, now);
    return at == all.end() || at + 1 == all.end() ? all.front() : *(at + 1);
}

class Viewer {
public:
    // Load hands the panel's callback this object's address, so the Viewer must stay where it is
    // while the engine runs.
    explicit Viewer(std::string file) : _file(std::move(file)) { Load(); }
    std::vector<std::string> Mistakes() const;

private:
    void Load();
    Node* MakeScreen() const;
    void MakeStage() const;
    void FollowChanges();
    void Panel();
    void ListStates();
    void MarkColliders() const;
    void MarkNames() const;
    static ZQ::Rect OnScreen(const Node* node, Vec3 centre, Vec3 size);

    std::string _file;
    std::vector<LayoutProblem> _problems;
    fs::file_time_type _changed;
    double _looked = 0;  // when for changes
    std::string _language = ZQ::ChosenLanguage(), _size = ZQ::Setting("size", "1334x750");
    bool _names = false, _colliders = false, _hidden = false;
};

// Windows lie on a screen as the game's scenes have it; figures and effects stand on a lawn.
Node* Viewer::MakeScreen() const {
    Node* root = Node::Create("UIRoot");
    root->localScale(Vec3(0.0026f));
    root->layer(Layer::UI);
    root->Add<UIRoot>();
    auto* camera = Node::Create("UICamera")->Add<Camera>();
    camera->node()->position({0, 0, -10});
    camera->orthographic = true;
    // Uses the same factor as the root's scale, so the two must change together: 375 layout units,
    // half of 750, come to 0.975 in the world.
    camera->size = 0.0026f * 375;
    camera->sees = {Layer::UI};
    camera->background = night;
    return root;
}

void Viewer::MakeStage() const {
    auto* camera = Node::Create("MainCamera")->Add<Camera>();
    camera->node()->tag("MainCamera");
    camera->node()->position({0, 5, -5});
    camera->node()->angles({42, 0, 0});
    camera->fieldOfView = 36;
    camera->background = night;
    auto* ground = Node::Create("ground")->Add<PictureRenderer>();
    ground->sprite = "ground_grass";
    ground->stand = Stand::Ground;
    ground->size = {30, 30};
}

void Viewer::Load() {
    while (!Node::Top().empty()) Node::Destroy(Node::Top().front());
    ZQ::ReadContentFrom(content);
    // Without this a second Load could be given assets kept from the first instead of what the
    // files now hold.
    ForgetAllAssets();
    ZQ::IDSHelper::curLanguage = ZQ::LanguageOf(_language);
    ZQ::StaticDataLoader::LoadAllJson();
    _problems.clear();
    const std::shared_ptr<Node> layout = ReadLayout(_file, _problems);
    // Made before the check of the layout, so that a file that can't be read still leaves the
    // buttons and the list of mistakes on the screen. The loop above destroys this node too, hence
    // a new one in each Load.
    Developer::Panel(Node::Create("viewer"), [this] { Panel(); });
    if (!layout) return;

    if (_file.ends_with(".scene"))
        Node::EnterScene(layout.get());
    else if (layout->Below<Widget>(true))
        Node::Copy(layout.get(), MakeScreen());
    else
        MakeStage(), Node::Copy(layout.get());
    // Runs after the copy is in the tree. An empty label shows its node's name, and a text with
    // places for values gets 12, 34 and 56.
    for (const Node* top : Node::Top()) {
        for (Label* label : top->AllBelow<Label>(true))  // what code fills in
            label->text(label->text().empty() ? label->node()->name() : ZQ::Format(label->text(), 12, 34, 56));
        // For "en", the atlas "Common" becomes "Common_En". The ending is added to whatever is
        // there, so this must happen once per fresh copy.
        for (const auto* words : top->AllBelow<ZQ::AtlasLanguageHelper>(true))
            if (Sprite* sprite = words->node()->Get<Sprite>(); sprite && _language == "en")
                sprite->atlas(sprite->atlas() + "_En");
    }
}

void Viewer::FollowChanges() {
    if (Time().realNow < _looked + 0.5) return;
    // The constructor has already loaded the file, so the first look never loads it again.
    const bool first = _looked == 0;
    _looked = Time().realNow;
    fs::file_time_type newest;
    std::error_code gone;  // while an editor replaces a file
    for (const auto& entry : fs::recursive_directory_iterator(content, gone))
        newest = std::max(newest, entry.last_write_time(gone));
    if (newest == _changed) return;
    _changed = newest;
    if (!first) Load();
}

// The order matters: following changes and drawing marks come before the return for _hidden, so
// both go on while the other buttons are away. The button for hiding comes before it too, or
// nothing could bring the panel back.
void Viewer::Panel() {
    FollowChanges();
    if (Developer::Button(_hidden ? "show" : "hide", "H")) _hidden = !_hidden;
    if (_colliders) MarkColliders();
    if (_names) MarkNames();
    if (_hidden) return;
    if (Developer::Button("again", "A")) Load();
    if (Developer::Button("names", "N")) _names = !_names;
    if (Developer::Button("what can be touched", "T")) _colliders = !_colliders;
    if (Developer::Button("language: " + _language, "L")) {
        _language = Next<std::string>({"en", "zh-CN", "zh-TW"}, _language);
        // Texts and atlases are chosen during Load, so a new language needs a full one; a new
        // window size below needs just Resize.
        Load();
    }
    if (Developer::Button("window: " + _size, "W")) {
        _size = Next<std::string>({"1334x750", "1024x768", "1500x690", "800x450"}, _size);
        int width = 0, height = 0;
        std::sscanf(_size.c_str(), "%dx%d", &width, &height);
        Engine::backEnd()->Resize(width, height);
    }
    if (Developer::Button("save a picture", "S"))
        Engine::backEnd()->SavePicture(fs::path(_file).stem().string() + ".png");
    for (const std::string& mistake : Mistakes()) Developer::Text(mistake);
    ListStates();
}

std::vector<std::string> Viewer::Mistakes() const {
    std::vector<std::string> texts;
    for (const LayoutProblem& problem : _problems)
        texts.push_back(Str(fs::path(problem.file).filename().string(), ":", problem.line, ": ", problem.text));
    return texts;
}

void Viewer::ListStates() {
    // Goes through a copy of the top nodes, so that the loop doesn't depend on the engine's own
    // list staying unchanged while a clip is started.
    for (const Node* top : std::vector(Node::Top()))
        for (Animator* animator : top->AllBelow<Animator>())
            for (const ClipState& state : animator->clips()) {
                std::string text = Str(animator->node()->name(), ": ", state.name, " ", state.length, " s");
                for (const ClipMark& mark : state.marks) text += Str(", at ", mark.at, " ", mark.operation);
                if (Developer::Button(text)) animator->Play(state.name);
            }
}

// Projects the eight corners of a box given in the node's own space and returns the upright
// rectangle around them, so a turned box gets a larger frame than its own outline. Without a
// fitting camera the rectangle is empty.
ZQ::Rect Viewer::OnScreen(const Node* node, Vec3 centre, Vec3 size) {
    const Camera* camera = node->layer() == Layer::UI ? Camera::UI() : Camera::Main();
    if (!camera) return {};
    // Starts inside out, so that the first corner replaces both values.
    Vec2 low(1e6f), high(-1e6f);
    for (int corner = 0; corner < 8; ++corner) {
        // Each bit of the number picks a side on one axis: corner 5, binary 101, gives (0.5, -0.5,
        // 0.5).
        const Vec3 side(corner & 1 ? 0.5f : -0.5f, corner & 2 ? 0.5f : -0.5f, corner & 4 ? 0.5f : -0.5f);
        const Vec2 at(camera->WorldToScreen(node->ToWorld(centre + side * size)));
        low = glm::min(low, at), high = glm::max(high, at);
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

void Viewer::MarkColliders() const {
    for (const BoxCollider* box : BoxCollider::All())
        Developer::Mark(OnScreen(box->node(), box->centre(), box->size()), "");
}

void Viewer::MarkNames() const {
    // A lambda can't name itself, so it receives itself as its first argument to go down the tree.
    // An inactive node ends its whole branch, while a name that FindElement knows merely goes
    // unmarked and its children are still visited.
    const auto mark = [](const auto& self, const Node* node) -> void {
        if (!node->active()) return;
        const Widget* widget = node->Get<Widget>();
        // A node without a widget gets a rectangle of no size, which puts its name at the node's
        // own origin.
        const ZQ::Rect rect = widget ? widget->rect() : ZQ::Rect{0, 0, 0, 0};
        if (!FindElement(node->name()))
            Developer::Mark(
                OnScreen(node, {rect.x + rect.width / 2, rect.y + rect.height / 2, 0}, {rect.width, rect.height, 0}),
                node->name());
        for (const Node* child : node->children()) self(self, child);
    };
    for (const Node* top : Node::Top()) mark(mark, top);
}

}  // namespace

int main(int argc, char** argv) {
    ZQ::LoadSettings(argc, argv);
    const std::string file = argc > 1 ? FindLayout(argv[1]) : "";
    if (file.empty()) {
        std::fprintf(stderr, "usage: viewer Prefab/UI/Gallery [save=picture.png] [language=zh-CN] [size=1024x768]\n");
        return 2;
    }
    const std::string picture = ZQ::Setting("save");
    // Has to be set before the window is made below.
    if (!picture.empty()) ZQ::SetSetting("video", "offscreen");
    RunGameComponents(false);
    ZQ::RegisterGame();
    auto window = MakeWindowBackEnd("Layout viewer");
    if (!window) return 1;
    Engine::Start(std::move(window));
    Viewer viewer(file);
    if (picture.empty()) {
        Engine::Run();
    } else {
        const float time = ZQ::ParseNumber<float>(ZQ::Setting("time")).value_or(2);  // what opens has opened
        // Fixed steps make the moment independent of the machine's speed: time=0.4 takes about 20
        // frames, the default of 2 about 100. With time=0 no frame runs before the picture.
        for (float passed = 0; passed < time; passed += 0.02f) Engine::Frame(0.02f);
        const std::vector<std::string> mistakes = viewer.Mistakes();
        for (const std::string& mistake : mistakes) std::fprintf(stderr, "%s\n", mistake.c_str());
        // Mistakes in the layout give exit code 1 even when the picture was saved, so a script can
        // notice them.
        if (!Engine::backEnd()->SavePicture(picture) || !mistakes.empty()) return 1;
    }
    Engine::Stop();
}
