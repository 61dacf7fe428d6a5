/*
 * Fills one title of the board, writing the same text to both labels.
 */
#include "game/social/news/announce_toggle.h"

#include "data/ids_helper.h"
#include "game/social/news/announce_model.h"

namespace ZQ {

void AnnounceToggle::Init(const AnnounceDate& entry, bool isChosen, std::function<void()> onClick) {
    normalTitleLabel->text(IDSHelper::GetText(entry.Title));
    bhTitleLabel->text(normalTitleLabel->text());
    toggle->on(isChosen);
    // Init can run again on a reused cell; without this, earlier click handlers would fire too.
    button->clicked.RemoveAll(this);
    button->clicked.Add(this, std::move(onClick));
}

}  // namespace ZQ
