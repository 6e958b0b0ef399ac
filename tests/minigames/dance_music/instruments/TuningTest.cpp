#include "Play.h"
#include "engine/sound/SoundClip.h"

#include <complex>
#include <numbers>
#include <regex>

namespace {

struct Recording {
    double rate = 0;
    std::vector<double> samples; // the first half second

    explicit Recording(const Engine::SoundClip& clip) {
        auto file = clip.Open().value();
        rate = file.Rate();
        std::vector<std::int16_t> pairs(size_t(file.Rate()));
        file.Read(pairs.data(), file.Rate() / 2);
        for (size_t i = 0; i < pairs.size(); i += 2) samples.push_back(pairs[i] + pairs[i + 1]);
    }
    /// Seconds until it has a tenth of its full strength.
    double Onset() const {
        const double peak = std::ranges::max(samples);
        const auto first = std::ranges::find_if(samples, [&](double it) { return std::abs(it) > peak / 10; });
        return double(first - samples.begin()) / rate;
    }
    double Strength(double hertz) const {
        const std::complex<double> turn = std::polar(1., 2 * std::numbers::pi * hertz / rate);
        std::complex<double> sum;
        for (const double sample : samples) sum = sum * turn + sample;
        return std::abs(sum);
    }
};

TEST(Instruments, AreInTuneAndSoundAtOnce) {
    Engine::Play game;
    const std::regex named("(piano|guitar|trumpet)_([a-g])(s?)([0-9])");
    int measured = 0;
    for (const auto& clip : Resources::LoadAll<Engine::SoundClip>("NonLanguage")) {
        const std::string name(clip->Name());
        if (name.starts_with("drum_")) { EXPECT_LT(Recording(*clip).Onset(), 0.02) << name; }
        std::smatch part;
        if (!std::regex_match(name, part, named)) continue;
        const int note = int(std::string("c d ef g a b").find(part.str(2))) + int(part.length(3)) +
                         12 * (std::stoi(part.str(4)) + 1);
        const Recording sound(*clip);
        std::pair<double, int> strongest; // and its cents from the note
        for (int cents = -120; cents <= 120; cents += 3)
            strongest = std::max(strongest,
                                 {sound.Strength(440 * std::exp2((note - 69) / 12. + cents / 1200.)), cents});
        EXPECT_LE(std::abs(strongest.second), 12) << name;
        EXPECT_LT(sound.Onset(), 0.025) << name;
        ++measured;
    }
    EXPECT_GT(measured, 40);
}

} // namespace
