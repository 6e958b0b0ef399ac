/*
 * Plays the scenes before and after a match as timelines kept in sequence, and reports their ends
 * through OnStartGame and OnEndGame. SetPersonage comes first, because the crowd is gathered
 * around the rival it remembers. ShowStartCutScene then measures the camera size that later resets
 * rely on. The two endings share BeginEnding and differ in moves, voice and length.
 */
#include "minigames/sport/bowling/show/CutScene.h"

#include "characters/looks/Fliper.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "framework/Utils.h"
#include "framework/audio/AudioController.h"
#include "framework/screen/SmartAspectRatio.h"

namespace Game::Bowling {

using namespace Engine;

COMPONENT(CutScene, Component)

namespace {

/// Where the camera goes: its y, half of its height, and the seconds that it takes.
struct Shot {
    float y, size, seconds;
};
// The view is twice size in height: 5 units on the faces, then 3 on the pins.
constexpr Shot onFaces{1.5f, 2.5f, 2}, onPins{1.8f, 1.5f, 1};
constexpr Vec3 cameraHome{0, 0, -10};
constexpr float stareTime = 1.2f;            // s between the two shots
constexpr float stepAside = 2.5f;            // units that each doll makes way
constexpr float cheerTime = 2, calmTime = 1; // s after a match that one has won
constexpr float drawTime = 4.5f;             // s after one that nobody has

} // namespace

// Dresses both dolls with the ball's skin on top and stores the rival's character, which
// GatherCrowd keeps out of the crowd. Each ball draws its colour separately, so both can get the
// same one.
void CutScene::SetPersonage(const Contestant& player, const Contestant& rival) {
    player.Dress(*you, {props});
    you->Get<Scripts::CharactersModule::Fliper>()->Flip(*player.skin);
    rival.Dress(*opponent, {props});
    opponentCharacter = rival.character;
    for (const Ref<Object>& doll : {you, opponent})
        doll->Get<SkeletonPlayer>()->GetSkeleton().SetSlotColor(
            ball, colors.at(Random::Int(0, int(colors.size()))));
}

void CutScene::ShowStartCutScene() {
    // Must come first: an unfinished scene puts dolls and camera back as it ends, and the size and
    // places read below have to be those at rest.
    sequence.Complete();
    defaultCameraSize = KOZ::SmartAspectRatio::PlainSize(*camera);
    cutSceneObject->SetActive(true);
    GatherCrowd();
    CameraInDefaultPosition();
    SetOpponentAnimation(GetRandomAnimateForStart(0, 1), true);
    SetYourAnimation(GetRandomAnimateForStart(2, 3), true);

    const Vec3 yourPlace = you->transform->Position(), opponentsPlace = opponent->transform->Position();
    const Timeline scene(this);
    // The camera reaches the faces after 2 s and the crowd vanishes; 1.2 s later the rival turns
    // idle, and the last shot takes 1 s, about 4.2 s in all.
    scene.Add(Tween::MoveY(camera->transform, onFaces.y, onFaces.seconds).Ease(Ease::InQuad))
        .With(Tween::To(camera, &Camera::halfHeight, onFaces.size, onFaces.seconds).Ease(Ease::InQuad))
        .Call(this, [this] { DollsVisible(false); })
        .Gap(stareTime)
        .Call(this, [this] { SetOpponentAnimation(idleAnimation, true); })
        .Add(Tween::To(camera, &Camera::halfHeight, onPins.size, onPins.seconds))
        .With(Tween::MoveX(you->transform, yourPlace.x - stepAside, onPins.seconds))
        .With(Tween::MoveX(opponent->transform, opponentsPlace.x + stepAside, onPins.seconds))
        .With(Tween::MoveY(camera->transform, onPins.y, onPins.seconds));
    // The dolls return to the places saved before the tweens, so the 2.5 units they stepped aside
    // do not add up from scene to scene.
    sequence = scene.Then(this, [this, yourPlace, opponentsPlace] {
        cutSceneObject->SetActive(false);
        CameraInDefaultPosition();
        OnStartGame.Raise();
        you->transform->SetPosition(yourPlace);
        opponent->transform->SetPosition(opponentsPlace);
    });
}

// After the shuffle, doll 0 gets the first character, doll 1 the second, and so on. The doll that
// draws the rival's character is passed over and keeps her own look, so the rival does not also
// stand in the crowd.
void CutScene::GatherCrowd() {
    KOZ::Utils::ShuffleThis(characters);
    for (size_t index = 0; index < cutSceneDolls.size(); ++index)
        if (characters.at(index) != opponentCharacter) cutSceneDolls[index]->Initialize(characters[index]);
}

void CutScene::ShowEndCutScene(bool isWin) {
    BeginEnding(sadAnimation, isWin ? "variduv_23" : "variduv_21");
    const auto calmDown = [this] {
        SetYourAnimation(idleAnimation, true);
        SetOpponentAnimation(idleAnimation, true);
    };
    // Both dolls turn idle after 2 s, and OnEndGame follows at 3 s.
    sequence = Timeline(this).Gap(cheerTime).Call(this, calmDown).Gap(calmTime);
    sequence.Then(this, [this, isWin] { OnEndGame.Raise(isWin); });
}

// Both dolls play the winning move, and after 4.5 s OnEndGame carries false, just as for a defeat.
void CutScene::ShowDrawCutScene() {
    BeginEnding(winAnimation, "variduv_20");
    sequence = Timeline(this).Gap(drawTime).Then(this, [this] { OnEndGame.Raise(false); });
}

// The scene before is completed ahead of the rest, since the end of a start scene hides the crowd
// and cutSceneObject, which are shown again here.
void CutScene::BeginEnding(std::string_view opponentsMove, std::string_view voice) {
    sequence.Complete();
    DollsVisible(true);
    cutSceneObject->SetActive(true);
    SetYourAnimation(winAnimation, false);
    SetOpponentAnimation(opponentsMove, false);
    KOZ::AudioController::PlayVoice(voice);
}

void CutScene::DollsVisible(bool visible) {
    for (const Ref<CutSceneDoll>& doll : cutSceneDolls) doll->SetVisible(visible);
}

void CutScene::CameraInDefaultPosition() {
    camera->transform->SetPosition(cameraHome);
    KOZ::SmartAspectRatio::SetPlainSize(*camera, defaultCameraSize);
}

// The caller picks the half of the list: 0 to 1 for the rival, 2 to 3 for the player. A list too
// short for the drawn index makes `at` throw.
const std::string& CutScene::GetRandomAnimateForStart(int min, int max) const {
    return animationForStartGame.at(Random::IntIncluding(min, max));
}

void CutScene::SetYourAnimation(std::string_view name, bool loop) {
    you->Get<SkeletonPlayer>()->Play(name, loop);
}

void CutScene::SetOpponentAnimation(std::string_view name, bool loop) {
    opponent->Get<SkeletonPlayer>()->Play(name, loop);
}

} // namespace Game::Bowling
