#pragma once

namespace Game::StackJump {

/// Remembers that the child has made her first jump.
class Tutorial : public Component {
public:
    static constexpr auto key = "STACK_JUMP_TUTORIAL";

    bool IsTutorialCompleted() const;
    void SetTutorialCompleted();
};

} // namespace Game::StackJump
