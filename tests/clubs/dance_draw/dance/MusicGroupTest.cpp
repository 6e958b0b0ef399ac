/*
 * Starts every source of music in the club in turn and checks that it is then the only one heard.
 * A table holds for each source its name, how to start it and how to tell that it plays; Heard
 * goes through it after asking for the background music, so its names come in a fixed order.
 */
#include "DeckZone.h"

#include "engine/sound/SoundSource.h"

#include <gmock/gmock.h>

namespace Location::RurerEdar {
namespace {

/// All that makes music in the club, whatever its zone.
struct ClubMusic : testing::Test, DeckZone {
    using DeckZone::Run;

    struct Source {
        std::string name;
        std::function<void()> start;
        std::function<bool()> isHeard;
    };

    // For sources known by their object in the scene; the others are asked for by the name of
    // their sound.
    static bool Runs(const char* path) {
        return World::FindObject(path)->Get<Engine::SoundSource>()->IsPlaying();
    }
    std::vector<std::string> Heard() const {
        std::vector<std::string> names;
        if (PlaysClubMusic()) names.push_back("background");
        for (const Source& source : sources)
            if (source.isHeard()) names.push_back(source.name);
        return names;
    }

    // Band and solo have a doll each: ana is carried to the piano, while the solo instrument is
    // carried to bea.
    PersonageController &ana = Bring("/Zones/Band/Congas"), &bea = Bring("/Zones/Band/Solo");
    const std::vector<Source> sources{
        {"stage", [this] { Touch("/Zones/Stage/Speakers"); },
         [] { return IsHeard("SFX_music_from_speakers_1_loop"); }},
        {"jukebox", [this] { Touch(At("Jukebox")); },
         [] { return IsHeard("SFX_music_from_speakers_3_loop"); }},
        {"record", [this] { Carry(At("Records/1"), At("Player")); },
         [] { return IsHeard("SFX_vinyl_play_music_1_loop"); }},
        {"wall", [this] { Touch(At("Wall")); }, [] { return Runs("/Zones/Deck/Wall/Tracks/Main"); }},
        {"pad", [this] { Touch(At("Wall/Pads/Bass1")); }, [] { return Runs("/Zones/Deck/Wall/Pads/Bass1"); }},
        {"band", [this] { Carry(ana, "/Zones/Band/Piano"); }, [] { return Runs("/Zones/Band/Song/Piano"); }},
        {"solo", [this] { Carry("/Zones/Band/Solo", bea); }, [] { return IsHeard("SFX_VUB_play_guitar"); }}};
};

TEST_F(ClubMusic, EachSourceSilencesEachOtherOne) {
    Touch(At("Player"));
    const auto play = [&](const Source& source) {
        // A pair ends with the source that the next pair often begins with. That one is left
        // playing, not started a second time.
        if (!source.isHeard()) source.start();
        Run(1);
        EXPECT_THAT(Heard(), testing::ElementsAre(source.name));
    };
    // Seven sources make 21 pairs, and playing one, other, one tests the change in both
    // directions.
    for (auto one = sources.begin(); one != sources.end(); ++one)
        for (auto other = one + 1; other != sources.end(); ++other) {
            SCOPED_TRACE(one->name + " and " + other->name);
            play(*one);
            play(*other);
            play(*one);
        }
    // The last pair ends with the band, which ana plays. Taking her away ends it, and the
    // background music must come back by itself.
    CarryTo(ana, {60, -4});
    EXPECT_THAT(Heard(), testing::ElementsAre("background"));
}

TEST_F(ClubMusic, OneDollGoesFromInstrumentToInstrument) {
    // Solo comes first and again after Trumpet, so the change between solo and band is tested both
    // ways. Only to the piano is the doll carried; the other instruments are carried to her.
    for (const std::string name : {"Solo", "Guitar", "Trumpet", "Solo", "Piano"}) {
        SCOPED_TRACE(name);
        const std::string path = "/Zones/Band/" + name;
        ASSERT_TRUE(name == "Piano" ? Carry(ana, path) : Carry(path, ana));
        Run(1);
        EXPECT_THAT(Heard(), testing::ElementsAre(name == "Solo" ? "solo" : "band"));
    }
}

} // namespace
} // namespace Location::RurerEdar
