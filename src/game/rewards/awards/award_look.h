#pragma once
#include <optional>
#include <string>

namespace engine {
class Sprite;
}

namespace ZQ {

struct ProtocolAwardData;
struct SDAward;
struct SDCard;

// What a player sees of an award, in every cell and info box. None where its row is missing.
struct AwardLook {
    std::string name, description;  // text ids
    std::string icon, frame;
    std::string effect;  // below Constant::UI_EFFECT_PATH; may be empty

    static std::optional<AwardLook> Described(int awardDescriptionId);
    static std::optional<AwardLook> OfCard(int cardID);  // at the player's level of it
    static std::optional<AwardLook> OfCard(const SDCard* row);
    // A card award looks like its first card, any other as it is described.
    static std::optional<AwardLook> Of(const SDAward& award);
    static std::optional<AwardLook> Of(const ProtocolAwardData& award);
    static std::optional<AwardLook> OnOffer(const ProtocolAwardData& award);  // a card at its first level

    void Draw(engine::Sprite* iconSprite, engine::Sprite* frameSprite) const;  // either may be none
};

// A cell that an info box can tell about.
class AwardView {
public:
    const std::optional<AwardLook>& look() const { return _look; }

protected:
    ~AwardView() = default;
    std::optional<AwardLook> _look;
};

const SDCard* CollectedCardRow(int cardID);  // at the player's level of it, else at level 1; or none

// The numbers that cells write below an award.
int DetailOf(const SDAward& award, int position);  // 0 where there is none
int AmountOf(const SDAward& award);                // copies or amount; 1 for a box and a time card
int AmountOf(const ProtocolAwardData& award);      // the first card's copies, else its detail

}  // namespace ZQ
