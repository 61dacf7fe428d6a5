/*
 * Keeps a plain pointer to one SDUIConfig, without deleting it.
 */
#pragma once

namespace ZQ {

struct SDUIConfig;

class MainUIModel {
public:
    MainUIModel();
    const SDUIConfig* sdUIConfig() const { return _sdUIConfig; }

private:
    const SDUIConfig* _sdUIConfig;
};

}  // namespace ZQ
