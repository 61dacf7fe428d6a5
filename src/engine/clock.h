#pragma once

namespace engine {

// The frame's clocks. Tests set each of them by the duration that they hand to Engine::Frame.
struct Clock {
    float frame = 0;       // duration of this frame in game time: at most longestFrame before the scale applies
    float realFrame = 0;   // the same in real time
    double now = 0;        // game time since start
    double realNow = 0;    // real time since start
    double windowNow = 0;  // what windows wait by: game time, but real time while that stands still
    long long number = 0;  // of this frame
    float scale = 1;       // 0 stops game time; every scene switch sets it to 1
    static constexpr float fixedStep = 0.02f;
    static constexpr float longestFrame = 1.0f / 3;
};

Clock& Time();

// Random numbers for looks, never for battle rules.
int RandomInt(int from, int below);
float RandomFloat(float from, float to);  // both ends can occur
void SeedRandom(unsigned seed);

}  // namespace engine
