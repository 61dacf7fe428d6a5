// Sounds from their description: SoundClip::samples().

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <mutex>
#include <numbers>
#include <span>
#include <sstream>

#include "base/log.h"
#include "engine/sound.h"

namespace engine {
namespace {

constexpr float rate = soundRate;

struct Partial {
    float ratio, level;  // to the note's pitch and volume
    float fading;        // a second; 0 holds on
};

struct Instrument {
    std::string_view name;
    float attack, release;  // seconds
    std::vector<Partial> partials;
};

const std::vector<Instrument>& Instruments() {
    static const std::vector<Instrument> instruments = {
        {"soft", 0.012f, 0.08f, {{1, 0.8f, 2.5f}, {2, 0.25f, 4}, {3, 0.08f, 6}}},
        {"bell", 0.002f, 0.5f, {{1, 0.7f, 3}, {2, 0.28f, 4.5f}, {3.01f, 0.12f, 7}, {4.2f, 0.1f, 9}, {5.4f, 0.05f, 13}}},
        {"harp",
         0.003f,
         0.25f,
         {{1, 0.6f, 2.2f}, {2, 0.3f, 3.2f}, {3, 0.17f, 4.5f}, {4, 0.1f, 6}, {5, 0.06f, 8}, {6, 0.04f, 10}}},
        {"flute", 0.05f, 0.12f, {{1, 0.4f, 0}, {1.004f, 0.35f, 0}, {2, 0.14f, 0}, {3, 0.03f, 0}}},
        {"strings",
         0.25f,
         0.4f,
         {{0.998f, 0.3f, 0},
          {1.003f, 0.3f, 0},
          {2.003f, 0.14f, 0},
          {1.996f, 0.14f, 0},
          {3, 0.1f, 0},
          {4.01f, 0.05f, 0}}},
        {"bass", 0.006f, 0.1f, {{1, 0.8f, 1.5f}, {2, 0.3f, 3}, {3, 0.08f, 5}}},
        // A mouth that says "oh" without words.
        {"voice",
         0.03f,
         0.05f,
         {{1, 0.3f, 0}, {2, 0.26f, 0}, {3, 0.3f, 0}, {4, 0.14f, 0}, {5, 0.05f, 0}, {1.01f, 0.1f, 0}, {17, 0.02f, 0}}},
        {"drum", 0.001f, 0.06f, {{1, 0.8f, 9}, {1.59f, 0.3f, 15}, {2.3f, 0.15f, 22}}},
        {"noise", 0.004f, 0.06f, {}},  // around the pitch
    };
    return instruments;
}

// Of a turn of 2^32, which whole numbers go round by themselves.
float Sine(std::uint32_t turned) {
    // The top 12 of the 32 bits choose one of 4096 entries: a quarter turn, 2^30, shifted by 20
    // gives 1024, where the sine is 1.
    static const std::array<float, 4096> table = [] {
        std::array<float, 4096> values{};
        for (std::size_t i = 0; i < values.size(); ++i)
            values[i] = static_cast<float>(std::sin(2 * std::numbers::pi * static_cast<double>(i) / 4096));
        return values;
    }();
    return table[turned >> 20];
}

// What passes around a pitch of white noise.
class NoiseBand {
public:
    float Next(float pitch) {
        _seed = _seed * 1664525u + 1013904223u;
        const float white = static_cast<float>(_seed >> 8) / (1 << 23) - 1;
        // The two sums below feed each other and would grow without end if this factor got too
        // large. Holding the pitch at a seventh of the rate, 6300 Hz, keeps it under 0.87.
        const float tune = 2 * std::sin(std::numbers::pi_v<float> * std::min(pitch, rate / 7) / rate);
        _low += tune * _band;
        _band += tune * (white - _low - 0.9f * _band);
        return 1.6f * _band;
    }

private:
    std::uint32_t _seed = 1;
    float _low = 0, _band = 0;
};

void Sound(const Instrument& instrument, float pitch, float endPitch, float length, std::vector<float>& sound) {
    const auto held = static_cast<std::size_t>(length * rate);
    // The note rings on for six release times after it is let go, by when it has fallen to e^-6,
    // about 0.25 %. A bell with a release of 0.5 s adds 3 s.
    const std::size_t count = held + static_cast<std::size_t>(6 * instrument.release * rate);
    // The factor for one sample. From 440 to 880 in 0.1 s, that is 4410 samples, it is the 4410th
    // root of 2. An `endPitch` of 0 leaves the pitch as it is.
    const float glide = endPitch > 0 ? std::pow(endPitch / pitch, 1 / (length * rate)) : 1;
    sound.assign(count, 0);
    for (const Partial& partial : instrument.partials) {
        // Beyond half the rate a tone would fold back as a wrong, lower one. The higher end of the
        // glide decides: the partial 17 of "voice" is left out above some 1038 Hz.
        if (std::max(pitch, endPitch) * partial.ratio > 0.4f * rate) continue;  // nobody hears it
        // Higher notes fade faster: at 1760 Hz the root is 2, so a partial fades twice as fast as
        // at 440 Hz.
        const float fade = std::exp(-partial.fading * std::sqrt(pitch / 440) / rate);
        float level = partial.level;
        std::uint32_t turned = 0;
        // Part of a turn per sample, in units of 2^-32: 440 Hz gives about 42.9 million.
        float step = pitch * partial.ratio / rate * 0x1p32f;
        for (std::size_t i = 0; i < count && level > 1e-5f; ++i) {
            sound[i] += level * Sine(turned);
            level *= fade;
            turned += static_cast<std::uint32_t>(step);
            if (i < held) step *= glide;
        }
    }
    if (instrument.partials.empty()) {
        NoiseBand noise;
        for (std::size_t i = 0; i < count; ++i) {
            sound[i] = noise.Next(pitch);
            if (i < held) pitch *= glide;
        }
    }
    const float damp = std::exp(-1 / (instrument.release * rate));
    float open = 1;
    for (std::size_t i = 0; i < count; ++i) {
        sound[i] *= open * std::min(1.0f, static_cast<float>(i) / (instrument.attack * rate));
        if (i > held) open = std::max(open * damp, 1e-9f);
    }
}

// "C4", "F#3", "Bb5"; 0 for what is no note.
float Pitch(std::string_view name) {
    // A key's place in this string is its number of half tones above C; the blanks stand for the
    // black keys. "A4" gives 9 + 48 = 57, hence 440 Hz, and "C4" gives 48, about 261.6 Hz.
    constexpr std::string_view keys = "C D EF G A B";
    const std::size_t key = name.empty() ? keys.npos : keys.find(name[0]);
    if (key == keys.npos || name[0] == ' ') return 0;
    int halfTones = static_cast<int>(key);
    name.remove_prefix(1);
    if (name.starts_with('#')) ++halfTones;
    if (name.starts_with('b')) --halfTones;
    if (name.starts_with('#') || name.starts_with('b')) name.remove_prefix(1);
    if (name.size() != 1 || name[0] < '0' || name[0] > '8') return 0;
    halfTones += 12 * (name[0] - '0');
    return 440 * std::exp2(static_cast<float>(halfTones - 57) / 12);
}

// Gives back what was put in some time ago.
class Delay {
public:
    explicit Delay(std::size_t length) : _line(length) {}
    float out() const { return _line[_at]; }
    void In(float sound) {
        _line[_at] = sound;
        if (++_at == _line.size()) _at = 0;
    }

private:
    std::vector<float> _line;
    std::size_t _at = 0;
};

// A small room: echoes that come back ever softer and darker. The other ear hears them a little later.
class Room {
public:
    explicit Room(std::size_t later) {
        for (const std::size_t length : {1423, 1543, 1621, 1733}) _walls.push_back({Delay(length + later), 0});
        for (const std::size_t length : {223, 557}) _corners.emplace_back(length + later);
    }
    float Next(float dry) {
        float wet = 1e-18f;  // keeps the arithmetic from slowing down on vanishing numbers
        for (Wall& wall : _walls) {
            wet += wall.echo.out() / 4;
            // Follows the echo by 60 % of the difference, which dulls quick changes, the high
            // tones. What goes back in is then multiplied by 0.82, so each round is softer than
            // the last and the room falls silent.
            wall.dark += 0.6f * (wall.echo.out() - wall.dark);
            wall.echo.In(dry + 0.82f * wall.dark);
        }
        for (Delay& corner : _corners) {
            // An all-pass: it smears echoes in time yet leaves the strength of each pitch alone.
            // That holds only while both factors are the same 0.5.
            const float out = corner.out() - 0.5f * wet;
            corner.In(wet + 0.5f * out);
            wet = out;
        }
        return wet;
    }

private:
    struct Wall {
        Delay echo;
        float dark;
    };
    std::vector<Wall> _walls;
    std::vector<Delay> _corners;
};

// Mixes a whole clip. Each Play makes a note in _note and AddNote adds it to both sides as often
// as it is needed; Finish must come last, as Echo changes the sides in place.
class Studio {
public:
    explicit Studio(const SoundClip& clip) : _clip(clip), _count(static_cast<std::size_t>(clip.length * rate)) {
        for (auto& side : _sides) side.resize(_count);
    }

