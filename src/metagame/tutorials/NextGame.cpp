#include "metagame/tutorials/NextGame.h"

#include "characters/dolls/CharacterTransferInfo.h"
#include "engine/draw/Camera.h"

namespace Game::Tutorial {

using Location::EntryPointController;

/// Where she has been, the last one first.
static std::vector<CabinetType> visited;

void NextGame::NoteVisit() {
    const CabinetType last = Scripts::CharactersModule::CharacterTransferInfo::CabinetType;
    if (last == CabinetType::NONE) return;
    std::erase(visited, last);
    visited.insert(visited.begin(), last);
    World::onQuit.AddOnce(+[] { visited.clear(); });
}

/// In visits elsewhere; never is longest.
static size_t HowLongAgo(const Ref<EntryPointController>& game) {
    return size_t(std::ranges::find(visited, game->nextCabinet) - visited.begin());
}

static bool IsNew(const Ref<EntryPointController>& game) { return HowLongAgo(game) == visited.size(); }

/// From left to right. The instruments have no end, so they come once she has seen all others.
static std::vector<Ref<EntryPointController>> Games() {
    using enum CabinetType;
    auto games = World::FindAll<EntryPointController>();
    const auto leaveOut = [&](CabinetType room) {
        std::erase_if(games, [=](const auto& one) { return one->nextCabinet == room; });
    };
    leaveOut(FITTING);
    leaveOut(DRESSING);
    if (std::ranges::any_of(games,
                            [](const auto& one) { return IsNew(one) && one->nextCabinet != ROCK_STAR; }))
        leaveOut(ROCK_STAR);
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

} // namespace Game::Tutorial
