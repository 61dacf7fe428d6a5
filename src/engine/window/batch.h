#pragma once
#include <cstdint>
#include <vector>

#include "engine/window/polygon.h"

namespace engine {

struct Paint;

// Collects what is drawn from one texture and hands it to OpenGL in few calls.
class Batch {
public:
    Batch();
    ~Batch();
    Batch(const Batch&) = delete;

    // Drawn pictures hold their top row first, as painted ones do: that is the order which software OpenGL copies
    // fastest.
    void Begin(bool topFirst);
    void Use(unsigned texture);                     // from here on
    void Add(Polygon polygon, const Paint& paint);  // in clip space
    void Flush();
    int calls() const { return _calls; }  // since Begin

private:
    struct Vertex {
        Vec4 position;  // there is no depth, so z is 0
        Vec2 texture;
        std::uint32_t colour;
    };

    // What software OpenGL draws at very different speed goes in calls of its own.
    struct Pace {
        bool upright = true, tinted = false;
        bool operator==(const Pace&) const = default;
    };
    void Change(Pace pace);

    std::vector<Vertex> _vertices;
    Pace _pace;
    float _up = 1;
    unsigned _texture = 0, _tintedProgram, _plainProgram, _arrays = 0, _buffer = 0;
    int _calls = 0, _turns = 0;  // the latter from one pace to another
};

}  // namespace engine
