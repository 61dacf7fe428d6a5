/*
 * Empties a dying object's Life, which its last holder deletes.
 */
#include "engine/object.h"

namespace engine {

Object::~Object() {
    _life->object = nullptr;
    if (--_life->holders == 0) delete _life;
}

}  // namespace engine
