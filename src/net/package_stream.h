#pragma once
// What both ends of a connection share: packages over one socket, and the heartbeat. Only the protocol client and the
// listening side include this. It lives on one thread, that of its io_context.

#include <array>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/steady_timer.hpp>
#include <deque>
#include <memory>
#include <string>

#include "net/pomelo_codec.h"
#include "net/traffic.h"

namespace ZQ {

class PackageStream : public std::enable_shared_from_this<PackageStream> {
public:
    using Socket = boost::asio::ip::tcp::socket;

    PackageStream(Socket socket, std::size_t limit) : _socket(std::move(socket)), _reader(limit) {}
    virtual ~PackageStream() = default;
    PackageStream(const PackageStream&) = delete;

    // Closes the connection when the body is too long for a package, or when the peer reads nothing any more.
    void Send(PackageType type, std::string_view body = {});
    void Close(const std::string& reason);   // at once
    void Refuse(const std::string& reason);  // the same, with a log line: the peer sent nonsense
    void CloseWhenSent();                    // lets the peer read what was sent; hears nothing any more

protected:
    virtual void OnPackage(const Package& package) = 0;    // all but heartbeats
    virtual void OnClosed(const std::string& reason) = 0;  // once

    Socket& socket() { return _socket; }
    void Read();                                                                 // from now on
    void StartHeartbeat(std::chrono::milliseconds interval);                     // 0: none
    void CloseAfter(std::chrono::milliseconds time, const std::string& reason);  // unless the heartbeat starts before

    Traffic::Share traffic;

private:
    void Write();
    void AnswerHeartbeat();
    void ExpectPackage();
    void RefuseSoon(const std::string& reason);

    Socket _socket;
    PackageReader _reader;
    std::array<char, 16384> _received;
    std::deque<std::string> _toSend;  // the first is on its way
    std::size_t _bytesToSend = 0;
    boost::asio::steady_timer _beat{_socket.get_executor()}, _silence{_socket.get_executor()};
    std::chrono::milliseconds _interval{0};
    bool _closed = false, _ending = false;
};

}  // namespace ZQ
