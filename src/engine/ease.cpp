/*
 * Turns a share of the time, held within 0…1, into a share of the way by plain formulas that keep
 * no state.
 */
#include "engine/ease.h"

#include <algorithm>
#include <cmath>

namespace engine {

float Eased(Ease ease, float part) {
    const float t = std::clamp(part, 0.0f, 1.0f), left = 1 - t;
    switch (ease) {
        case Ease::Smooth:
            return t * t * (3 - 2 * t);
        case Ease::Linear:
            return t;
        case Ease::In:
            return t * t;
        case Ease::Out:
            return 1 - left * left;
        case Ease::Back:
            // Passes 1 before it returns: t = 0.6 gives 1 - 0.16 * (1 - 1.62), about 1.1.
            return 1 - left * left * (1 - 2.7f * t);
        case Ease::Bounce: {
            // Each rebound is half as long and a quarter as high as the one before.
            float top = 0, half = 0.4f;
            // The arcs cover t from 0 to 0.4, 0.8 and 1; between them the value drops to 0.75,
            // then to about 0.94.
            for (int rebound = 0; rebound < 3; ++rebound) {
                const float away = (t - top) / half;
                if (away <= 1) return 1 - (1 - away * away) * half * half / 0.16f;
                top += half * 1.5f;
                half /= 2;
            }
            return 1;
        }
        case Ease::Jump:
            return t < 1 ? 0 : 1;
    }
    return t;
}

}  // namespace engine
