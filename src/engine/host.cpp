/*
 * Stands in for the phone's system: records the calls made to it, opens web addresses, and keeps
 * the identity of this device in a file. One current host is held at a time, and the window's host
 * replaces the clipboard and the opening of addresses with those of the desktop. The device is
 * read through TheDevice, which caches it, makes the file when it is missing, and leaves a damaged
 * one untouched.
 */
#include "engine/host.h"

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstdio>
#include <random>
#include <thread>

#include "base/files.h"
#include "base/json.h"
#include "base/language.h"
#include "base/log.h"
#include "base/setting.h"
#include "base/text.h"
#include "engine/window/window.h"

namespace engine {
namespace {

class WindowHost : public Host {
public:
    void Copy(const std::string& text) override { Window::Copy(text); }
    std::string Pasted() const override { return Window::Pasted(); }

private:
    // Not through a shell: whatever the address holds stays one argument.
    bool Open(std::string address) override {
        std::string program = "xdg-open";
        // The list of arguments has to end with a null pointer, and the call wants writable
        // strings.
        char* const arguments[] = {program.data(), address.data(), nullptr};
        pid_t process = 0;
        if (::posix_spawnp(&process, program.c_str(), nullptr, nullptr, arguments, environ) != 0) {
            ZQ::EngineLog("cannot open ", address);
            return false;
        }
        // A child that has ended remains as a zombie until someone waits for it; a thread of its
        // own does so without holding up the game.
        std::thread([process] { ::waitpid(process, nullptr, 0); }).detach();  // it may stay as long as the browser
        return true;
    }
};

std::unique_ptr<Host>& TheHost() {
    static std::unique_ptr<Host> host = std::make_unique<Host>();
    return host;
}

bool IsWebAddress(const std::string& address) {
    const std::string start = ZQ::ToLower(address.substr(0, 8));
    return (start.starts_with("http://") || start == "https://") &&
           std::ranges::all_of(address, [](char c) { return static_cast<unsigned char>(c) > ' ' && c != 0x7f; });
}

struct Device {
    std::string identifier, key;  // in hexadecimal digits
};
BOOST_DESCRIBE_STRUCT(Device, (), (identifier, key))

std::string RandomDigits(std::size_t count) {
    std::random_device random;
    std::string digits(count, '0');
    // Four random bits choose each digit, so 32 digits carry 128 bits.
    for (char& digit : digits) digit = "0123456789abcdef"[random() & 15];
    return digits;
}

bool AreDigits(const std::string& text, std::size_t count) {
    return text.size() == count && text.find_first_not_of("0123456789abcdef") == text.npos;
}

// Two games that start at once use the same: the first whose file is in place.
bool MakeDevice(const std::string& path) {
    // The process number gives each running game a file of its own to write, and the real path
    // never shows a half-written one.
    const std::string made = ZQ::Str(path, ".", ::getpid());
    if (!ZQ::WriteWholeFile(made, ZQ::ToJson(Device{RandomDigits(32), RandomDigits(64)}))) return false;
    // link fails when the path already exists, so a second game cannot replace the first one's
    // file. EEXIST therefore counts as success, and the caller reads whichever file is there.
    if (::link(made.c_str(), path.c_str()) == 0 || errno == EEXIST) return ::unlink(made.c_str()) == 0;
    return ::rename(made.c_str(), path.c_str()) == 0;  // not every disk has links
}

DeviceFault Read(const std::string& path, Device& device) {
    // A new device is made only where no file exists; one that exists but cannot be used is
    // reported instead.
    if (ZQ::IsMissing(path) && !MakeDevice(path)) return DeviceFault::Unwritable;
    const std::optional<std::string> text = ZQ::ReadWholeFile(path);
    const std::optional<Device> kept = text ? ZQ::FromJson<Device>(*text) : std::nullopt;
    // Lengths and digits are checked here, so DeviceKey can convert pairs without meeting a bad
    // character.
    if (kept && AreDigits(kept->identifier, 32) && AreDigits(kept->key, 64)) {
        device = *kept;
        return DeviceFault::None;
    }
    ZQ::EngineLog(path, text ? " is damaged" : " cannot be read");
    return text ? DeviceFault::Damaged : DeviceFault::Unreadable;
}

// Read anew until it can be used.
const Device& TheDevice(DeviceFault* why = nullptr) {
    static std::string home;
    static Device device;
    DeviceFault fault = DeviceFault::None;
    // The home path can change while the program runs, and then the device is read again. An empty
    // key marks a failed read, so the next call tries once more.
    if (home != ZQ::HomePath() || device.key.empty()) {
        home = ZQ::HomePath();
        fault = Read(DeviceFile(), device);
        // Read leaves the device alone when it fails, so that of an earlier home must be cleared
        // here.
        if (fault != DeviceFault::None) device = {};
    }
    if (why) *why = fault;
    return device;
}

}  // namespace

std::string Host::Call(const HostCall& call) {
    constexpr std::size_t kept = 100;
    // The oldest call makes room, so the list never grows past 100 through here.
    if (calls.size() == kept) calls.erase(calls.begin());
    calls.push_back(call);
    return answer ? answer(call) : "";
}

bool Host::OpenAddress(const std::string& address) {
    if (!IsWebAddress(address)) {
        ZQ::EngineLog("refused to open ", address);
        return false;
    }
    Call({"Host", "OpenAddress", {address}});
    return Open(address);
}

std::string Host::systemLanguage() const { return ZQ::ChosenLanguage(); }
std::string Host::platform() const { return ZQ::Setting("platform", "Android"); }

Host& Host::Current() { return *TheHost(); }
// A null host is replaced by a recording one, so Current always has something to refer to.
void Host::Use(std::unique_ptr<Host> host) { TheHost() = host ? std::move(host) : std::make_unique<Host>(); }

std::unique_ptr<Host> MakeWindowHost() { return std::make_unique<WindowHost>(); }

std::string DeviceFile() { return ZQ::HomePath() + "/device.json"; }

DeviceFault FindDeviceFault() {
    DeviceFault fault;
    TheDevice(&fault);
    return fault;
}

std::string DeviceIdentifier() { return TheDevice().identifier; }
std::string DeviceKey() {
    std::string key;
    const std::string& digits = TheDevice().key;
    // Two digits make one byte: "4a" becomes 74, and 64 digits become 32 bytes. An empty key gives
    // an empty string.
    for (std::size_t i = 0; i < digits.size(); i += 2)
        key += static_cast<char>(std::stoi(digits.substr(i, 2), nullptr, 16));
    return key;
}

}  // namespace engine
