// Until cameras, springs and sounds are written: this file then goes.
#include "engine/widget.h"  // names Material, which render.h needs

#include "engine/animation.h"
#include "engine/camera.h"
#include "engine/render.h"
#include "engine/sound.h"

namespace engine {
Vec3 Camera::RayDirection(Vec2) const { return {0, 0, 1}; }
Vec3 Camera::ScreenToWorld(Vec3 screen) const { return screen; }
Camera* Camera::UI() { return nullptr; }
void Camera::Enabled() {}
void Camera::Disabled() {}
Spring* Spring::Begin(Node*, Vec3, float) { return nullptr; }
void Spring::Enabled() {}
void Spring::Disabled() {}
std::shared_ptr<Texture> Texture::Picture(const std::string&) { return nullptr; }
void PlaySound(const std::shared_ptr<const SoundClip>&, float) {}
}  // namespace engine
