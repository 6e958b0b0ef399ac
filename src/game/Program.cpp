#include "game/Program.h"

#include "characters/dolls/CharacterTransferInfo.h"
#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "engine/draw/Display.h"
#include "engine/home/Memory.h"
#include "engine/home/System.h"
#include "engine/input/Fingers.h"
#include "engine/input/SystemEvents.h"
#include "engine/sound/SoundOutput.h"
#include "foundation/records/SaveSystem.h"
#include "foundation/records/ScenesGetter.h"
#include "framework/Utils.h"
#include "framework/debug/KOZDebug.h"
#include "framework/scenes/SceneLoader.h"
#include "game/Modules.h"
#include "location/core/scene/ClubLessons.h"

#include <chrono>
#include <filesystem>

using namespace Engine;

namespace {

constexpr double framesPerSecond = 120; // the target on a tablet; the screen's own rate may be lower
constexpr double drivenFrame = 1.0 / 60;
constexpr std::chrono::sys_days drivenDay = std::chrono::year(2026) / 6 / 1; // when driven games take place

double RealSeconds() {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

/// The content lies in the project folder, two above the program, wherever the game is started from.
void FindContent() {
    namespace fs = std::filesystem;
    fs::path project = fs::relative(System::ProgramFolder().parent_path().parent_path());
    Folders::SetShipped(project / "content");
    Content::SetFolders(
        {(project / "content").lexically_normal(), (project / "build/content").lexically_normal()});
}

} // namespace

Program::Program(Options given) : options(std::move(given)), isDriven(options.offscreen || options.seconds) {
    Memory::KeepLean();
    FindContent();
    Log::ShowMessages(options.log);
    if (options.log) KOZ::Debug::SetAll(true);
    if (options.seed) Random::Seed(*options.seed);
    if (options.playAlone) autoPlayer.emplace(options.seed.value_or(1));
    if (options.tour) options.scene = tour.emplace(*options.tour, options.scene).SceneAt(0);
    OpenStore();
    if (options.log) storeLog.emplace();
    SceneLoad::waitForThread = isDriven;
    if (isDriven) Loop::sharesWork = false; // a slow machine would take more frames
    if (isDriven)
        Device::Replace().now = [this] {
            return drivenDay + std::chrono::hours(10) +
                   std::chrono::milliseconds(int64_t(PlayedSeconds() * 1000));
        };
    RegisterGame();
    HandOver();
    bool isOpen = Display::Open({.width = options.width,
                                 .height = options.height,
                                 .offscreen = options.offscreen,
                                 .fillsScreen = options.fillsScreen});
    if (!isOpen && !options.offscreen)
        throw std::invalid_argument(
            "The game can draw into a file instead: ./play --offscreen --picture 2=game.png");
    if (!isDriven)
        SoundOutput::Open();
    else if (options.slow)
        SoundOutput::Record(heard);
}

Program::~Program() {
    World::Quit();
    SoundOutput::Close();
    Preferences::Close();
    Display::Close();
}

void Program::HandOver() const {
    Game::Scripts::CharactersModule::CharacterTransferInfo::Preset(options.character, options.club,
                                                                   options.entrance, options.scene);
}

/// A game is entered as at first. A club keeps what it knows of who went out, and brings her back.
void Program::ComeBack() const {
    using KOZ::SceneLoader;
    const std::string current = SceneLoader::GetCurrentSceneName();
    if (const auto change = SceneLoader::GetTransitionHandler()) {
        // the other scene comes without a fade, which the way back would have to break off
        if (SceneLoader::GetTargetSceneName() != options.scene) change->FadeOutDuration(0);
        return;
    }
    if (current == options.scene || current == SceneLoader::zeroScene) return;
    if (!Game::Scripts::Infrastructure::ScenesGetter::IsHasLocationByScene(
            KOZ::Utils::ToEnum<KOZ::Scenes>(options.scene)))
        HandOver();
    SceneLoader::SwitchToScene(options.scene, 0);
}

/// Each scene is entered as if the game had been started with it.
void Program::FollowTour() {
    if (KOZ::SceneLoader::IsLoadingLevel() || tour->SceneAt(PlayedSeconds()) == options.scene)
        return ComeBack();
    if (const int done = tour->RoundsAt(PlayedSeconds()); done > std::exchange(rounds, done) && stats)
        Stats::PrintRound(done);
    options.scene = tour->SceneAt(PlayedSeconds());
    HandOver();
    KOZ::SceneLoader::SwitchToScene(options.scene);
}

/// The start scene leads on to the first one, as the settings or the options say.
bool Program::OpenFirstScene() {
    if (!options.scene.empty() && !KOZ::SceneLoader::SceneExistInBuild(options.scene)) {
        Log::Error(Text("no scene \"", options.scene, "\"",
                        DidYouMean(options.scene, Content::List("scenes", ".json"))));
        return false;
    }
    KOZ::SceneLoader::startScene = options.scene;
    Scene::SetList(KOZ::SceneLoader::All());
    if (options.needs && options.offscreen) needLog.emplace();
    Ref<SceneLoad> load = Scene::Load(0);
    while (load && !load->IsDone()) World::Frame(0); // the window opens with a picture
    const std::string only = options.stay && !tour ? options.scene : "";
    if (options.stats) stats.emplace(only);
    if (options.slow) slowFrames.emplace(*options.slow, only);
    if (load) Game::Scripts::SaveModule::SaveSystem::KeepSafe();
    last = RealSeconds();
    return bool(load);
}

int Program::Run(Options options) {
    auto program = std::make_unique<Program>(std::move(options));
    return program->OpenFirstScene() ? Loop::Run(std::move(program)) : 2;
}

Program::Next Program::Turn() {
    if (Device::QuitRequested() || (options.seconds && PlayedSeconds() >= *options.seconds)) return Next::End;
    if (!options.offscreen) {
        const bool playsItself = isDriven || autoPlayer; // nobody has to see it
        if (const Next next = SystemEvents::Take(playsItself); next != Next::Frame) return next;
    }
    if (!isDriven) Loop::Wait(last + 1 / framesPerSecond - RealSeconds());
    const double now = RealSeconds(), passed = now - std::exchange(last, now);
    Frame(isDriven ? drivenFrame : passed);
    return Next::Frame;
}

int Program::End() {
    if (stats) stats->Print();
    if (needLog) needLog->End();
    if (isPictureLost) return 2;
    return Log::Counted().exceptions ? 1 : 0;
}

/// Two games on one store would each write their own list of dolls over the other's.
void Program::OpenStore() {
    std::filesystem::path file = options.store;
    if (file.empty() && !isDriven) file = Folders::Data() / "preferences.db";
    if (!file.empty() && storeLock.emplace(file).IsRefused())
        throw std::invalid_argument(Text("The game is already running with the store ", file.string()));
    Preferences::Open(file);
    if (!file.empty() || options.scene.empty() || options.lessons) return;
    // Who tries out one scene and keeps nothing wants the club, not its lessons each time.
    for (const char* lesson : Location::ClubLessons::all) Preferences::SetInt(lesson, 1);
}

void Program::Frame(double seconds) {
    PlayUpsets();
    PlayTouches();
    if (autoPlayer) autoPlayer->Play();
    if (tour)
        FollowTour();
    else if (options.stay)
        ComeBack();
    heard.clear();
    if (stats) stats->BeginFrame();
    if (slowFrames) slowFrames->BeginFrame();
    World::Frame(seconds);
    if (stats) stats->EndWork();
    if (slowFrames) slowFrames->EndWork();
    Display::Present();
    if (stats) stats->EndFrame();
    if (slowFrames) slowFrames->EndFrame(PlayedSeconds());
    if (storeLog) storeLog->EndFrame();
    if (needLog) needLog->EndFrame();
    ++frames;
    TakePictures();
}

void Program::PlayTouches() {
    for (; nextTouch < options.touches.size() && options.touches[nextTouch].time <= PlayedSeconds() + 1e-6;
         ++nextTouch) {
        const Options::Touch& touch = options.touches[nextTouch];
        Vec2 place{touch.place.x, float(Screen::height) - touch.place.y};
        switch (touch.kind) {
        case Options::Touch::Kind::Down:
            Fingers::Press(touch.finger, place);
            break;
        case Options::Touch::Kind::Move:
            Fingers::Move(touch.finger, place);
            break;
        case Options::Touch::Kind::Up:
            Fingers::Release(touch.finger, place);
            break;
        }
    }
}

void Program::PlayUpsets() {
    for (; nextUpset < options.upsets.size() && options.upsets[nextUpset].time <= PlayedSeconds();
         ++nextUpset) {
        const Options::Upset& upset = options.upsets[nextUpset];
        switch (upset.kind) {
        case Options::Upset::Kind::Pause:
            Fingers::ReleaseAll();
            World::Focus(false);
            World::Pause(true);
            break;
        case Options::Upset::Kind::Resume:
            World::Pause(false);
            World::Focus(true);
            break;
        case Options::Upset::Kind::Resize:
            Display::Resize(upset.width, upset.height);
            break;
        }
    }
}

void Program::TakePictures() {
    for (; nextPicture < options.pictures.size() &&
           options.pictures[nextPicture].time <= PlayedSeconds() + 1e-6;
         ++nextPicture)
        if (!Display::SavePicture(options.pictures[nextPicture].file)) isPictureLost = true;
}
