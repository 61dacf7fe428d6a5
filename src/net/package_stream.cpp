#include "net/package_stream.h"

#include <boost/asio/write.hpp>

#include "base/log.h"

namespace ZQ {
namespace asio = boost::asio;
using boost::system::error_code;

void PackageStream::Read() {
    _socket.async_read_some(
        asio::buffer(_received), [this, self = shared_from_this()](error_code failure, std::size_t count) {
            if (_closed) return;
            if (failure) return Close(failure == asio::error::eof ? "transporter closed" : failure.message());
            ExpectPackage();
            _reader.Add({_received.data(), count});
            std::string error;
            while (const auto package = _reader.Next(error)) {
                if (package->type == PackageType::Heartbeat)
                    AnswerHeartbeat();
                else if (!_ending)
                    OnPackage(*package);
                if (_closed) return;
            }
            if (!error.empty()) return Refuse(error);
            Read();
        });
}

void PackageStream::Send(PackageType type, std::string_view body) {
    if (_closed || _ending) return;
    _toSend.push_back(EncodePackage(type, body));
    if (_toSend.size() == 1) Write();
}

void PackageStream::Write() {
    asio::async_write(_socket, asio::buffer(_toSend.front()),
                      [this, self = shared_from_this()](error_code failure, std::size_t) {
                          if (_closed) return;
                          if (failure) return Close(failure.message());
                          _toSend.pop_front();
                          if (!_toSend.empty()) return Write();
                          error_code ignored;
                          if (_ending) _socket.shutdown(Socket::shutdown_send, ignored);
                      });
}

void PackageStream::CloseWhenSent() {
    if (_closed || _ending) return;
    _interval = std::chrono::seconds(1);
    ExpectPackage();  // the last time: by then the peer has closed its end or does not matter
    _ending = true;
    error_code ignored;
    if (_toSend.empty()) _socket.shutdown(Socket::shutdown_send, ignored);
}

void PackageStream::Close(const std::string& reason) {
    if (_closed) return;
    _closed = true;
    error_code ignored;
    _socket.shutdown(Socket::shutdown_both, ignored);
    _socket.close(ignored);
    _beat.cancel();
    _silence.cancel();
    OnClosed(reason);
}

void PackageStream::Refuse(const std::string& reason) {
    EngineLog("connection closed: ", reason);
    Close(reason);
}

void PackageStream::StartHeartbeat(std::chrono::milliseconds interval) {
    _interval = interval;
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
    _silence.expires_after(2 * _interval);
    _silence.async_wait([this, self = shared_from_this()](error_code cancelled) {
        if (!cancelled && _silence.expiry() <= std::chrono::steady_clock::now()) Close("heart beat time out!");
    });
}

}  // namespace ZQ
