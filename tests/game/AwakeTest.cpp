#include "game/AutoPlayer.h"

#include "RealClub.h"
#include "foundation/records/ScenesGetter.h"
#include "framework/scenes/SceneLoader.h"
#include "location/core/Aim.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/games/AGamePlace.h"

#include <deque>
#include <random>

namespace Location {
namespace {

using Game::Scripts::Infrastructure::ScenesGetter;
using KOZ::SceneLoader;

constexpr double playing = 40, watching = 150; // s, in turns: in a child's hands nobody stands for long
constexpr double patience = 120;               // s
constexpr float trembling = 0.05f;             // units
constexpr size_t longestStory = 12;            // of what happened to her last

double Setting(const char* name, double otherwise) {
    const char* value = std::getenv(name);
    return value && *value ? std::stod(value) : otherwise;
}

/// Notes every doll who stands about for two minutes with empty hands, though nothing tells her to wait.
class Watch {
public:
    std::vector<std::string> complaints;

    explicit Watch(const RealClub& club) : club(club) {
        PersonageTaker::onSetActivity.Add(&links, [this](ActivityType kind, PersonageController& doll) {
            Tell(doll, Text("gets ", Engine::EnumName(kind)));
        });
        PersonageTaker::onBreakActivity.Add(&links, [this](ActivityType kind, PersonageController& doll) {
            Tell(doll, Text("loses ", Engine::EnumName(kind)));
        });
        PersonageActivity::onSetOnTaker.Add(&links, [this](TakerType kind, PersonageController& doll) {
            Tell(doll, Text("on ", Engine::EnumName(kind)));
        });
        PersonageActivity::onBreakTaker.Add(&links, [this](TakerType kind, PersonageController& doll) {
            Tell(doll, Text("off ", Engine::EnumName(kind)));
        });
        PersonageActivity::onStartDrag.Add(&links,
                                           [this](PersonageController& doll) { Tell(doll, "picked up"); });
        PersonageActivity::onEndDrag.Add(&links, [this](PersonageController& doll) { Tell(doll, "let go"); });
    }

    void Look(const std::vector<Ref<PersonageController>>& dolls) {
        std::erase_if(seen, [&](const auto& one) {
            return !std::ranges::count(dolls, one.first, &Ref<PersonageController>::Get);
        });
        for (const auto& doll : dolls) {
            Life& life = seen[doll.Get()];
            const Vec2 at = doll->transform->Position();
            if (!(Distance(at, life.at) < trembling) || MayWait(*doll)) {
                life.at = at;
                life.stillSince = club.Played();
            }
            if (club.Played() - life.stillSince < patience) continue;
            complaints.push_back(Text(int(club.Played()), " s: ", doll->object->name, " stands at ", at.x,
                                      " ", at.y, " and plays ", RealClub::MoveOf(*doll), "; before:"));
            for (const std::string& part : life.story) complaints.back() += part;
            life.stillSince = std::numeric_limits<double>::infinity();
        }
    }
    void Forget() { seen.clear(); }

private:
    struct Life {
        Vec2 at{std::numeric_limits<float>::infinity(), 0}; ///< she has not been seen yet
        double stillSince = 0;
        std::deque<std::string> story;
    };

    /// In a game for a partner or a thing, at an instrument, at an entrance, beside the obstacle, or with a
    /// thing that is hers until it is taken away.
    static bool MayWait(const PersonageController& doll) {
        using enum TakerType;
        constexpr TakerType waiting[] = {DRUMS1, DRUMS2, PIANO, ENTRY_POINT, OBSTACLE};
        const auto& place = doll.activityComponent->currentTaker;
        const auto held = doll.takerComponent->HeldActivities();
        return doll.IsOnDraging() || std::ranges::any_of(held, IsHers) ||
               (place && (place->Get<AGamePlace>() || std::ranges::count(waiting, place->takerType)));
    }
    static bool IsHers(const Ref<Activity>& thing) {
        using enum ActivityType;
        constexpr ActivityType kept[] = {
            DUOZ_GUITAR,    RS_GUITAR,         RS_GUITAR1,   RS_TRUBA,     HEADPHONES,      MICROPHONE,
            BALOON_ROPE,    PILLOW_CUBE,       BOWLING_BALL, FOOT_BALL,    BASKETBALL_BALL, OVOID_BALL,
            TENNIS_RACQUET, BADMINTON_RACQUET, BASEBALL_BAT, SKATE_BOARD,  SCOOTER,         WATER_BALL,
            VOLLEY_BALL,    SUB_BOARD,         SERF_BOARD,   PAPER_PENCIL, PAINTING_BRUSH,  PAINTING_SPRAY};
        return std::ranges::count(kept, thing->activityType) > 0;
    }

