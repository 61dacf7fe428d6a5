#pragma once
// Watches every journey: no label shows a text id or an unfilled "{0}", none is cut off or shrunk too far, every
// picture exists, no list rests beyond its content, and nothing is logged that was not announced. With the setting
// "pictures" it keeps what it sees, and with "windows" it adds the name of every window that it sees to that file.

#include <map>
#include <memory>
#include <mutex>
#include <set>
#include <string>
#include <vector>

#include "base/log.h"
#include "engine/geometry.h"

namespace engine {
class BackEnd;
class Label;
class Node;
}  // namespace engine

namespace ZQ::Hand {

class Eye {
public:
    Eye();
    ~Eye();  // tells what was logged

    std::unique_ptr<engine::BackEnd> Open();  // at a game's start; none without "pictures" or "drawEvery"
    void Close();

    void Glance();  // after every frame: looks now and then, and at a window that has just come to rest
    void Look();    // at every step
    void Keep(const std::string& name);  // the screen as a picture

    void Typed(const std::string& text) { _typed.insert(text); }
    void Announce(const std::string& part) { _announced.push_back(part); }
    void Withdraw(const std::string& part) { std::erase(_announced, part); }
    void TellLog();  // the lines so far that were not announced
    bool WasLogged(const std::string& part);

private:
    void Check();
    void Check(const engine::Label& label);
    void CheckLists();
    void Complain(const engine::Node* node, const std::string& fault);
    void KeepIfNew();
    void ListWindows();

    std::set<std::string> _typed, _complaints;
    std::vector<std::string> _announced, _logged;
    std::mutex _logging;
    LogCapture _capture;
    std::map<const engine::Node*, double> _shownSince;  // windows, in real time
    std::vector<std::pair<const engine::Node*, engine::Vec3>>
        _beyond;  // lists that stood beyond their content, and where
    double _lastCheck = 0;
};

std::vector<engine::Node*> ShownWindows();  // the topmost last
std::string PathOf(const engine::Node* node);

}  // namespace ZQ::Hand
