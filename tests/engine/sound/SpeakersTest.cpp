#include "engine/sound/SoundOutput.h"
#include "engine/sound/SoundSource.h"

#include "Play.h"
#include "TemporaryFolder.h"
#include "WaveFile.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <dlfcn.h>

// Headphones that a test switches off and on. They need no sound card.

[[maybe_unused]] static const int driver =
    setenv("ALSOFT_DRIVERS", "null", 1); // read once, with the first sound
static bool areOn = true, areLost = false;

template <class F> static F* Real(F&, const char* name) {
    return reinterpret_cast<F*>(dlsym(RTLD_NEXT, name));
}

extern "C" ALCdevice* alcOpenDevice(const ALCchar* name) {
    areLost = false;
    return areOn ? Real(alcOpenDevice, "alcOpenDevice")(name) : nullptr;
}

extern "C" void alcGetIntegerv(ALCdevice* device, ALCenum what, ALCsizei size, ALCint* values) {
    if (what == ALC_CONNECTED)
        *values = !areLost;
    else
        Real(alcGetIntegerv, "alcGetIntegerv")(device, what, size, values);
}

/// All that played stops with the headphones.
extern "C" void alGetSourcei(ALuint source, ALenum what, ALint* value) {
    Real(alGetSourcei, "alGetSourcei")(source, what, value);
    if (areLost && what == AL_SOURCE_STATE) *value = AL_STOPPED;
}

namespace Engine {

TEST(Speakers, TheMusicGoesOnInOthersOrOnceHeadphonesAreOnAgain) {
    const TemporaryFolder folder;
    folder.Write("sounds/NonLanguage/River.wav", Ramp(30));
    folder.Write("sounds/NonLanguage/Bell.wav", Ramp(1));
    Content::SetFolders({folder.path});
    {
        Play game;
        ASSERT_TRUE(SoundOutput::Open());
        auto& river = *Object::New<SoundSource>("River");
        river.clip = Resources::Load<SoundClip>("NonLanguage/River");
        river.SetPosition(3);
        river.Play();
        auto& bell = *Object::New<SoundSource>("Bell");
        bell.clip = Resources::Load<SoundClip>("NonLanguage/Bell");
        bell.loop = true;
        bell.Play();
        // What is heard takes its real time, of which a test needs next to none.
        const auto heardFor = [&](double seconds) {
            const float before = river.Position();
            game.Run(seconds);
            return river.IsPlaying() && river.Position() >= before && river.Position() < before + 1;
        };
        EXPECT_TRUE(heardFor(3));
        areLost = true;
        EXPECT_TRUE(heardFor(3));

        World::Pause(true);
        areLost = true;
        World::Pause(false);
        EXPECT_TRUE(heardFor(3));
        EXPECT_TRUE(bell.IsPlaying());

        areOn = false, areLost = true;
        Log::ResetCounts();
        const float before = river.Position();
        game.Run(8);
        EXPECT_NEAR(river.Position(), before + 8, 0.1);
        EXPECT_EQ(Log::Counted().warnings, 1);
        areOn = true;
        game.Run(4);
        EXPECT_TRUE(heardFor(3));
        EXPECT_EQ(Log::Counted().warnings, 1);
    }
    SoundOutput::Close();
    Content::SetFolders({"content", "build/content"});
}

} // namespace Engine
