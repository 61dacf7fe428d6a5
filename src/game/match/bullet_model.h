#pragma once
#include "battle/view.h"
#include "engine/node.h"

namespace ZQ {

// What is seen of a bullet: one that has no picture flies unseen, but still shows where it hits.
class BulletModel : public BulletLook {
public:
    BulletModel(const Bullet& bullet, engine::Node* parent);

    void Placed() override;
    void Hit(const Character* target) override;
    void Ended() override;
    void RenderFrameUpdate() override;
    bool ended() const { return _ended; }

private:
    const Bullet* _bullet;
    engine::Ref<engine::Node> _effect;
    engine::Vec3 _renderPos{0};
    bool _ended = false;
};

}  // namespace ZQ
