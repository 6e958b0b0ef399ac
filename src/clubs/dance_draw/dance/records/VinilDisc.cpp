#include "clubs/dance_draw/dance/records/VinilDisc.h"

namespace Location::RurerEdar {

COMPONENT(VinilDiscController, Component, EnableCollider, EnableSpriteRenderer)
COMPONENT(VinilDiscActivity, HeldItem)

const ItemRules& VinilDiscActivity::Rules() const {
    using enum ItemStep;
    static const ItemRules rules{
        .rows = {{{TakerType::VINIL_MACHINE}, {Hang, SoundOnce, Hide}, {GoHome, Show}},
                 {{}, {Hang}, {GoHome}}}};
    return rules;
}

} // namespace Location::RurerEdar
