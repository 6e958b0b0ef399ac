#include "minigames/drawing_art/water_colour_sort/levels/DefaultLevelGenerator.h"

#include "foundation/patterns/EnumerableExtensions.h"

namespace Game::DrawClub::WaterColorSort {

COMPONENT(DefaultLevelGenerator, LevelGeneratorBase)

namespace {

// How likely each holder is, compared with the one before it.
constexpr float sourceFactor = 0.1f;
constexpr float targetFactor = 0.3f;

/// Those whose top liquid could be poured back; first the one that has most of its top colour.
std::vector<Liquids*> Sources(Filling& holders) {
    std::vector<Liquids*> sources;
    for (Liquids& holder : holders) {
        const size_t count = holder.size();
        if (count == 1 || (count > 1 && holder[count - 1] == holder[count - 2])) sources.push_back(&holder);
    }
    std::ranges::stable_sort(sources, std::greater(), [](const Liquids* holder) {
        return std::ranges::count(*holder, holder->back());
    });
    return sources;
}

/// The others that have room; the emptiest first.
std::vector<Liquids*> Targets(Filling& holders, const Liquids* source) {
    std::vector<Liquids*> targets;
    for (Liquids& holder : holders)
        if (&holder != source && std::ssize(holder) < maxLiquidsCount) targets.push_back(&holder);
    std::ranges::stable_sort(targets, std::less(), [](const Liquids* holder) { return holder->size(); });
    return targets;
}

} // namespace

Filling DefaultLevelGenerator::GenerateLevel() {
    const int moves = Random::IntIncluding(int(swapsRange.x), int(swapsRange.y));
    return GenerateLevel(targetColors + extraHoldersCount, targetColors, moves);
}

Filling DefaultLevelGenerator::GenerateLevel(int holderCount, int groupCount, int moves) {
    Filling holders(static_cast<size_t>(holderCount));
    int color = 0;
    for (const int index : EnumerableExtensions::GetRandom(std::views::iota(0, holderCount), groupCount))
        holders[size_t(index)].assign(maxLiquidsCount, color++);

    for (int move = 0; move < moves; ++move) {
        Liquids* source = EnumerableExtensions::GetRandomWithReduceFactor(Sources(holders), sourceFactor);
        if (!source) continue;
        Liquids* target =
            EnumerableExtensions::GetRandomWithReduceFactor(Targets(holders, source), targetFactor);
        if (!target) continue; // all the room there is, is in the source
        target->push_back(source->back());
        source->pop_back();
    }
    return holders;
}

} // namespace Game::DrawClub::WaterColorSort
