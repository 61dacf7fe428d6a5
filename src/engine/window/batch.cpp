#include "engine/window/batch.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <cstddef>

#include "base/log.h"
#include "engine/window/canvas.h"

namespace engine {
namespace {

// Corners. Software OpenGL cuts a larger call in the middle of a rectangle, and then draws all of it the slow way.
constexpr std::size_t largestCall = 4080;

// The tint comes first: in the other order, the quick way of Mesa 22's software OpenGL mixes the two up.
const char* const vertexShader = R"(#version 330
layout(location = 0) in vec4 position;
layout(location = 1) in vec2 texture;
layout(location = 2) in vec4 colour;
out vec4 tint;
out vec2 place;
void main() { gl_Position = position; tint = colour; place = texture; }
)";

const char* const tintedShader = R"(#version 330
in vec4 tint;
in vec2 place;
out vec4 colour;
uniform sampler2D pictures;
void main() { colour = texture(pictures, place) * tint; }
)";

// Where nothing is tinted, as on most screens: half the work for software OpenGL.
const char* const plainShader = R"(#version 330
in vec2 place;
out vec4 colour;
uniform sampler2D pictures;
void main() { colour = texture(pictures, place); }
)";

unsigned MakeProgram(const char* pixelShader) {
    const unsigned program = glCreateProgram();
    for (const auto& [kind, source] : {std::pair(GL_VERTEX_SHADER, vertexShader), {GL_FRAGMENT_SHADER, pixelShader}}) {
        const unsigned shader = glCreateShader(kind);
        glShaderSource(shader, 1, &source, nullptr);
        glCompileShader(shader);
        glAttachShader(program, shader);
        glDeleteShader(shader);
    }
    glLinkProgram(program);
    int linked = 0;
    glGetProgramiv(program, GL_LINK_STATUS, &linked);
    char problem[500] = "";
    if (!linked) glGetProgramInfoLog(program, sizeof problem, nullptr, problem);
    if (!linked) ZQ::EngineLog("the drawing program does not link: ", static_cast<const char*>(problem));
    return program;
}

}  // namespace

Batch::Batch() : _tintedProgram(MakeProgram(tintedShader)), _plainProgram(MakeProgram(plainShader)) {
    glGenVertexArrays(1, &_arrays);
    glBindVertexArray(_arrays);
    glGenBuffers(1, &_buffer);
    glBindBuffer(GL_ARRAY_BUFFER, _buffer);
    const auto attribute = [](int index, int count, GLenum type, std::size_t offset) {
        glEnableVertexAttribArray(index);
        glVertexAttribPointer(index, count, type, type == GL_UNSIGNED_BYTE, sizeof(Vertex),
                              reinterpret_cast<void*>(offset));
    };
    attribute(0, 4, GL_FLOAT, offsetof(Vertex, position));
    attribute(1, 2, GL_FLOAT, offsetof(Vertex, texture));
    attribute(2, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, colour));
}

Batch::~Batch() {
    glDeleteBuffers(1, &_buffer);
    glDeleteVertexArrays(1, &_arrays);
    glDeleteProgram(_tintedProgram);
    glDeleteProgram(_plainProgram);
}

void Batch::Begin(bool topFirst) {
    _up = topFirst ? -1 : 1;
    _calls = _turns = 0;
    _pace = {};
    glBindVertexArray(_arrays);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
}

void Batch::Use(unsigned texture) {
    if (texture != _texture) Flush();
    _texture = texture;
}

// Upright rectangles take a fraction of the time of anything else, and so do plain ones beside tinted ones. Where both
// kinds take turns all the time, going from one to the other would cost more than it saves.
void Batch::Change(Pace pace) {
    constexpr int mostTurns = 16;
    if (pace == _pace) return;
    if (_turns < mostTurns) {
        _turns += !_vertices.empty();
        Flush();
        // One leaning picture slows down all that is drawn around it in the same go.
        if (pace.upright != _pace.upright) glFlush();
        _pace = pace;
    }
    _pace.tinted |= pace.tinted;
}

void Batch::Add(Polygon polygon, const Paint& paint) {
    polygon.Align();
    constexpr float small = 0.02f;  // and not worth a go of its own
    Change({polygon.IsUpright() || polygon.ShareOfTarget() < small,
            paint.glow || paint.tint != ZQ::Colour() || polygon.Fades()});
    const auto byte = [](float part) { return static_cast<std::uint32_t>(std::clamp(part, 0.0f, 1.0f) * 255 + 0.5f); };
    const auto vertex = [&](int i) {
        const Corner& corner = polygon.corners[i];
        const float alpha = std::clamp(paint.tint.a * corner.fade, 0.0f, 1.0f);
        const std::uint32_t colour = byte(paint.tint.r * alpha) | byte(paint.tint.g * alpha) << 8 |
                                     byte(paint.tint.b * alpha) << 16 | (paint.glow ? 0 : byte(alpha) << 24);
        _vertices.push_back({corner.at * Vec4(1, _up, 1, 1), corner.texture, colour});
    };
    for (int i = 1; i + 1 < polygon.count; i += 2) {
        if (_vertices.size() >= largestCall) Flush();
        for (const int corner : {0, i, i + 1, 0, i + 1, std::min(i + 2, polygon.count - 1)}) vertex(corner);
    }
}

void Batch::Flush() {
    if (_vertices.empty()) return;
    glUseProgram(_pace.tinted ? _tintedProgram : _plainProgram);
    glBindTexture(GL_TEXTURE_2D, _texture);
    glBindBuffer(GL_ARRAY_BUFFER, _buffer);
    glBufferData(GL_ARRAY_BUFFER, _vertices.size() * sizeof(Vertex), _vertices.data(), GL_STREAM_DRAW);
    glDrawArrays(GL_TRIANGLES, 0, static_cast<int>(_vertices.size()));
    _vertices.clear();
    ++_calls;
}

}  // namespace engine
