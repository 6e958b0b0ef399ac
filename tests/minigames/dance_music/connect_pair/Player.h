#pragma once

#include "engine/device/Preferences.h"
#include "metagame/minigame_frame/panels/WinPanelBase.h"
#include "minigames/dance_music/connect_pair/game/SceneInitializer.h"

#include "Hand.h"
#include "RealClub.h"

namespace Game::RurerEdar::ConnectPair {

constexpr const char* sceneName = "RurerEdar_ConnectPair";
constexpr const char* lessonKey = "ConnectPair_Tutorial";

inline Engine::Opening AfterLesson(int seed = 7) {
    return {.scene = sceneName, .store = {{lessonKey, 1}, {"ResourceCount-Diamonds", 0}}, .seed = seed};
}

inline bool IsShown(const char* name) { return bool(World::FindObject(name)); }
inline bool IsAwake(const InputButton& button) { return button.Get<Engine::Collider>()->IsEnabled(); }
inline bool ShowsDoll(const InputButton& button) {
    return !button.object->GetAllBelow<Engine::SkeletonPlayer>().empty();
}
inline int EndPanels() { return int(World::FindAll<WinPanelModule::Scripts::WinPanelBase>().size()); }
inline int Won() { return World::FindAll<UI>().at(0)->collectorCounterView->Count(); }
inline int MovesLeft() { return std::stoi(World::FindAll<UI>().at(0)->movesText->text); }

inline InputButtons AwakeButtons() {
    InputButtons awake = World::FindAll<InputButton>();
    std::erase_if(awake, [](const auto& button) { return !IsAwake(*button); });
    return awake;
}

/// Which twins a button hides, or `noPair`.
inline int PairOf(const InputButton& button) {
    if (button.GetInputType() != InputType::Pair) return noPair;
    return World::FindAll<DataRepository>().at(0)->ProvideCharacterSkin(button.ID).ID();
}

inline InputButtons ButtonsOf(int pair) {
    InputButtons found = AwakeButtons();
    std::erase_if(found, [&](const auto& button) { return PairOf(*button) != pair; });
    return found;
}

/// Knows only the faces that it has seen, and of those only the last few.
class Player {
public:
    Player(Engine::Play& game, Engine::Hand hand, size_t memory)
        : game(game), hand(std::move(hand)), memory(memory) {}

    /// Until the end panel opens; false when it never does.
    bool PlayToTheEnd() {
        const double start = game.Played();
        while (EndPanels() == 0 && game.Played() < start + 400) {
            if (AwakeButtons().empty() || IsShown("Blocker")) {
                seen.clear();
                game.Run(0.5);
            } else {
                Press(*Choose());
            }
        }
        return EndPanels() > 0;
    }

private:
    Ref<InputButton> SeenTwinOf(const Ref<InputButton>& button) const {
        for (const auto& other : seen)
            if (other != button && PairOf(*other) == PairOf(*button)) return other;
        return nullptr;
    }

    Ref<InputButton> Choose() {
        std::erase_if(seen, [](const auto& button) { return !IsAwake(*button); });
        InputButtons closed, unknown;
        for (const auto& button : AwakeButtons()) {
            if (!ShowsDoll(*button))
                closed.push_back(button);
            else if (const auto twin = SeenTwinOf(button))
                return twin;
        }
        const bool beginsMove = closed.size() == AwakeButtons().size();
        for (const auto& button : closed) {
            if (!std::ranges::count(seen, button))
                unknown.push_back(button);
            else if (beginsMove && SeenTwinOf(button))
                return button;
        }
        const InputButtons& choice = unknown.empty() ? closed : unknown;
        return choice.at(size_t(Random::Int(0, int(choice.size()))));
    }

    void Press(InputButton& button) {
        hand.Tap(*button.object);
        if (ShowsDoll(button)) {
            std::erase(seen, Ref<InputButton>(&button));
            seen.emplace_back(&button);
            if (seen.size() > memory) seen.erase(seen.begin());
        }
        game.Run(0.6);
    }

    Engine::Play& game;
    Engine::Hand hand;
    size_t memory;
    InputButtons seen; ///< the oldest first
};

} // namespace Game::RurerEdar::ConnectPair
