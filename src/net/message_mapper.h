#pragma once
// Messages as they travel: records to JSON bodies and back, with whatever is enciphered in them. The client writes
// requests and reads replies and pushes, the server the other way round. A reader gives none and fills `error` when the
// body cannot be deciphered or does not fit; the error never quotes the body.

#include <memory>
#include <string>
#include <string_view>

namespace ZQ {

struct Route;

std::string WriteRequest(const Route& route, const void* request);
std::string WriteReply(const Route& route, const void* reply);
std::string WritePush(const Route& route, const void* push);

std::shared_ptr<void> ReadRequest(const Route& route, std::string_view body, std::string& error);
std::shared_ptr<void> ReadReply(const Route& route, std::string_view body, std::string& error);
std::shared_ptr<void> ReadPush(const Route& route, std::string_view body, std::string& error);

}  // namespace ZQ
