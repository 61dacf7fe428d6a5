/*
 * Runs the HTTP client against a small server inside the test, whose answer depends on the path
 * asked for. The client hands its callbacks to the Inbox as actions, and they run when the test's
 * thread calls RunOne, so the tests need no locks for their own variables. Checked are whole
 * answers, failures, redirects, progress and ending the client while requests are under way.
 */
#include "base/http_client.h"

#include <gtest/gtest.h>

#include <condition_variable>
#include <deque>
#include <map>
#include <mutex>

#include "http_answerer.h"
#include "patience.h"

namespace ZQ {
namespace {

// Takes what the client posts to the thread of the test.
class Inbox {
public:
    void Put(std::function<void()> action) {
        const std::scoped_lock guard(_sync);
        _actions.push_back(std::move(action));
        _changed.notify_one();
    }
    bool RunOne() {  // false: nothing came
        std::unique_lock guard(_sync);
        // The condition is looked at before waiting, so an action put in earlier is not missed.
        if (!_changed.wait_for(guard, longestWait, [this] { return !_actions.empty(); })) return false;
        const auto action = std::move(_actions.front());
        _actions.pop_front();
        // The lock is released first because an action may lead to another Put, which needs the
        // same mutex.
        guard.unlock();
        action();
        return true;
    }
    bool empty() {
        const std::scoped_lock guard(_sync);
        return _actions.empty();
    }

private:
    std::mutex _sync;
    std::condition_variable _changed;
    std::deque<std::function<void()>> _actions;
};

class HttpClientTest : public testing::Test {
protected:
    std::unique_ptr<HttpClient> NewClient(int secondsWithoutData) {
        return std::make_unique<HttpClient>([this](std::function<void()> action) { inbox.Put(std::move(action)); },
                                            secondsWithoutData);
    }
    HttpAnswer Fetch(const std::string& url) {
        std::optional<HttpAnswer> answer;
        // The callback writes to a local variable, which works because the loop below runs it
        // within this call.
        client->Send({.url = url}, [&](const HttpAnswer& got) { answer = got; });
        while (!answer && inbox.RunOne()) {
        }
        // This error text is Fetch's own; it tells silence from a failure that the client
        // reported.
        return answer.value_or(HttpAnswer{"", "no answer"});
    }

    // The zero byte near the end shows whether a body is cut where a C string would end. The
    // explicit size 4 keeps that byte in the literal.
    const std::string large = std::string(3'000'000, 'x') + std::string("\0end", 4);
    // Inbox, server and client are destroyed in reverse order, so the client ends first while the
    // inbox it posts to still exists.
    Inbox inbox;
    HttpAnswerer server{[this](const HttpAnswerer::Request& request) -> std::string {
        const std::string path = request.path();
        if (path == "/large") return HttpAnswerer::Success(large);
        if (path == "/gone") return HttpAnswerer::Reply("404 Not Found", 5, "sorry");
        // Announces 100 bytes but sends 10, so the answer breaks off.
        if (path == "/cut") return HttpAnswerer::Reply("200 OK", 100, "half of it");
        if (path == "/moved") return "HTTP/1.1 302 Found\r\nLocation: /there\r\nContent-Length: 0\r\n\r\n";
        // A redirect must not lead from the web to a file on the device; the tests expect a
        // failure here.
        if (path == "/file") return "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\nContent-Length: 0\r\n\r\n";
        if (path == "/silent") return "";
        return HttpAnswerer::Success(request.body + " at " + path);
    }};
    std::unique_ptr<HttpClient> client = NewClient(60);
};

TEST_F(HttpClientTest, AnswersAreWholeOrFailures) {
    EXPECT_EQ(Fetch(server.url() + "/there").body, " at /there");
    EXPECT_EQ(Fetch(server.url() + "/moved").body, " at /there");
    EXPECT_TRUE(Fetch(server.url() + "/large").body == large);
    client = NewClient(1);  // which gives up on a silent server soon
    for (const std::string& url : {server.url() + "/gone", server.url() + "/cut", server.url() + "/file",
                                   server.url() + "/silent", std::string("http://127.0.0.1:1/"),
                                   std::string("file:///etc/hostname"), std::string("no address"), std::string()}) {
        const HttpAnswer answer = Fetch(url);
        EXPECT_NE(answer.error, "") << url;
        EXPECT_NE(answer.error, "no answer") << url;
        // Even where something arrived, such as "sorry" or half a body, a failure hands none of it
        // on.
        EXPECT_EQ(answer.body, "") << url;
    }
}

TEST_F(HttpClientTest, RequestsKeepTheirAnswersApart) {
    std::map<int, std::string> answers;
    for (int i = 0; i < 20; ++i)
        client->Send({.url = server.url() + "/" + std::to_string(i), .body = "b", .contentType = "text/plain"},
                     [&answers, i](const HttpAnswer& answer) { answers[i] += answer.body + answer.error; });
    // Without a progress callback each request posts a single action, so twenty rounds bring all
    // twenty answers.
    for (int i = 0; i < 20; ++i) ASSERT_TRUE(inbox.RunOne());
    for (int i = 0; i < 20; ++i) EXPECT_EQ(answers[i], "b at /" + std::to_string(i));
}

TEST_F(HttpClientTest, ProgressRisesToTheEnd) {
    std::vector<int> percents;
    bool finished = false;
    client->Send({.url = server.url() + "/large",
                  .onProgress =
                      [&](int percent) {
                          // Progress that comes after the answer would be out of order.
                          EXPECT_FALSE(finished);
                          percents.push_back(percent);
                      }},
                 [&](const HttpAnswer&) { finished = true; });
    while (!finished) ASSERT_TRUE(inbox.RunOne());
    EXPECT_TRUE(std::is_sorted(percents.begin(), percents.end()));
    EXPECT_EQ(percents.back(), 100);
}

TEST_F(HttpClientTest, EndsWithRequestsUnderWay) {
    // The server stays silent, so any answer to this request would be wrong, even one posted while
    // the client ends.
    client->Send({.url = server.url() + "/silent"}, [](const HttpAnswer&) { FAIL(); });
    client->Send({.url = "http://no.such.host.invalid/"}, [](const HttpAnswer&) {});
    // Gives both requests time to get under way before the client is destroyed.
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    client.reset();
    while (!inbox.empty()) inbox.RunOne();
}

}  // namespace
}  // namespace ZQ
