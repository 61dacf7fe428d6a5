#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/handlers.h"

namespace engine {

// What a phone's system would do for the game, asked by class and method name.
struct HostCall {
    std::string className, method;
    std::vector<std::string> arguments;
};

// This one records every call and answers what a test put there. The window's does what a desktop can.
class Host {
public:
    virtual ~Host() = default;
    std::string Call(const HostCall& call);  // recorded; the answer that was set for it, or empty
    virtual void Copy(const std::string& text) { _copied = text; }  // to the clipboard
    virtual std::string Pasted() const { return _copied; }
    bool OpenAddress(const std::string& address);  // http and https only; recorded
    std::string systemLanguage() const;            // setting "language": "zh-CN", "zh-TW", "en" …
    std::string platform() const;                  // setting "platform", "Android"

    std::vector<HostCall> calls;  // the latest
    std::function<std::string(const HostCall&)> answer;
    // Told to the game in step 2 of a frame.
    Handlers paused, resumed, quitting, memoryWarning;

    static Host& Current();
    static void Use(std::unique_ptr<Host> host);  // none: a recording one

protected:
    virtual bool Open(std::string /*address*/) { return true; }

private:
    std::string _copied;
};

std::unique_ptr<Host> MakeWindowHost();  // the system's clipboard and browser

// Made once and kept in `home`, beside the persistent folder, which a major update empties. A file that cannot be used
// stays as it is, and both are empty: whoever got others in their place would be another player.
std::string DeviceIdentifier();
std::string DeviceKey();  // 32 bytes
std::string DeviceFile();
enum class DeviceFault { None, Damaged, Unreadable, Unwritable };
DeviceFault FindDeviceFault();

}  // namespace engine
