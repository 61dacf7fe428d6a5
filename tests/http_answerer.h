/*
 * Accepts connections one after another on a loopback port, reads one request from each and writes
 * back what the given function returns. The constructor starts a thread that stays in Run until
 * the destructor shuts down the listening socket and joins it. That one thread does everything in
 * turn, so a slow answer holds up the next connection, and whatever the function shares with the
 * test has to be handed over between threads.
 */
#pragma once
#include <sys/socket.h>

#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/read.hpp>
#include <boost/asio/read_until.hpp>
#include <boost/asio/write.hpp>
#include <functional>
#include <list>
#include <string>
#include <thread>

namespace ZQ {

// A web server on this machine that answers what a test says, one request a connection.
class HttpAnswerer {
public:
    struct Request {
        std::string head;  // the request line and the headers
        std::string body;
        std::string path() const {
            // The path lies between the first two spaces: "GET /shop HTTP/1.1" gives "/shop".
            const auto begin = head.find(' ') + 1;
            return head.substr(begin, head.find(' ', begin) - begin);
        }
    };
    // Runs on the server's thread. All that is sent, headers included; empty: the client waits for ever.
    using Answer = std::function<std::string(const Request&)>;

    static std::string Success(const std::string& body) { return Reply("200 OK", body.size(), body); }
    static std::string Reply(const std::string& status, std::size_t length, const std::string& body) {
        return "HTTP/1.1 " + status + "\r\nConnection: close\r\nContent-Length: " + std::to_string(length) +
               "\r\n\r\n" + body;
    }

    explicit HttpAnswerer(Answer answer) : _answer(std::move(answer)), _thread([this] { Run(); }) {}
    ~HttpAnswerer() {
        // A blocked accept fails once the socket is shut down, and Run returns on that failure.
        // Without it the join would wait for ever.
        shutdown(_acceptor.native_handle(), SHUT_RDWR);
        _thread.join();
    }

    std::string url() const { return "http://127.0.0.1:" + std::to_string(_acceptor.local_endpoint().port()); }

private:
    using Tcp = boost::asio::ip::tcp;

    void Run() {
        boost::system::error_code failure;
        // Keeps unanswered connections open until Run returns. A socket left in the loop would be
        // closed at the end of its round, and the client would see an end instead of silence.
        std::list<Tcp::socket> silent;
        for (;;) {
            Tcp::socket socket(_context);
            _acceptor.accept(socket, failure);
            if (failure) return;
            Request request;
            const auto text = boost::asio::dynamic_buffer(request.head);
            // The read may go past the blank line, so what follows the returned count is already
            // the beginning of the body.
            const std::size_t head = boost::asio::read_until(socket, text, "\r\n\r\n", failure);
            if (failure) continue;
            request.body = request.head.substr(head);
            request.head.resize(head);
            if (const auto length = request.head.find("Content-Length: "); length != std::string::npos) {
                // 16 is the length of "Content-Length: ". With 50 bytes announced and 20 already
                // here, 30 are still to be read.
                const std::size_t left = std::stoul(request.head.substr(length + 16)) - request.body.size();
                boost::asio::read(socket, boost::asio::dynamic_buffer(request.body),
                                  boost::asio::transfer_exactly(left), failure);
            }
            const std::string answer = _answer(request);
            boost::asio::write(socket, boost::asio::buffer(answer), failure);
            if (answer.empty()) silent.push_back(std::move(socket));
        }
    }

    Answer _answer;
    boost::asio::io_context _context;
    Tcp::acceptor _acceptor{_context, {boost::asio::ip::address_v4::loopback(), 0}};
    // Must stay the last member: the thread uses the answer, the context and the acceptor as soon
    // as it starts.
    std::thread _thread;
};

}  // namespace ZQ