    void Play(const Tone& tone) {
        const Instrument* instrument = Find(tone.wave);
        if (!instrument || tone.pitch <= 0 || tone.length <= 0) return;
        Sound(*instrument, tone.pitch, tone.endPitch, std::min(tone.length, _clip.length), _note);
        AddNote(tone.at, tone.volume, 0);
    }

    // Voices sit a little apart; `side` is -1 left, 1 right.
    void Play(const Tune& tune, float side) {
        const Instrument* instrument = Find(tune.wave);
        if (!instrument) return;
        for (const auto& [note, starts] : NotesOf(tune)) {
            const auto& [name, held] = note;
            const float pitch = Pitch(name);
            if (pitch == 0) {
                ZQ::EngineLog("sound ", _clip.name, ": no note is named ", name);
                continue;
            }
            // A gap of 5 % parts a note from the next: two steps of 0.25 s are held for 0.475 s.
            Sound(*instrument, pitch, 0, 0.95f * tune.step * static_cast<float>(held), _note);
            for (const int start : starts) AddNote(tune.at + tune.step * static_cast<float>(start), tune.volume, side);
        }
    }

    std::vector<std::int16_t> Finish() {
        if (_clip.echo > 0) Echo();
        std::vector<std::int16_t> samples(2 * _count);
        // The last 0.02 s, 882 samples, or the whole of a shorter clip, fade out so that a cut
        // note doesn't click. A loop keeps its level, since its end runs into its start.
        const float end = std::min(0.02f * rate, static_cast<float>(_count));
        for (std::size_t i = 0; i < samples.size(); ++i) {
            const float loud = std::clamp(_sides[i % 2][i / 2], -3.0f, 3.0f);
            // Bends loud sums softly: 1 becomes 28/36, about 0.78, and 3 becomes 108/108 = 1.
            // Beyond 3 the curve would rise above 1, hence the clamp.
            const float even = loud * (27 + loud * loud) / (27 + 9 * loud * loud);  // never beyond 1
            const float left = static_cast<float>(_count - i / 2);
            samples[i] = static_cast<std::int16_t>(32767 * even * (_clip.loop ? 1 : std::min(1.0f, left / end)));
        }
        return samples;
    }

private:
    const Instrument* Find(std::string_view name) const {
        const auto found = std::ranges::find(Instruments(), name, &Instrument::name);
        if (found != Instruments().end()) return &*found;
        ZQ::EngineLog("sound ", _clip.name, ": no instrument is named ", name);
        return nullptr;
    }

