#pragma once

#include "characters/closet/ItemData.h"
#include "metagame/tutorials/IdleHint.h"

namespace Game::Tutorial {

/// In the fitting room, for who does nothing: until she has bought something for the first time, the hand
/// points at a thing that she can pay for, then at the same one, which is hers to wear now. Ever after, and
/// when she can pay for nothing, it points at the button that leads out. Its `IdleHint` stands beside it.
class FirstPurchase : public Component {
public:
    FIELDS(closet, done)

protected:
    void OnStarted() override;

private:
    using Card = FittingScene::SkinItemButton;

    IdleHint::Move Choose();
    IdleHint::Move PointAt(Card& card, const char* line) const;
    static Ref<Card> Affordable(const ItemData::Buttons& cards);
    void OnBought(Card& card);

    Ref<ItemData> closet;
    Ref<Object> done;

    Ref<IdleHint> hint;
    Ref<Card> bought; ///< and not worn yet
};

} // namespace Game::Tutorial
