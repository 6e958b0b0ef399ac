#include "Painted.h"

#include "engine/draw/Atlas.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Gl.h"
#include "engine/draw/LookAhead.h"
#include "engine/draw/Pictures.h"
#include "engine/home/Loop.h"

#include <thread>

using namespace Engine;

namespace {

constexpr int side = 494; // pixels, of each of the pictures below

struct InWindow {
    InWindow() { LookAhead::Start(); }
    ~InWindow() { LookAhead::Stop(); }
};
/// A scene in a window, where pictures are decoded ahead. It has a hidden one.
struct Ahead : InWindow, Painted {
    explicit Ahead(std::string_view picture)
        : Painted(Text(R"({ "Camera": { "Camera": { "halfHeight": 20 } },
                            "Sign": { "active": false, "picture": ")",
                       picture, R"(" }, "Ring": { "order": 1, "picture": "match/ring" } })")) {
        At(0); // the texture holds something
    }

    void Wait(int milliseconds) {
        Run(0.2);
        std::this_thread::sleep_for(std::chrono::milliseconds(milliseconds));
    }
    void Show() {
        World::FindObject("Sign")->SetActive(true);
        Frame();
    }
    /// So large that half of its pixels are too few.
    static void GoNear() { Camera::Main()->halfHeight = 1; }
    /// Another scene comes, with a ring alone.
    void GoOn() {
        Scene::FromText("Next", R"({ "Camera": { "Camera": { "halfHeight": 1 } },
                                     "Ring": { "order": 1, "picture": "match/ring" } })");
        Frame();
        At(0);
    }
    /// Pixels in the texture array along its lower edge.
    static int StoredWidth() {
        const auto corners = Drawing::Passes().front()->list.Vertices();
        return int(std::lround((corners[1].u - corners[0].u) / 65535.0 * Atlas::side));
    }
};

/// `play` shows the picture in the end and tells its stored width, which is half of its own if it was got
/// ready in time. A busy machine may need longer, so each try waits more milliseconds.
void ExpectReady(int (*play)(const char* picture, int wait)) {
    int stored = 0, wait = 50;
    for (const char* picture : {"match/count_1", "match/count_2", "match/count_3", "match/count_go"}) {
        stored = play(picture, wait *= 3);
        if (stored == side / 2) break;
    }
    EXPECT_EQ(stored, side / 2) << "it was decoded while it was shown";
}

} // namespace

TEST(LookAhead, WhatIsHiddenCanBeSeenWithoutAWait) {
    ExpectReady([](const char* picture, int wait) {
        Ahead game(picture);
        game.Wait(wait);
        game.GoNear();
        game.Show();
        return game.StoredWidth();
    });
}

TEST(LookAhead, WhatIsShownLargerGetsSharpWhileItIsSeenAndAtOnceForAPhoto) {
    for (const bool isPhoto : {false, true}) {
        Ahead game("match/count_3");
        game.Show();
        EXPECT_EQ(game.StoredWidth(), side / 2);
        game.At(0);
        game.GoNear();
        if (isPhoto)
            game.At(0);
        else
            game.Frame();
        EXPECT_EQ(game.StoredWidth(), isPhoto ? side : side / 2);
        for (int i = 0; i < 1000 && game.StoredWidth() != side; ++i) game.Wait(5);
        EXPECT_EQ(game.StoredWidth(), side);
    }
}

TEST(LookAhead, WhatIsGettingSharpWhenTheChipIsTakenAwayStillDoes) {
    Ahead game("match/count_3");
    game.Show();
    game.At(0);
    game.GoNear();
    game.Frame();
    std::this_thread::sleep_for(std::chrono::milliseconds(100)); // all its pixels are ready
    Gl::Close();
    ASSERT_TRUE(Gl::Draw(*Drawing::Passes().front()));
    EXPECT_EQ(game.StoredWidth(), side / 2);
    for (int i = 0; i < 100 && game.StoredWidth() != side; ++i) game.Wait(5);
    EXPECT_EQ(game.StoredWidth(), side);
}

TEST(LookAhead, APhotoIsSharpAlsoWhereOthersMustMoveForIt) {
    Ahead game("match/count_3");
    game.GoNear();
    game.Wait(100); // half of its pixels are ready
    game.At(0);
    std::vector<std::unique_ptr<PixelPicture>> others; // fill the texture
    do {
        others.push_back(std::make_unique<PixelPicture>(200, 200));
        others.back()->bytes.resize(200 * 200 * 4);
    } while (Atlas::Place(*others.back()));
    others.pop_back();
    World::FindObject("Sign")->SetActive(true);
    game.At(0);
    EXPECT_EQ(game.StoredWidth(), side);
}

