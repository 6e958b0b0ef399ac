#pragma once

#include "characters/closet/ItemData.h"
#include "metagame/tutorials/IdleHint.h"

namespace Game::Tutorial {

/// In the doll maker, for who does nothing: the hand leads to what she has bought until it is worn. Until the
/// new doll has tried something on, it points at a thing that costs nothing, then at the button that ends it.
/// A lesson has a hand of its own. The `IdleHint` stands beside it.
class DressingHint : public Component {
public:
    FIELDS(closet, done)

protected:
    void OnCreated() override;
    void OnShown() override { hasTried = false; }

private:
    using Card = FittingScene::SkinItemButton;

    IdleHint::Move Choose() const;

    Ref<ItemData> closet;
    Ref<Object> done;
    Ref<IdleHint> hint;
    bool hasTried = false;
};

} // namespace Game::Tutorial
