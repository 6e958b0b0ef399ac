#include "bake/Film.h"

#include "ContentFolder.h"

namespace Bake {
namespace {

struct Films : ContentFolder {
    Films() {
        Write("sounds/a.json", R"({ "beep": [ { "tone": 600 } ] })");
        Write(
            "videos/a.svg",
            R"(<svg viewBox="0 0 64 32"><rect id="dot" x="-8" y="-8" width="16" height="16" fill="#F00"/></svg>)");
        Write("videos/a.json", R"({ "length": 1, "sounds": { "beep": [0.5] }, "parts": [
            { "y": 16, "children": [ { "picture": "dot", "x": [[0, 10], [0.5, 54]] } ] } ] })");
    }

    int Shoot() const { return BakeFilms(content, Kit(content), Effects(content), out); }
};

TEST_F(Films, ShowWhatTheScriptSaysWithTheSoundAtItsTime) {
    ASSERT_EQ(Shoot(), 1);
    Bake::Run({"ffmpeg", "-nostdin", "-v", "error", "-i", out / "a.webm", "-f", "rawvideo", "-pix_fmt",
               "rgb24", work.path / "pixels", work.path / "sound.wav"});
    const std::string pixels = ReadFile(work.path / "pixels");
    const auto isRed = [&](size_t picture, size_t x) {
        return uint8_t(pixels.at(((picture * 32 + 16) * 64 + x) * 3)) > 200;
    };
    EXPECT_TRUE(isRed(0, 10) && !isRed(0, 54));
    EXPECT_TRUE(isRed(19, 54) && !isRed(19, 10));

    const Sound sound = ReadSound(work.path / "sound.wav");
    const auto first = std::ranges::find_if(sound.samples, [](float sample) { return sample > 0.05f; });
    EXPECT_NEAR(float(first - sound.samples.begin()) / float(sound.rate), 0.5, 0.03);
}

TEST_F(Films, AreMadeAnewOnlyAfterAChangeAndLeftOutWhenFaulty) {
    EXPECT_EQ(Shoot(), 1);
    EXPECT_EQ(Shoot(), 0);
    Write("sounds/a.json", R"({ "beep": [ { "tone": 700 } ] })");
    EXPECT_EQ(Shoot(), 1);

    for (const char* script :
         {R"({ "length": 1, "parts": [ { "picture": "dog" } ] })", R"({ "parts": [] })",
          R"({ "length": 1, "parts": [ { "at": 3 } ] })", R"({ "length": 1, "sounds": { "woof": [0] } })"}) {
        const int before = Warnings();
        Write("videos/a.json", script);
        EXPECT_EQ(Shoot(), 0) << script;
        EXPECT_EQ(Warnings(), before + 1) << script;
        EXPECT_FALSE(exists(out / "a.webm"));
    }
}

} // namespace
} // namespace Bake
