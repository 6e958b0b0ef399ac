#include "metagame/tutorials/NextGame.h"

#include "engine/draw/Camera.h"

namespace Game::Tutorial {

using Location::EntryPointController;

/// Where she has been, the last one first.
static std::vector<CabinetType> visited;

void NextGame::NoteVisit(CabinetType place) {
    std::erase(visited, place);
    visited.insert(visited.begin(), place);
    World::onQuit.AddOnce(+[] { visited.clear(); });
}

/// In visits elsewhere; never is longest.
static size_t HowLongAgo(const Ref<EntryPointController>& game) {
    return size_t(std::ranges::find(visited, game->nextCabinet) - visited.begin());
}

static bool IsNew(const Ref<EntryPointController>& game) { return HowLongAgo(game) == visited.size(); }

/// The instruments have no end, and one picture by numbers leads to the next.
static bool IsEndless(const Ref<EntryPointController>& game) {
    return game->nextCabinet == CabinetType::ROCK_STAR || game->nextCabinet == CabinetType::DIGITAL_ART;
}

/// From left to right. An endless one comes once she has seen all others.
static std::vector<Ref<EntryPointController>> Games() {
    using enum CabinetType;
    auto games = World::FindAll<EntryPointController>();
    std::erase_if(
        games, [](const auto& one) { return one->nextCabinet == FITTING || one->nextCabinet == DRESSING; });
    if (std::ranges::any_of(games, [](const auto& one) { return IsNew(one) && !IsEndless(one); }))
        std::erase_if(games, IsEndless);
    std::ranges::sort(games, {}, [](const auto& one) { return one->transform->Position().x; });
    return games;
}

Ref<EntryPointController> NextGame::Find() {
    const auto games = Games();
    if (games.empty()) return nullptr;
    const float middle = Engine::Camera::Main()->View().Center().x;
    const auto away = [=](const auto& one) { return std::abs(one->transform->Position().x - middle); };
    const auto nearest = std::ranges::min_element(games, {}, away);
    const auto last = std::ranges::min_element(games, {}, HowLongAgo);
    if (IsNew(*last) || std::abs(nearest - last) > 1 || games.size() == 1) return *nearest;
    const auto& left = last == games.begin() ? last[1] : last[-1];
    const auto& right = last + 1 == games.end() ? left : last[1];
    return std::ranges::max(left, right, {},
                            [&](const auto& one) { return std::pair(HowLongAgo(one), -away(one)); });
}

bool NextGame::IsMapNext() {
    const auto map = size_t(std::ranges::find(visited, CabinetType::NONE) - visited.begin());
    const auto games = Games();
    return !games.empty() &&
           std::ranges::all_of(games, [=](const auto& one) { return HowLongAgo(one) < map; });
}

} // namespace Game::Tutorial
