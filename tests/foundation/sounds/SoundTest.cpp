#include "Play.h"
#include "foundation/sounds/PlaySoundComponent.h"
#include "foundation/sounds/VoicePlayer.h"

using namespace Engine;
using Game::Scripts::Components::PlaySoundComponent;
using KOZ::AudioController;

namespace {

std::vector<std::string> Heard() {
    std::vector<std::string> names;
    for (const KOZ::PlayingSound& sound : AudioController::GetGroup(KOZ::StreamGroup::FX)->GetAllPlaying())
        names.push_back(sound.ClipName());
    return names;
}

} // namespace

TEST(PlaySoundComponent, SoundsWhileItIsSeen) {
    Play game(R"({ "Radio": { "PlaySoundComponent": { "Sounds": ["tick", "||0.1"], "loop": true } } })");
    auto& radio = game.Get<PlaySoundComponent>("Radio");
    game.Run(1);
    EXPECT_EQ(Heard(), std::vector<std::string>{"tick"});
    radio.Play(); // anew, not twice
    EXPECT_EQ(Heard().size(), 1u);
    game["Radio"].SetActive(false);
    game.Run(0.1);
    EXPECT_EQ(Heard().size(), 0u);
    game["Radio"].SetActive(true);
    EXPECT_EQ(Heard().size(), 1u);
}

TEST(PlaySoundComponent, TellsWhenAllWasHeard) {
    Play game(R"({ "String": { "PlaySoundComponent": { "Sounds": ["tick", "||0.5", "tick"] } } })");
    auto& string = game.Get<PlaySoundComponent>("String");
    int completed = 0;
    string.OnComplete.Add(&string, [&] { ++completed; });
    game.Run(0.5);
    EXPECT_EQ(completed, 0);
    game.Run(1);
    EXPECT_EQ(completed, 1);

    string.AudioClips = {Resources::Load<SoundClip>("NonLanguage/counter0")}; // another chord
    string.Play();
    EXPECT_EQ(Heard(), std::vector<std::string>{"counter0"});
}

TEST(BackgroundSound, PlaysWhenAButtonSaysSo) {
    Play game(R"({ "Music": { "BackgroundSound": { "audioClip": "NonLanguage/menu" } },
        "UI": { "Canvas": {}, "children": { "Go": { "size": [99, 99], "Image": {}, "Button": { "onClick": "/Music.PlayMusic" } } } } })");
    game.Frame();
    const auto music = AudioController::GetGroup(KOZ::StreamGroup::MUSIC);
    EXPECT_TRUE(music->GetAllPlaying().empty());
    game.Tap("Go");
    EXPECT_TRUE(music->GetPlaying("menu"));
}

TEST(VoicePlayer, KeepsQuietOnlyForTheNamedLines) {
    using Game::Scripts::Services::VoicePlayer;
    Play game;
    VoicePlayer::PlayVoiceAsSolo("tick");
    VoicePlayer::PlayVoiceIfSoundsNotPlaying("Collect", {"counter0", "tick"});
    EXPECT_FALSE(AudioController::IsSoundPlaying("Collect", KOZ::StreamGroup::VOICE));
    VoicePlayer::PlayVoiceIfSoundsNotPlaying("Collect", {"counter0"});
    EXPECT_TRUE(AudioController::IsSoundPlaying("Collect", KOZ::StreamGroup::VOICE));
}
