#pragma once
#include <map>
#include <string>
#include <vector>

namespace ZQ {

struct ChatMsg {
    int from = 0, to = 0;
    std::string content;
};

// The private lines since the login, by the other player's number, in the order of their arrival.
class ChatModel {
public:
    const ChatMsg& Chat(int friendNumberID, ChatMsg line) {
        return _chatRecords[friendNumberID].emplace_back(std::move(line));
    }

    const std::vector<ChatMsg>& GetHistory(int friendNumberID) const {
        static const std::vector<ChatMsg> none;
        const auto found = _chatRecords.find(friendNumberID);
        return found == _chatRecords.end() ? none : found->second;
    }

private:
    std::map<int, std::vector<ChatMsg>> _chatRecords;
};

}  // namespace ZQ
