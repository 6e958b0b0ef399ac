#pragma once

#include "engine/draw/Particles.h"
#include "engine/input/Pointer.h"
#include "engine/physics/Collider.h"
#include "minigames/dance_music/connect_pair/game/Rounds.h"
#include "minigames/dance_music/connect_pair/remote/Selectables.h"

namespace Game::RurerEdar::ConnectPair {

/// What a button hides.
enum class InputType { Pair, Bonus_Plus_Move, Diamond, Fun };

/// A button that takes no part: dimmed, and deaf to fingers.
class NotActiveInputButtonState : public Component {
public:
    void Enter();
    void Exit();

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Color color;
    Ref<Engine::Collider> collider;
    FIELDS(spriteRenderer, color, collider)
};

class InputButtonInitializer;

/// A button of the memory game. It only tells of a click; whoever hears it opens and closes it.
class InputButton : public Component, public Engine::IPointerClick {
public:
    int ID = 0;
    Ref<NotActiveInputButtonState> notActiveState;
    Ref<InputButtonInitializer> initializer;
    Event<InputButton&> OnClicked;

    InputType GetInputType() const { return inputType; }
    void SetInputType(InputType to) { inputType = to; }
    /// All that it shows while it is open.
    void SetSelectables(std::vector<Ref<ISelectable>> to) { selectables = std::move(to); }
    void Select();
    void DeSelect();
    void PlayHighlightParticle() { particleSystem->Play(); }
    void OnPointerClick(Engine::PointerEvent&) override { OnClicked.Raise(*this); }

private:
    InputType inputType = InputType::Pair;
    Ref<Engine::Particles> particleSystem;
    std::vector<Ref<ISelectable>> selectables;
    FIELDS(ID, notActiveState, initializer, particleSystem)
};
using InputButtons = std::vector<Ref<InputButton>>;

/// Puts under a button what the repository holds for it.
class InputButtonInitializer : public Component {
public:
    void Construct(Ref<DataRepository> repository) { dataRepository = std::move(repository); }
    void Initialize(InputType inputType);

private:
    Ref<InputButton> inputButton;
    Ref<CharacterSkinSelectable> characterSkinSelectable;
    Ref<SpriteSelectable> spriteSelectable;
    Ref<SpriteChangeSelectable> spriteChangeSelectable;
    Ref<DataRepository> dataRepository;
    FIELDS(inputButton, characterSkinSelectable, spriteSelectable, spriteChangeSelectable)
};

} // namespace Game::RurerEdar::ConnectPair
