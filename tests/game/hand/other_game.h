#pragma once
// A second game on the journey's server, in a process of its own, with its own folder, hand and eye. The frames of both
// pass together, whichever of them acts.
//
//     OtherGame bob;
//     bob.Do([] { LogIn(); Tap("FriendButton"); });
//     const int number = bob.Do([] { return Accout::numberID(); });
//
// What it is to do crosses into the other process as it is: the function may capture numbers by value, no text and no
// reference. It may answer anything of the same kind, or a text. What concerns the server stays with the first game.

#include <array>
#include <bit>
#include <cstring>
#include <string>
#include <type_traits>

namespace ZQ::Hand {

class OtherGame {
public:
    OtherGame();  // with the journey's settings; the game in it has not started yet
    ~OtherGame();
    OtherGame(const OtherGame&) = delete;

    template <class Action>
    auto Do(Action action) {
        static_assert(std::is_trivially_copyable_v<Action>, "capture numbers only");
        using Result = decltype(action());
        const Script script = [](const std::string& captured) -> std::string {
            if constexpr (std::is_void_v<Result>)
                return FromBytes<Action>(captured)(), "";
            else
                return ToBytes(FromBytes<Action>(captured)());
        };
        [[maybe_unused]] const std::string answer = Run(script, ToBytes(action));
        if constexpr (!std::is_void_v<Result>) return FromBytes<Result>(answer);
    }

    void Kill();  // without warning; the next Do finds a new process with the same folder

    bool isAsleep = false;  // its frames do not pass, while the world goes on

    // For the frames of the journey.
    void RunFrame(int milliseconds);
    long long traffic();

private:
    using Script = std::string (*)(const std::string& captured);

    template <class T>
    static std::string ToBytes(const T& value) {
        if constexpr (std::is_same_v<T, std::string>)
            return value;
        else
            return {reinterpret_cast<const char*>(&value), sizeof value};
    }
    template <class T>
    static T FromBytes(const std::string& bytes) {
        if constexpr (std::is_same_v<T, std::string>) {
            return bytes;
        } else {
            std::array<char, sizeof(T)> raw;
            std::memcpy(raw.data(), bytes.data(), raw.size());
            return std::bit_cast<T>(raw);
        }
    }

    struct Word;
    friend int PlayOtherGame();
    void Launch();
    std::string Run(Script script, const std::string& captured);
    Word Ask(const Word& question);

    const std::string _home;
    int _process = 0, _socket = -1;
    long long _traffic = 0;
    bool _isTrafficNew = false;
};

}  // namespace ZQ::Hand