TEST(LookAhead, WhatAViewZoomedAwayFromIsReadyWhenItGetsWideAgain) {
    ExpectReady([](const char* picture, int wait) {
        Resources::UnloadUnused(); // what lingers of other tests would be taken for hidden
        Ahead game("match/ring");
        game.GoNear();
        game.Frame();
        Camera::Main()->halfHeight = 0.1f;
        const auto sign = World::FindObject("Sign")->Get<SpriteRenderer>();
        sign->sprite = Resources::Load<Sprite>(picture); // which nobody has foreseen
        sign->transform->SetPosition({3.5f, 0});
        game.Show();
        game.Wait(wait);
        game.GoNear();
        sign->transform->SetPosition({}); // wholly in view, or only parts of it would be drawn
        game.Frame();
        return game.StoredWidth();
    });
}

TEST(LookAhead, WhatHasMadeRoomIsReadyWhenItComesBack) {
    ExpectReady([](const char* picture, int wait) {
        Ahead game(picture);
        game.GoNear();
        game.Wait(wait);
        game.Show();
        game.At(0); // a photo needs all its pixels
        for (const char* name : {"Sign", "Ring"}) World::FindObject(name)->SetActive(false);
        for (int i = 0; i < 3; ++i) game.Frame();
        std::vector<std::unique_ptr<PixelPicture>> others; // fill the texture
        for (int i = 0; i < Atlas::LayerCount(); ++i)
            Atlas::Place(
                *others.emplace_back(std::make_unique<PixelPicture>(Atlas::largest, Atlas::largest)));
        others.clear();
        game.Wait(wait);
        game.Show();
        return game.StoredWidth();
    });
}

/// A scene in the dark, where no frame may get long. Its pictures are red, green and blue.
struct InTheDark : InWindow, Painted {
    InTheDark()
        : Painted(R"({ "Camera": { "Camera": {} }, "Red": { "at": [-2, 0], "picture": "match/ring" },
                       "Green": { "picture": "match/ring" }, "Blue": { "at": [2, 0], "picture": "match/ring" } })") {
        constexpr int side = 700;
        for (const auto& [name, color] : {std::pair("Red", Texture::Pixel{255, 0, 0, 255}),
                                          {"Green", Texture::Pixel{0, 255, 0, 255}},
                                          {"Blue", Texture::Pixel{0, 0, 255, 255}}})
            Get<SpriteRenderer>(name).sprite =
                Sprite::New(Texture::New(side, side, color), {0, 0, side, side}, {0.5f, 0.5f}, side);
        Loop::sharesWork = true;
        Pictures::BeginInTheDark();
    }
    ~InTheDark() { Loop::sharesWork = false; }

    void Show() {
        Frame();
        Gl::Draw(*Drawing::Passes().front(), &screen);
    }
    std::string Photo() { return At(-2) + At(0) + At(2); }

    TargetPicture screen{320, 180};
};

TEST(LookAhead, PicturesOfANewSceneComeOverSeveralFramesWhereNoneMayGetLong) {
    InTheDark game;
    int frames = 0;
    for (; Pictures::AreOnTheirWay(); ++frames) game.Show();
    EXPECT_GT(frames, 2);
    EXPECT_EQ(game.Photo(), "rgb");
}

TEST(LookAhead, APhotoInTheDarkHasAllItsPictures) {
    InTheDark game;
    game.Show();
    ASSERT_TRUE(Pictures::AreOnTheirWay());
    EXPECT_EQ(game.Photo(), "rgb");
}

TEST(LookAhead, HoldsNothingOfTheSceneBefore) {
    Ahead game("match/count_3");
    game.Show();
    game.Wait(100);
    World::FindObject("Sign")->Get<SpriteRenderer>()->sprite = nullptr;
    Resources::UnloadUnused();
    game.GoOn();
    game.Run(0.2);
    constexpr int ring = 334;
    EXPECT_EQ(Pictures::LoadedPixels(), ring * ring);
}

/// What dolls wore in earlier scenes stays loaded: more than is ever got ready.
static std::vector<Ref<Sprite>> WornBefore() {
    std::vector<Ref<Sprite>> worn;
    for (const std::string& name : Pictures::Names("dolls")) {
        if (Pictures::LoadedPixels() > 11'000'000) break;
        worn.push_back(Resources::Load<Sprite>(name));
    }
    return worn;
}

TEST(LookAhead, WhatAGameHidesComesBeforeWhatWasWornInEarlierOnes) {
    const std::vector<Ref<Sprite>> worn = WornBefore();
    ExpectReady([](const char* picture, int wait) {
        Ahead game(picture);
        game.GoNear();
        game.Wait(wait);
        game.Show();
        return game.StoredWidth();
    });
}

TEST(LookAhead, WhatWasReadyForOneSceneTakesNoMemoryInTheNext) {
    Ahead game("match/count_3");
    game.Wait(300);
    const std::vector<Ref<Sprite>> worn = WornBefore();
    const Ref<Sprite> kept = Resources::Load<Sprite>("match/count_3");
    game.GoOn();
    Object::New<SpriteRenderer>("Sign")->sprite = kept;
    game.Frame();
    EXPECT_EQ(game.StoredWidth(), side) << "half of it was still there";
}
