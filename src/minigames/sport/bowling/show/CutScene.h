#pragma once

#include "engine/draw/Camera.h"
#include "engine/tween/Timeline.h"
#include "minigames/sport/bowling/show/CutSceneDoll.h"

namespace Game::Bowling {

/// The two dolls before their crowd, ahead of the match and after it. A scene that begins first brings the
/// one before it to its end.
class CutScene : public Component {
public:
    Event<> OnStartGame;
    Event<bool> OnEndGame; ///< whether she has won; a draw is no win

    void SetPersonage(const Contestant& player, const Contestant& rival);
    void ShowStartCutScene();
    /// The child's doll is glad either way: only the voice tells.
    void ShowEndCutScene(bool isWin);
    void ShowDrawCutScene();
    void DollsVisible(bool visible);
    void CameraInDefaultPosition();
    /// Both ends can come up.
    const std::string& GetRandomAnimateForStart(int min, int max) const;
    void SetYourAnimation(std::string_view name, bool loop);
    void SetOpponentAnimation(std::string_view name, bool loop);

private:
    void GatherCrowd();
    void BeginEnding(std::string_view opponentsMove, std::string_view voice);

    Ref<Object> cutSceneObject, you, opponent;
    Ref<Engine::Camera> camera;
    std::vector<Ref<CutSceneDoll>> cutSceneDolls;
    std::vector<Contestant::Character> characters; ///< of the crowd; at least one for each doll
    std::string idleAnimation, sadAnimation, winAnimation;
    std::vector<std::string> animationForStartGame; ///< two of the opponent, two of the player
    std::string props, ball;                        ///< the skin with the ball, and its slot
    std::vector<Color> colors;                      ///< of balls
    Contestant::Character opponentCharacter = Contestant::Character::NONE;
    float defaultCameraSize = 0;
    Engine::Tween sequence;
    FIELDS(cutSceneObject, you, opponent, camera, cutSceneDolls, characters, idleAnimation, sadAnimation,
           winAnimation, animationForStartGame, props, ball, colors)
};

} // namespace Game::Bowling
