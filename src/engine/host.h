#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace engine {

// What a phone's system would do for the game, asked by class and method name. The window's host does what a desktop
// can; headless, every call is recorded and answered by what a test put there.
struct HostCall {
    std::string className, method;
    std::vector<std::string> arguments;
};

class Host {
public:
    virtual ~Host() = default;
    virtual std::string Call(const HostCall& call);  // recorded; the answer that was set for it, or empty
    virtual void Copy(const std::string& text);      // to the clipboard
    virtual std::string Pasted() const;
    virtual bool OpenAddress(const std::string& address);  // http and https only, never through a shell
    virtual std::string systemLanguage() const;            // setting "language": "zh-CN", "zh-TW", "en" …
    virtual std::string platform() const;                  // setting "platform", "Android"
    virtual bool lowMemory() const { return false; }

    std::vector<HostCall> calls;
    std::function<std::string(const HostCall&)> answer;
    // Told to the game in step 2 of a frame.
    std::function<void(bool background)> paused;
    std::function<void()> quitting, memoryWarning;

    static Host& Current();
    static void Use(std::unique_ptr<Host> host);
};

// Made once and kept in `home`, beside the persistent folder, which a major update empties.
std::string DeviceIdentifier();
std::string DeviceKey();

// Immediate-mode buttons and text fields for developer components; only the window shows them.
namespace Developer {
bool Button(const std::string& text);
void Text(const std::string& text);
std::string Field(const std::string& name, const std::string& text);
void Draw(std::function<void()> panel, const void* owner);  // each frame, until taken back with an empty function
}  // namespace Developer

}  // namespace engine