    // A tune repeats its notes: by name and steps held, with the steps at which each begins.
    static std::map<std::pair<std::string, int>, std::vector<int>> NotesOf(const Tune& tune) {
        std::map<std::pair<std::string, int>, std::vector<int>> notes;
        std::string chord;
        int step = 0, start = 0;
        // Closes the open chord; exchange empties it, so after a rest or a second call there is
        // nothing to add. "C4 - E4+G4 ." gives C4 for 2 steps from 0, and E4 and G4 for 1 step
        // from 2. Lines and repeats don't close it, so "-" at the head of a line holds the last
        // note on.
        const auto end = [&] {
            std::istringstream names(std::exchange(chord, ""));
            for (std::string name; std::getline(names, name, '+');) notes[{name, step - start}].push_back(start);
        };
        for (int time = 0; time < tune.times; ++time)
            for (const std::string& line : tune.notes) {
                std::istringstream words(line);
                for (std::string word; words >> word;) {
                    if (word == "|") continue;
                    if (word != "-") {
                        end();
                        start = step;
                        if (word != ".") chord = word;
                    }
                    ++step;
                }
            }
        end();
        return notes;
    }

    void AddNote(float at, float volume, float side) {
        const float left = volume * (1 - 0.4f * side), right = volume * (1 + 0.4f * side);
        auto place = static_cast<std::size_t>(std::max(at, 0.0f) * rate);
        for (const float sound : _note) {
            if (place >= _count) {
                if (!_clip.loop) return;
                place -= _count;
            }
            _sides[0][place] += left * sound;
            _sides[1][place] += right * sound;
            ++place;
        }
    }

    // What still sounds at the end of a loop is heard at its start.
    void Echo() {
        const std::size_t last = _clip.loop ? std::min<std::size_t>(_count, 2 * soundRate) : 0;
        for (std::size_t ear = 0; ear < 2; ++ear) {
            Room room(23 * ear);
            // Runs up to two seconds of the end through the room and throws the result away, to
            // fill its echoes. It has to come before the next loop, which overwrites the dry
            // sound.
            for (std::size_t i = _count - last; i < _count; ++i) room.Next(_sides[ear][i]);
            for (float& sound : _sides[ear]) sound += _clip.echo * room.Next(sound);
        }
    }

    const SoundClip& _clip;
    std::size_t _count;
    std::array<std::vector<float>, 2> _sides;
    std::vector<float> _note;  // the latest
};

}  // namespace

const std::vector<std::int16_t>& SoundClip::samples() const {
    // Copies of a clip share _made and so its samples. Fields changed after the first call no
    // longer count.
    std::call_once(_made->once, [this] {
        constexpr float longest = 600;
        // Written as a negation so that a length that is not a number is refused too; the samples
        // then stay empty.
        if (!(length > 0 && length < longest)) return;
        Studio studio(*this);
        for (const Tone& tone : tones) studio.Play(tone);
        // Tunes go left, middle, right and left again.
        for (std::size_t i = 0; i < tunes.size(); ++i) studio.Play(tunes[i], static_cast<float>(i % 3) - 1);
        _made->samples = studio.Finish();
    });
    return _made->samples;
}

}  // namespace engine
