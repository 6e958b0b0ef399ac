#pragma once

#include "clubs/sport_water/HandBallActivity.h"
#include "engine/draw/Animator.h"
#include "engine/draw/SpriteRenderer.h"

namespace Location::SportClub {

/// A football for dolls' hands.
class GameFootBallActivity : public HandBallActivity {
public:
    void Action(ActivityTaker* place) override;
};

/// Its look, which it lends to the ball of the game.
class FootBallController : public Component {
public:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    int id = 0; ///< of the dolls' prop that looks the same

    FIELDS(spriteRenderer, id)
};

/// The ball of the game. Its clips "1", "2" and "3" move its first child.
class FootballBallGameController : public Component {
public:
    using Needs = Engine::Companions<Engine::SortingGroup, Engine::Animator>;

    void ChangeOrderInLayer(int order) { Get<Engine::SortingGroup>()->SetOrder(order); }
    void SetBallImage(Ref<Engine::Sprite> sprite) { spriteRenderer->SetSprite(std::move(sprite)); }
    void EnableBallImage(bool on) { spriteRenderer->SetEnabled(on); }
    void SetTriggerAnimation(int clip) { Get<Engine::Animator>()->Play(std::to_string(clip)); }
    void SetBallOnStart() { transform->SetLocalPosition(startPosition); }
    /// It goes to where its child is now.
    void ResetBallPosition();

    FIELDS(spriteRenderer)

protected:
    void OnCreated() override { startPosition = transform->LocalPosition(); }

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Vec3 startPosition;
};

} // namespace Location::SportClub
