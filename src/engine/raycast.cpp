/*
 * Finds what lies under a point of the screen by sending a ray from a camera through box
 * colliders. For the widget camera the draw list is searched from its end and clips count; for
 * another camera the nearest box wins. PointIn uses the same kind of ray to put a screen point on
 * the plane of a node.
 */
#include <cmath>
#include <limits>

#include "engine/camera.h"
#include "engine/collider.h"
#include "engine/draw_list.h"
#include "engine/input.h"
#include "engine/pointer.h"

namespace engine {
namespace {

struct Ray {
    Vec3 origin{0}, direction{0};

    Vec3 At(float way) const { return origin + direction * way; }
    // The origin moves with the space (w is 1), the direction only turns and scales (w is 0). It
    // is not brought back to length 1, so a way found in the space also holds outside: at scale 2,
    // a box 10 away lies 5 away inside, and the direction is 0.5 long, which gives 10 again.
    Ray In(const Matrix& space) const {
        const Matrix inverse = glm::inverse(space);
        return {Vec3(inverse * Vec4(origin, 1)), Vec3(inverse * Vec4(direction, 0))};
    }
};

Ray Through(const Camera& camera, Vec2 screenPoint) {
    return {camera.ScreenToWorld(Vec3(screenPoint, camera.nearPlane)), camera.RayDirection(screenPoint)};
}

constexpr float none = std::numeric_limits<float>::infinity();

// How far along the ray the box begins, in lengths of its direction.
float WayTo(const BoxCollider& box, const Matrix& matrix, const Ray& ray) {
    // Such a matrix has no usable inverse for Ray::In.
    if (std::abs(glm::determinant(matrix)) < 1e-20f) return none;  // shrunk to nothing
    const Ray local = ray.In(matrix);
    const Vec3 low = box.centre() - box.size() / 2.0f, high = box.centre() + box.size() / 2.0f;
    // Starting at 0 leaves out boxes behind the origin and gives 0 from inside a box. From -5 at
    // speed 1, a box from -1 to 1 is entered at 4 and left at 6.
    float enters = 0, leaves = none;
    for (int axis = 0; axis < 3; ++axis) {
        const float from = local.origin[axis], speed = local.direction[axis];
        // Parallel to these two sides: the ray is between them all the way or not at all.
        if (std::abs(speed) < 1e-12f) {
            if (from < low[axis] || from > high[axis]) return none;
            continue;
        }
        const float a = (low[axis] - from) / speed, b = (high[axis] - from) / speed;
        enters = std::max(enters, std::min(a, b));
        leaves = std::min(leaves, std::max(a, b));
    }
    return enters <= leaves ? enters : none;
}

bool Contains(const Rect& rect, Vec2 point) {
    return point.x >= rect.x && point.x <= rect.x + rect.width && point.y >= rect.y && point.y <= rect.y + rect.height;
}

Hit TopWidget(const Camera* camera, Vec2 screenPoint, unsigned layerMask, float length, const Node* except) {
    if (!camera) return {};
    static DrawList touchable;
    touchable.Fill(DrawList::Of::Touchable);
    const Ray ray = Through(*camera, screenPoint);
    // The last in the list lies on top, so the first hit from the end is the answer.
    for (std::size_t i = touchable.size(); i-- > 0;) {
        const DrawItem& item = touchable[i];
        if (!(MaskOf(item.node->layer()) & layerMask) || (except && item.node->IsBelow(except))) continue;
        const float way = WayTo(*item.node->Get<BoxCollider>(), item.matrix, ray);
        // The test for none is needed, as an endless length is not exceeded by an endless way.
        if (way == none || way > length) continue;
        const Vec3 point = ray.At(way);
        if (item.clip < 0 || Contains(touchable.clips()[static_cast<std::size_t>(item.clip)].rect, Vec2(point)))
            return {item.node, point};
    }
    return {};
}

}  // namespace

Node* WidgetAt(Vec2 screenPoint) { return WidgetBehind(nullptr, screenPoint); }

Node* WidgetBehind(const Node* node, Vec2 screenPoint) {
    return TopWidget(Camera::UI(), screenPoint, everyLayer, none, node).node;
}

Hit Raycast(const Camera* camera, Vec2 screenPoint, unsigned layerMask, float length) {
    if (!camera) return {};
    if (camera == Camera::UI()) return TopWidget(camera, screenPoint, layerMask, length, nullptr);
    const Ray ray = Through(*camera, screenPoint);
    const BoxCollider* nearest = nullptr;
    float way = length;
    for (const BoxCollider* box : BoxCollider::All()) {
        if (!(MaskOf(box->node()->layer()) & layerMask)) continue;
        // Only a smaller way counts, so a box exactly at the length is not hit, and a miss, being
        // infinite, never is.
        if (const float its = WayTo(*box, box->node()->matrix(), ray); its < way) {
            nearest = box;
            way = its;
        }
    }
    return nearest ? Hit{nearest->node(), ray.At(way)} : Hit{};
}

Vec3 PointIn(const Node* space, Vec2 screenPoint) {
    const Camera* camera = Camera::UI();
    if (!camera) return Vec3(0);
    const Ray ray = Through(*camera, screenPoint).In(space ? space->matrix() : Matrix(1));
    // Goes to where z is 0 in the node's space: from z 10 with direction z -2 the way is 5. A ray
    // parallel to the plane gives its origin.
    return std::abs(ray.direction.z) < 1e-12f ? ray.origin : ray.At(-ray.origin.z / ray.direction.z);
}

}  // namespace engine
