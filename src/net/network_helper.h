/*
 * Gives names to the numbers and reasons that servers send, and small checks that compare a plain
 * int with them. Codes stay ints on the way, as in NetworkMsgResponse, and are turned into a
 * meaning only by the NetworkHelper check that a caller picks.
 */
#pragma once
#include <string>
#include <vector>

#include "base/reflect.h"

namespace ZQ {

// The codes of replies and connects. Numbers without a member pass through unchanged.
enum class PomeloCode {
    Failed = 0,
    Success = 1,
    APP_VERSION_ERROR = 2,
    RES_VERSION_ERROR = 3,
    TOKEN_ERROR = 4,
    REDIS_ERROR = 5,
    MYSQL_ERROR = 6,
    SERVER_NOT_RUN = 7,  // errorMsg is JSON with content and title
    PURCHASE_OBSOLETE = 8,
    CARD_NOT_EXIST = 9,
    ToDo = 10,
    FAKE_USER_USED = 11,
    Client_ISBIGVERSION = 12,
};

// Why a server closed a connection: sent by name. Any other reason reads as Default.
enum class DisconnectError {
    ReMatch = 0,
    GameOver = 1,
    DupLogin = 2,
    ReadyTimeout = 3,
    InvalidRequest = 4,
    ServerBusy = 5,
    TokenError = 6,
    CancelMatch = 7,
    NoOneSendResult = 8,
    InvalidGameOver = 9,
    ServerNotRun = 10,
    AuthError = 11,
    NeedUpdateGateServer = 12,
    InvalidVersion = 13,
    ServerMaintaining = 14,
    DisconnectGateServer = 100,
    Relogin = 101,
    Default = 102,
};
// A reason is sent by name, so it must be listed here as well as in the enum; one that is missing
// here cannot be found through the description.
BOOST_DESCRIBE_ENUM(DisconnectError, ReMatch, GameOver, DupLogin, ReadyTimeout, InvalidRequest, ServerBusy, TokenError,
                    CancelMatch, NoOneSendResult, InvalidGameOver, ServerNotRun, AuthError, NeedUpdateGateServer,
                    InvalidVersion, ServerMaintaining, DisconnectGateServer, Relogin, Default)

// The outcome of a request in several steps.
struct NetworkMsgResponse {
    // Starts as 0, the number of PomeloCode::Failed, so a response that nobody filled in does not
    // pass for a success.
    int code = 0;
    std::string msg;
    std::vector<std::string> url;  // where to get the update that the code asks for
};

struct NetworkHelper {
    // Casts the member to int, not the code to the enum, so that an unknown number simply equals
    // none of them.
    static constexpr bool Is(int code, PomeloCode expected) { return code == static_cast<int>(expected); }

    static constexpr bool CheckPomeloCodeIsSuccess(int code) { return Is(code, PomeloCode::Success); }
    // True for everything but 1, not just for PomeloCode::Failed: 2, which asks for an update, and
    // an unknown 42 count as failed too. Test for the special codes before this one if they need
    // their own treatment.
    static constexpr bool CheckPomeloCodeIsFailed(int code) { return !CheckPomeloCodeIsSuccess(code); }
    static constexpr bool CheckPomeloCodeIsBigVersonUpdate(int code) { return Is(code, PomeloCode::APP_VERSION_ERROR); }
    static constexpr bool CheckPomeloCodeIsSmallVersonUpdate(int code) {
        return Is(code, PomeloCode::RES_VERSION_ERROR);
    }
    static constexpr bool CheckPomeloCodeIsTokenError(int code) { return Is(code, PomeloCode::TOKEN_ERROR); }
    static constexpr bool CheckPomeloCodeIsRedisError(int code) { return Is(code, PomeloCode::REDIS_ERROR); }
    static constexpr bool CheckPomeloCodeIsMysqlError(int code) { return Is(code, PomeloCode::MYSQL_ERROR); }
    static constexpr bool CheckPomeloCodeIsServerNotRun(int code) { return Is(code, PomeloCode::SERVER_NOT_RUN); }
    static constexpr bool CheckPomeloCodeIsCardNotExit(int code) { return Is(code, PomeloCode::CARD_NOT_EXIST); }
    static constexpr bool CheckPomeloCodeIsFakeUserUsed(int code) { return Is(code, PomeloCode::FAKE_USER_USED); }
    static constexpr bool IsClientVersionBigThanServer(int code) { return Is(code, PomeloCode::Client_ISBIGVERSION); }

    // Exactly 200: a 204 fails this check and the two below.
    static constexpr bool CheckHttpCodeIsSuccess(int code) { return code == 200; }
    static constexpr bool CheckHttpCodeIsTimeout(int code) { return code == 404; }
    static constexpr bool CheckHttpCodeIsServerError(int code) { return code == 500; }

    // The other way round from PomeloCode: here 0 is the success and other numbers are errors.
    static constexpr bool CheckSocketIsConnected(int socketResult) { return socketResult == 0; }
};

}  // namespace ZQ
