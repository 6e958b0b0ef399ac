#pragma once

#include "foundation/Interfaces.h"

namespace Game::RurerEdar::ConnectPair {

constexpr int noPair = -1;

/// What a button stands for on the stage. The two of a pair have the same identifier.
class IPairObject : public Scripts::Interfaces::ISelectable, public Scripts::Interfaces::IIdentifier<int> {
public:
    /// It was compared with another one: they are a pair, or not.
    virtual void Answer(bool isPair) = 0;
};

struct ButtonAndPair {
    int buttonId;
    Ref<IPairObject> pairObject;
};
/// The buttons that hide a doll in this round, in the order of their podiums.
using ButtonAndPairMapping = std::vector<ButtonAndPair>;

/// None for a button that hides no doll.
inline Ref<IPairObject> PairObjectOf(const ButtonAndPairMapping& mapping, int buttonId) {
    const auto found = std::ranges::find(mapping, buttonId, &ButtonAndPair::buttonId);
    return found == mapping.end() ? nullptr : found->pairObject;
}

} // namespace Game::RurerEdar::ConnectPair
