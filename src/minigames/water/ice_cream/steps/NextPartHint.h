#pragma once

#include "metagame/tutorials/IdleHint.h"
#include "minigames/water/ice_cream/recipe/ClientWishController.h"
#include "minigames/water/ice_cream/recipe/StandController.h"

namespace IceCream {

/// Shows a child who does nothing the next part that the client wishes for, and its place; at last the button
/// and the way to the client. Taps alone bring no part, so they don't keep the hand away.
class NextPartHint : public Component {
public:
    void Initialize(IICeCreamDataGeneratorAnnonciator& generator);

    FIELDS(hint, standController, cloud, done, iceCream, client)

private:
    Game::Tutorial::IdleHint::Move Next() const;

    Ref<Game::Tutorial::IdleHint> hint;
    Ref<StandController> standController;
    Ref<ClientWishController> cloud;
    Ref<Transform> done, iceCream, client;

    std::optional<IceCreamData> wish;
};

} // namespace IceCream
