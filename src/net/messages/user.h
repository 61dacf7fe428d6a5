#pragma once
// The player's profile, the main scene and what players tell the makers.

#include "net/message.h"

namespace ZQ::Protocol {

namespace ServerResponseInterFace::SceneConnector::FeedbackHandler {
using Feedback = PlainReply;

struct GetRestFeedbackCountToday : PlainReply {
    int restCount = 0;
};
BOOST_DESCRIBE_STRUCT(GetRestFeedbackCountToday, (PlainReply), (restCount))
}  // namespace ServerResponseInterFace::SceneConnector::FeedbackHandler

namespace ServerInterFace::SceneConnector::FeedbackHandler {
struct Feedback {
    static constexpr std::string_view InterfaceName = "sceneConnector.feedbackHandler.feedback";
    static constexpr std::array sealed{"content"};
    using Reply = ServerResponseInterFace::SceneConnector::FeedbackHandler::Feedback;
    std::string content;
};
BOOST_DESCRIBE_STRUCT(Feedback, (), (content))

struct GetRestFeedbackCountToday {
    static constexpr std::string_view InterfaceName = "sceneConnector.feedbackHandler.getRestFeedbackCountToday";
    using Reply = ServerResponseInterFace::SceneConnector::FeedbackHandler::GetRestFeedbackCountToday;
};
BOOST_DESCRIBE_STRUCT(GetRestFeedbackCountToday, (), ())
}  // namespace ServerInterFace::SceneConnector::FeedbackHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

inline SendHandle SendSubmitFeedback(const std::string& content,
                                     const ReplyTo<SceneConnector::FeedbackHandler::Feedback>& callback) {
    return Send(SceneConnector::FeedbackHandler::Feedback{content}, callback);
}

inline SendHandle SendGetSubmitTimes(
    const ReplyTo<SceneConnector::FeedbackHandler::GetRestFeedbackCountToday>& callback) {
    return Send(SceneConnector::FeedbackHandler::GetRestFeedbackCountToday{}, callback);
}

}  // namespace ZQ::PomeloMsgSender
