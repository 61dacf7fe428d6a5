/*
 * Fills a chat cell with sender, position, text and age, then lays it out around the text. Refresh
 * sets the texts before the layout, since the layout reads the labels' heights, and Frame keeps
 * the age current.
 */
#include "game/guild/board/chat_message_cell.h"

#include "data/client_system_helper.h"
#include "game/guild/board/consortia_message_data.h"
#include "game/guild/consortia_helpers.h"

namespace ZQ {
namespace {

void PutAtHeight(engine::Node* node, float y) {
    engine::Vec3 place = node->localPosition();
    place.y = y;
    node->localPosition(place);
}

}  // namespace

void ChatMessageCell::Frame() {
    // Without a message there is no age to show, so a frame before Init has given one does
    // nothing.
    if (message()) timeLabel->text(ClientSystemHelper::GetShowRoughTime(message()->age()));
}

void ChatMessageCell::Refresh() {
    const auto& data = messageAs<ChatMessageData>();
    nickNameLabel->text(Consortia().GetNameOnBoard(data.sendNumberID));
    positionLabel->text(Consortia().GetMyMemberPosition(data.sendNumberID));
    messageLabel->text(data.chatMessage);
    timeLabel->text(ClientSystemHelper::GetShowRoughTime(data.age()));
    AdaptChatMsgLayout();
}

// The text keeps its place; all else makes room for it.
void ChatMessageCell::AdaptChatMsgLayout() {
    const float space = Consortia().labelSpace();
    const float middle = messageLabel->node()->localPosition().y;
    const float half = messageLabel->height() / 2.0f;
    // With middle 0, text height 40, name and time 20 and space 8: nameY is 48, timeY -48 and the
    // bubble 104 high.
    const float nameY = middle + half + nickNameLabel->height() + space;
    const float timeY = middle - half - timeLabel->height() - space;
    PutAtHeight(nickNameLabel->node(), nameY);
    PutAtHeight(positionLabel->node(), middle + half + positionLabel->height() + space);
    PutAtHeight(timeLabel->node(), timeY);
    bubble->height(static_cast<int>(3 * space) + 2 * nickNameLabel->height() + messageLabel->height());
    PutAtHeight(bubble->node(), middle);
    // The grid stacks cells by these two edges; with the numbers above they lie at 56 and -56.
    PutAtHeight(upBenchmark, nameY + space);
    PutAtHeight(bottomBenchmark, timeY - space);
}

}  // namespace ZQ
