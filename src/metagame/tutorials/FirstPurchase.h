#pragma once

#include "characters/closet/ItemData.h"
#include "metagame/tutorials/IdleHint.h"

namespace Game::Tutorial {

/// In the fitting room, for who does nothing: until she has bought something for the first time, the hand
/// points at a thing that she can pay for; who has all dresses needs no more of that. Whatever she has bought
/// is hers to wear, and it leads there next. Else it points at something to try on, and once she has done
/// that, at the button that leads out. Its `IdleHint` stands beside it.
class FirstPurchase : public Component {
public:
    FIELDS(closet, done)

protected:
    void OnStarted() override;

private:
    using Card = FittingScene::SkinItemButton;

    IdleHint::Move Choose();
    static Ref<Card> Affordable(const ItemData::Buttons& cards);
    void OnBought();

    Ref<ItemData> closet;
    Ref<Object> done;
    Ref<IdleHint> hint;
    bool hasTried = false;
};

} // namespace Game::Tutorial
