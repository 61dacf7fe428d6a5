#pragma once
#include <vector>

#include "engine/component.h"
#include "engine/geometry.h"

namespace engine {

// A box in its node's space. `enabled` off: touches go through. Until it gets a size of its own it is the rectangle of
// the widget on its node, or what the panel on it shows.
class BoxCollider : public Component {
public:
    Vec3 centre() const;
    void centre(Vec3 value);
    Vec3 size() const;
    void size(Vec3 value);

    static const std::vector<BoxCollider*>& All();  // the active ones

protected:
    void Enabled() override;
    void Disabled() override;

    Vec3 _centre{0}, _size{0};

    BOOST_DESCRIBE_CLASS(BoxCollider, (), (), (_centre, _size), ())
};

}  // namespace engine