    void Tell(const PersonageController& doll, const std::string& what) {
        auto& story = seen[&doll].story;
        story.push_back(Text(" ", int(club.Played()), " ", what));
        if (story.size() > longestStory) story.pop_front();
    }

    const RealClub& club;
    std::map<const PersonageController*, Life> seen;
    Connections links;
};

/// A club, and a child who plays in it. When a doll goes through an entrance, both are soon back.
class PlayedClub : public testing::TestWithParam<LocationType> {
protected:
    bool IsOpen() const { return !SceneLoader::IsLoadingLevel() && SceneLoader::GetCurrentScene() == scene; }
    void Run(double seconds, bool plays) {
        for (const double end = club.Played() + seconds;
             club.Played() < end || !IsOpen() || (plays && !Engine::Fingers::Acting().empty());) {
            if (plays) child.Play();
            club.Frame();
            if (IsOpen()) {
                watch.Look(club.Dolls());
            } else {
                watch.Forget();
                if (!SceneLoader::IsLoadingLevel()) SceneLoader::SwitchToScene(scene);
            }
        }
    }
    /// She gets something that lies near her.
    void Serve(PersonageController& doll) {
        club.LookAt(doll.transform->Position());
        auto things = World::FindAll<MovableActivity>();
        std::erase_if(things, [&](const auto& thing) {
            return !doll.takerComponent->IsCanBeStanded(*thing) || !Aim::At(*thing->object);
        });
        if (things.empty()) return;
        std::ranges::shuffle(things, chance);
        club.Press(*Aim::At(*things[0]->object));
        if (const auto hands = Aim::ToDrop(*things[0], *doll.takerComponent)) club.Move(*hands);
        club.Release();
    }
    /// She is put down a few steps away.
    void Carry(const PersonageController& doll) {
        const auto grip = Aim::At(*doll.object);
        if (!grip) return;
        club.Press(*grip);
        club.Move(*grip + Vec2{std::uniform_real_distribution<float>(-300, 300)(chance), 0});
        club.Release();
    }
    void ServeAll() {
        for (const Ref<PersonageController>& doll : club.Dolls()) {
            if (doll) Serve(*doll);
            Run(0.5, false);
            if (doll && chance() % 3 == 0) Carry(*doll);
        }
    }

    const int seed = int(Setting("FOURCLUBS_SEED", 1));
    const KOZ::Scenes scene = ScenesGetter::GetSceneByLocation(GetParam());
    RealClub club{GetParam(), {.store = {{"ResourceCount-Diamonds", 100000}}, .seed = seed}};
    Watch watch{club};
    AutoPlayer child{std::uint64_t(seed)};
    std::mt19937 chance{unsigned(seed)};
};

/// She plays, gives everybody something, carries some away with it, and only watches then; and all of it
/// again. FOURCLUBS_SECONDS and FOURCLUBS_SEED play longer, and differently.
TEST_P(PlayedClub, LeavesNobodyStanding) {
    const double seconds = Setting("FOURCLUBS_SECONDS", 600. / Engine::shorterBy);
    for (int rounds = std::max(1, int(seconds / (playing + watching))); rounds > 0; --rounds) {
        Run(playing, true);
        ServeAll();
        Run(watching, false);
    }
    for (const std::string& complaint : watch.complaints) ADD_FAILURE() << complaint;
}

INSTANTIATE_TEST_SUITE_P(Each, PlayedClub,
                         testing::Values(LocationType::SPORT_CLUB, LocationType::WATER_CLUB,
                                         LocationType::DANCE_CLUB, LocationType::DRAW_CLUB),
                         [](const auto& club) { return std::string(Engine::EnumName(club.param)); });

} // namespace
} // namespace Location
