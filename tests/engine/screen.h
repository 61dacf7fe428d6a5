/*
 * Gives each test a running engine with a UI root and camera, and helpers that make nodes and play
 * a finger. The base constructor sets root before a derived fixture's members are initialised, so
 * these can already make nodes under it. Each touch helper queues one input and then runs one
 * frame, so that it is handled before the next.
 */
#pragma once
// A screen as the game's scenes have it: a UI root and its camera, one pixel a unit, the origin in the middle.

#include <gtest/gtest.h>

#include "engine/camera.h"
#include "engine/collider.h"
#include "engine/engine.h"
#include "engine/input.h"
#include "engine/lists.h"
#include "engine/node.h"

namespace engine {

class Screen : public testing::Test {
protected:
    Screen() {
        Engine::Start();
        root = Node::Create("UI Root");
        root->localScale(Vec3(0.0026f));
        root->Add<UIRoot>();
        Node* eye = Node::Create("camera", root);
        eye->localPosition({0, 0, -1000});
        auto* camera = eye->Add<Camera>();
        camera->orthographic = true;
        // The size is half the visible height: 375 units at the root's scale, so 750 units fill
        // the height.
        camera->size = 0.0026f * 375;
        camera->sees = {Layer::UI};
    }
    ~Screen() override { Engine::Stop(); }

    static Node* Make(const std::string& name, Node* parent, Vec2 at = Vec2(0)) {
        Node* node = Node::Create(name, parent);
        node->layer(Layer::UI);
        node->localPosition(Vec3(at, 0));
        return node;
    }
    // A sprite that can be touched.
    static Node* Make(const std::string& name, Node* parent, const Rect& rect) {
        Node* node = Make(name, parent);
        node->Add<Sprite>()->SetRect(rect);
        node->Add<BoxCollider>();
        return node;
    }

    // Turns a point around the middle into a pixel: the origin is pixel 667, 375.
    static Vec2 Pixel(Vec2 point) { return point + Vec2(667, 375); }
    static void Frame() { Engine::Frame(0.02f); }
    static void Touch(Vec2 at) {
        Input::Press(Pixel(at));
        Frame();
    }
    static void Move(Vec2 to) {
        Input::Move(Pixel(to));
        Frame();
    }
    static void Lift() {
        Input::Release();
        Frame();
    }
    static void Tap(Vec2 at) {
        Touch(at);
        Lift();
    }

    Node* root;
};

}  // namespace engine
