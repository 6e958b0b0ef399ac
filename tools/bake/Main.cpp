#include "Dolls.h"
#include "Film.h"
#include "Letters.h"
#include "Paintings.h"
#include "Pictures.h"
#include "Skeletons.h"
#include "Sounds.h"
#include "Work.h"
#include "engine/data/Text.h"

#include <chrono>
#include <fcntl.h>
#include <iostream>
#include <malloc.h>
#include <sys/file.h>

using Engine::Text;

namespace {

constexpr const char* help =
    R"(bake turns the texts in content/ into what the game loads: pictures, sounds, music, voices, films.
Only what changed is made anew. A faulty piece is named and left out, and the rest is made.

    bake [--content FOLDER] [--icons FOLDER] [--font FOLDER] [--out FOLDER] [--cache FOLDER]

    --content   the texts; "content" if not said
    --icons     where the icon sets of the props are; "node_modules/@iconify-json" if not said
    --font      the package of the font; "node_modules/@expo-google-fonts/nunito" if not said
    --out       where the game looks; "build/content" if not said
    --cache     what all clones share, at most 1 GB; "~/.cache/fourclubs-bake" if not said, "" for none
    --help      shows this

Lines of progress are added to the file that BAKE_PROGRESS names in the environment.
The exit status is 1 when anything was faulty, 2 for wrong options.
)";

/// Two builds may bake at the same time: the second waits, and then finds everything done.
void WaitForOthers(const std::filesystem::path& out) {
    const int file = open((out / ".lock").c_str(), O_CREAT | O_RDWR | O_CLOEXEC, 0644);
    if (file >= 0) flock(file, LOCK_EX); // until this process ends
}

/// Drawing takes and gives back large pieces of memory all the time. Kept instead, it takes a third of the
/// time.
void KeepMemory() {
    mallopt(M_MMAP_THRESHOLD, 32 << 20);
    mallopt(M_TRIM_THRESHOLD, 1 << 30);
    setenv("RAYON_NUM_THREADS", "1", 0); // the drawing library's own threads; all cores are busy already
}

void BakeAll(const std::filesystem::path& content, const std::filesystem::path& icons,
             const std::filesystem::path& font, const std::filesystem::path& out, const Bake::Cache& cache) {
    const auto start = std::chrono::steady_clock::now();
    std::filesystem::create_directories(out);
    WaitForOthers(out);

    const Bake::Kit kit(content, Bake::BakeLetters(font, out / "fonts"));
    std::vector<Bake::PictureItem> pictures = Bake::Drawings(content, kit);
    for (Bake::PictureItem& prop : Bake::Props(content, icons)) pictures.push_back(std::move(prop));
    for (Bake::PictureItem& part : Bake::Dolls(content, out)) pictures.push_back(std::move(part));
    for (Bake::PictureItem& part : Bake::Skeletons(content, kit, out)) pictures.push_back(std::move(part));
    for (Bake::PictureItem& part : Bake::Paintings(content, kit, out, cache))
        pictures.push_back(std::move(part));
    const int drawn = Bake::BakePictures(std::move(pictures), out / "art", cache);

    std::vector<Bake::SoundItem> sounds = Bake::Effects(content);
    const int filmed = Bake::BakeFilms(content, kit, sounds, out / "videos", cache);
    for (Bake::SoundItem& tune : Bake::Tunes(content)) sounds.push_back(std::move(tune));
    for (Bake::SoundItem& line : Bake::Voices(content)) sounds.push_back(std::move(line));
    const int played = Bake::BakeSounds(sounds, out / "sounds", cache);

    if (!drawn && !played && !filmed) return;
    cache.Trim();
    const std::chrono::duration<float> time = std::chrono::steady_clock::now() - start;
    std::cout << Text("Baked ", drawn, " pictures, ", played, " sounds and ", filmed, " films in ",
                      std::round(time.count() * 10) / 10, " s.\n");
}

} // namespace

int main(int count, char** words) {
    std::map<std::string, std::string> options{{"--content", "content"},
                                               {"--icons", "node_modules/@iconify-json"},
                                               {"--font", "node_modules/@expo-google-fonts/nunito"},
                                               {"--out", "build/content"},
                                               {"--cache", Bake::Cache::UsualFolder()}};
    for (int i = 1; i < count; ++i) {
        const std::string word = words[i];
        if (word == "--help") {
            std::cout << help;
            return 0;
        }
        if (!options.contains(word) || ++i == count) {
            std::cerr << "bake does not know what to do with \"" << word << "\"; see bake --help\n";
            return 2;
        }
        options[word] = words[i];
    }
    KeepMemory();
    if (const char* file = std::getenv("BAKE_PROGRESS")) Bake::TellProgressIn(file);
    try {
        BakeAll(options["--content"], options["--icons"], options["--font"], options["--out"],
                Bake::Cache(options["--cache"]));
        return Bake::Warnings() ? 1 : 0;
    } catch (const Bake::Told&) {
    } catch (const std::exception& fault) { std::cerr << "bake: " << fault.what() << "\n"; }
    return 1;
}
