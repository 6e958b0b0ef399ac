#include "Play.h"

#include "engine/device/Screen.h"
#include "engine/draw/Display.h"
#include "engine/sound/SoundSource.h"

#include <filesystem>
#include <fstream>
#include <map>
#include <set>

namespace Engine {

static void NoteSpokenLines();

constexpr double betweenPictures = 2; // s of a film
constexpr double restTime = 0.25;     // s that something is watched before a finger goes for it
constexpr float restless = 0.05f;     // of its size: what grows more is still popping up
constexpr float longTapSlide = 3.4f;  // mm
constexpr int thumb = 99;             // a finger that no test uses
constexpr double thumbTime = 0.6;     // s until it counts as one that only lies there
constexpr float slow = 40;            // pixels in `restTime`: what strolls or bobs can be touched

Play::Play(std::string_view scene) {
    Prepare(7);
    LayThumb();
    played = 0;
    Scene::FromText("Test", scene, Scene::Mode::Replace, "the test's scene");
}

/// Real scenes are open by then, so it may press something; small ones come to it, as their tests count
/// frames.
void Play::LayThumb() {
    const char* edge = std::getenv("FOURCLUBS_THUMB");
    if (!edge || !*edge) return;
    const float x = edge == std::string_view("left") ? 0.02f : 0.98f;
    Press(Vec2(x * float(Screen::width), 0.42f * float(Screen::height)), thumb);
    Run(thumbTime);
}

void Play::Prepare(int seed) {
    RegisterGame();
    SceneLoad::waitForThread = true;
    Time::Reset();
    Random::Seed(seed);
    Log::ResetCounts();
}

int Play::UsualRate() {
    const char* rate = std::getenv("FOURCLUBS_RATE");
    return rate && *rate ? std::atoi(rate) : 60;
}

void Play::Run(double seconds) {
    for (int steps = int(seconds * StepsPerSecond() + 0.5); steps > 0; --steps) Frame();
}

void Play::Frame() {
    for (int frames = framesPerSecond / StepsPerSecond(); frames > 0; --frames) Frame(1.0 / framesPerSecond);
}

void Play::Frame(double seconds) {
    World::Frame(seconds);
    NoteSpokenLines();
    played += seconds;
    if (played < (pictures + 1) * betweenPictures) return;
    pictures = int(played / betweenPictures);
    Film();
}

bool Play::RunUntil(const std::function<bool()>& isTrue, double longest) {
    for (const double end = played + longest; !isTrue(); Frame())
        if (played >= end) return false;
    return true;
}

void Play::TapLong(Spot at, double seconds, Vec2 towards, int finger) {
    Press(at, finger);
    const Vec2 slide = towards * longTapSlide * Screen::pixelsPerMillimetre;
    for (const double from = played; played < from + seconds;)
        Move(at.screen + slide * float(std::sin((played - from) / seconds * pi)), finger);
    Release(finger);
}

Spot Play::InView(Sought thing) {
    const auto place = [&]() -> std::optional<Vec2> {
        const Ref<Object> object = thing.Find();
        if (!object || !object->IsShown() || object->transform->WorldScale().x == 0) return std::nullopt;
        const Rect screen{0, 0, float(Screen::width), float(Screen::height)};
        const std::optional<Vec2> middle = ScreenPlaceOf(*object);
        return middle && screen.Contains(*middle) ? middle : std::nullopt;
    };
    const auto size = [&] { return std::abs(thing.Find()->transform->WorldScale().x); };
    const auto isAtRest = [&] {
        const std::optional<Vec2> before = place();
        if (!before) return false;
        const float sizeBefore = size();
        Run(restTime);
        return place() && Distance(*place(), *before) < slow && size() < sizeBefore * (1 + restless);
    };
    if (!RunUntil(isAtRest)) throw std::runtime_error(Text("\"", thing.Name(), "\" did not come into view"));
    return *place();
}

// ---- the film ----

static std::map<std::string, int> picturesTaken; // of each test, which may play several games

/// The files of the running test start like this; none when nobody asks for a film.
static std::optional<std::string> FilmName() {
    const char* folder = std::getenv("FOURCLUBS_FILM");
    const testing::TestInfo* test = testing::UnitTest::GetInstance()->current_test_info();
    if (!folder || !*folder || !test) return std::nullopt;
    std::string name = Text(test->test_suite_name(), ".", test->name());
    std::ranges::replace(name, '/', '-');
    std::filesystem::create_directories(folder);
    return Text(folder, "/", name);
}

static std::string PictureNumber(int number) {
    const std::string digits = Text(number);
    return std::string(4 - std::min<size_t>(4, digits.size()), '0') + digits;
}

void Play::Film() {
    if (const auto name = FilmName())
        Display::SavePicture(Text(*name, "-", PictureNumber(++picturesTaken[*name]), ".png"));
}

/// What a recording of content/voices says.
static std::string TextOfLine(const std::string& language, const std::string& name) {
    for (const auto& file : std::filesystem::directory_iterator("content/voices")) {
        if (file.path().extension() != ".json") continue;
        std::ifstream in(file.path());
        const Value lines = Value::Parse(std::string(std::istreambuf_iterator<char>(in), {}));
        if (const Value* line = lines.Find(name))
            if (const Value* text = line->Find(language)) return text->text;
    }
    return name;
}

static void NoteSpokenLines() {
    static std::set<std::string> spokenBefore;
    const auto film = FilmName();
    if (!film) return;
    std::set<std::string> spoken;
    for (const auto& source : World::FindAll<SoundSource>())
        if (source->IsPlaying() && source->clip) spoken.insert(source->clip->path);
    for (const std::string& clip : spoken) {
        const std::filesystem::path path = clip; // "MultiLanguage/English/hello"
        if (spokenBefore.contains(clip) || !clip.starts_with("MultiLanguage/")) continue;
        const std::string text = TextOfLine(path.parent_path().filename(), path.filename());
        std::ofstream(*film + ".txt", std::ios::app)
            << PictureNumber(picturesTaken[*film] + 1) << "  " << text << "\n";
    }
    spokenBefore = std::move(spoken);
}

} // namespace Engine
