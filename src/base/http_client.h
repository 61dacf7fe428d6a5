#pragma once
#include <functional>
#include <memory>
#include <string>

namespace ZQ {

struct HttpRequest {
    std::string url;  // http or https; redirections are followed within these
    std::string body;
    std::string contentType;  // with one, the body is posted; without, this is a download

    std::function<void(int percent)> onProgress;  // of the answer, as far as the server tells its length
};

struct HttpAnswer {
    std::string body;
    std::string error;  // empty: the body has arrived whole, and the server calls it a success
};

// Downloads and posts on one thread of its own, several at a time. All functions that it is given run through `post`,
// which hands them to the thread that wants them:
//   HttpClient client([](auto action) { PomeloMsgRecver::instance->RecvMsg(std::move(action)); });
//   client.Send({.url = address}, [](const HttpAnswer& answer) { … });
// Nothing is tried again. Whoever stores a download checks its digest first; WriteWholeFile does the rest.
class HttpClient {
public:
    using Post = std::function<void(std::function<void()>)>;

    explicit HttpClient(Post post, int secondsWithoutData = 30);  // after which a transfer has failed
    ~HttpClient();  // breaks off what is under way; nothing is posted any more

    void Send(HttpRequest request, std::function<void(const HttpAnswer&)> done);  // done runs once

private:
    class Worker;
    std::unique_ptr<Worker> _worker;
};

}  // namespace ZQ
