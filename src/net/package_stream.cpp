/*
 * Cuts the bytes of one socket into packages, sends queued packages one after another, and closes
 * the connection when the peer stays silent too long. Read starts itself again after each chunk,
 * and Write goes on until _toSend is empty. Their handlers and those of the timers hold a
 * shared_ptr, so the stream must be owned by one and outlives them. _closed stops everything at
 * once; _ending takes no new packages in either direction but lets the queue drain.
 */
#include "net/package_stream.h"

#include <boost/asio/post.hpp>
#include <boost/asio/write.hpp>

#include "base/log.h"

namespace ZQ {
namespace asio = boost::asio;
using boost::system::error_code;

namespace {
constexpr std::size_t longestQueue = 4 << 20;  // bytes behind the package that is on its way
}

void PackageStream::Read() {
    _socket.async_read_some(
        asio::buffer(_received), [this, self = shared_from_this()](error_code failure, std::size_t count) {
            if (_closed) return;
            if (failure) return Close(failure == asio::error::eof ? "transporter closed" : failure.message());
            // Any bytes count as a sign of life, not just heartbeats or whole packages.
            ExpectPackage();
            _reader.Add({_received.data(), count});
            std::string error;
            while (const auto package = _reader.Next(error)) {
                if (package->type == PackageType::Heartbeat)
                    AnswerHeartbeat();
                else if (!_ending)
                    OnPackage(*package);
                // OnPackage may have closed the stream; what is left of the chunk is then dropped.
                if (_closed) return;
                traffic.Add(-Traffic::package);
            }
            // Looked at only after the loop, so whole packages ahead of the bad bytes are still
            // handled.
            if (!error.empty()) return Refuse(error);
            Read();
        });
}

void PackageStream::Send(PackageType type, std::string_view body) {
    if (_closed || _ending) return;
    std::string bytes = EncodePackage(type, body);
    if (bytes.empty()) return RefuseSoon("a package is too long");
    // Counts what waits before the new package joins, without the one under way. With exactly 4 MB
    // (4,194,304 bytes) waiting the package still gets in; the next is refused unless some have
    // left by then.
    if (!_toSend.empty() && _bytesToSend - _toSend.front().size() > longestQueue)
        return RefuseSoon("the peer does not read");
    _bytesToSend += bytes.size();
    _toSend.push_back(std::move(bytes));
    traffic.Add(Traffic::package);
    // Only the first package starts a write, as two async_write calls on one socket must not
    // overlap. The handler of Write takes on the rest.
    if (_toSend.size() == 1) Write();
}

// Not inside the call: whoever sends does not expect to hear of a closing meanwhile.
void PackageStream::RefuseSoon(const std::string& reason) {
    _ending = true;
    asio::post(_socket.get_executor(), [self = shared_from_this(), reason] { self->Refuse(reason); });
}

void PackageStream::Write() {
    // The buffer points into the front string, which stays in place until the handler pops it;
    // push_back on a deque does not move it.
    asio::async_write(_socket, asio::buffer(_toSend.front()),
                      [this, self = shared_from_this()](error_code failure, std::size_t) {
                          if (_closed) return;
                          if (failure) return Close(failure.message());
                          _bytesToSend -= _toSend.front().size();
                          _toSend.pop_front();
                          if (!_toSend.empty()) return Write();
                          error_code ignored;
                          if (_ending) _socket.shutdown(Socket::shutdown_send, ignored);
                      });
}

void PackageStream::CloseWhenSent() {
    if (_closed || _ending) return;
    _interval = std::chrono::seconds(1);
    // Must come before _ending is set, since it does nothing afterwards. With the interval of one
    // second it leaves the peer two.
    ExpectPackage();  // the last time: by then the peer has closed its end or does not matter
    _ending = true;
    error_code ignored;
    // With packages still queued, Write shuts this half down after the last one.
    if (_toSend.empty()) _socket.shutdown(Socket::shutdown_send, ignored);
}

void PackageStream::Close(const std::string& reason) {
    if (_closed) return;
    // Set first, so that a second Close, from OnClosed for instance, returns at once.
    _closed = true;
    error_code ignored;
    _socket.shutdown(Socket::shutdown_both, ignored);
    _socket.close(ignored);
    _beat.cancel();
    _silence.cancel();
    const auto self = shared_from_this();  // its owner may let go of it
    OnClosed(reason);
    traffic.Release();
}

void PackageStream::Refuse(const std::string& reason) {
    EngineLog("connection closed: ", reason);
    Close(reason);
}

void PackageStream::StartHeartbeat(std::chrono::milliseconds interval) {
    _interval = interval;
    // Drops a limit set by CloseAfter before the start. With an interval of 0 the next two calls
    // do nothing and no limit is left.
    _silence.expires_at(std::chrono::steady_clock::time_point::max());
    AnswerHeartbeat();
    ExpectPackage();
}

// One interval after the other side's; a side that has heard none yet begins.
void PackageStream::AnswerHeartbeat() {
    if (_interval.count() == 0) return;
    _beat.expires_after(_interval);
    _beat.async_wait([this, self = shared_from_this()](error_code cancelled) {
        if (cancelled) return;
        Send(PackageType::Heartbeat);
        ExpectPackage();  // the other side waits an interval too before it answers
    });
}

void PackageStream::ExpectPackage() {
    if (_interval.count() == 0 || _ending) return;
    // With an interval of 3 seconds, 6 seconds without any bytes close the connection.
    CloseAfter(2 * _interval, "heart beat time out!");
}

void PackageStream::CloseAfter(std::chrono::milliseconds time, const std::string& reason) {
    _silence.expires_after(time);
    _silence.async_wait([this, self = shared_from_this(), reason](error_code cancelled) {
        // A handler that was already queued when the timer was moved arrives without an error; the
        // expiry, now in the future, gives it away.
        if (!cancelled && _silence.expiry() <= std::chrono::steady_clock::now()) Close(reason);
    });
}

}  // namespace ZQ
