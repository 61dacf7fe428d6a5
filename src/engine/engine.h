#pragma once
// One engine a process. A frame, in this order:
//  1 clocks  2 calls handed over by the host  3 input and the widget events it causes  4 fixed steps that are due
//  5 Started of new components, until none is left  6 Frame, in order of creation  7 routines that are due, in order of
//  their start  8 tweens, springs, clips and their marks  9 LateFrame  10 scene switch, memory of destroyed nodes
//  11 drawing

#include <functional>
#include <memory>
#include <string>

namespace engine {

class Camera;
class Texture;
struct Material;

// What shows the scene and brings input: the window. Headless there is none, and everything else is the same.
class BackEnd {
public:
    virtual ~BackEnd() = default;
    virtual bool Poll() = 0;                  // hands input to engine/input.h; false when the window was closed
    virtual void Render(Camera& camera) = 0;  // what it sees, into its target
    virtual void Copy(const Texture& from, Texture& to, const Material& material, int pass) = 0;
    virtual void Draw() = 0;  // after all cameras: shows the finished picture
    virtual bool SavePicture(const std::string& file) = 0;
    virtual void Resize(int width, int height) = 0;  // the window; the game's screen in it stays 16:9
};

class Engine {
public:
    static void Start(std::unique_ptr<BackEnd> backEnd = nullptr);  // clocks at 0, no scene
    static void Stop();                                             // destroys every node, kept ones too
    static BackEnd* backEnd();

    // One frame of that many seconds. False once the program is to end.
    static bool Frame(float seconds);
    // Frames at the target rate until the program ends.
    static void Run();
    static void Quit();
    static void TargetRate(int framesPerSecond);

    static int screenWidth();
    static int screenHeight();
    static void Screen(int width, int height);  // headless; the window reports its own

    // Runs the function in step 2 of a coming frame. The only call that other threads may make.
    static void Post(std::function<void()> call);

private:
    static void RunFixedSteps();
    static void RunStarted();
    static void FreeDead();
};

}  // namespace engine
