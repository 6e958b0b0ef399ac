#include "clubs/dance_draw/dance/dressing/PowderActivity.h"

namespace Location::RurerEdar {

COMPONENT(PowderActivity, HeldItem)

const ItemRules& PowderActivity::Rules() const {
    using enum ItemStep;
    static const ItemRules rules{
        .rows = {{{TakerType::PERSONAGE}, {Hang, Hide, SoundOnce}, {GoHome, Show}}, {{}, {Hang}, {GoHome}}}};
    return rules;
}

} // namespace Location::RurerEdar
