#pragma once
#include "engine/lists.h"
#include "engine/render.h"

namespace ZQ {

// On a model that is shown in a window: it ends where the panel around it ends, as widgets do.
class ModelClip : public engine::Component {
public:
    void UpdateClip(const engine::Panel* panel);

protected:
    void Started() override;

private:
    void OnClipMoved() { UpdateClip(m_panel); }

    engine::Ref<engine::Panel> m_panel;
    std::shared_ptr<engine::Material> m_material;

    BOOST_DESCRIBE_CLASS(ModelClip, (), (), (), ())
};

}  // namespace ZQ
