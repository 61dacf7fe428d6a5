#pragma once

namespace ZQ::Hand {

bool IsAskedByGuide();  // to read on, to tap where its finger points, or to drag
bool DoAsShown();       // that one thing; false when nothing is asked

}  // namespace ZQ::Hand
