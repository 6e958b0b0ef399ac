#include "Club.h"

#include "location/spare/doll/LifeTimers.h"

namespace Location {

constexpr auto dollWithTimer = R"(: { "template": "Location/Doll", "at": [0, -4],
    "PersonageHider": { "personageController": ".", "lifeTime": "Time", "particle": "/Spark" },
    "children": { "Time": { "active": false, "PersonageLifeIndicatorController": { "timePanel": ".", "sliderImage": "Bar", "speed": 0.5 },
        "children": { "Bar": { "picture": "club/fill", "SpriteRenderer": { "mode": "Sliced", "size": [1, 0.3] } } } } } })";

TEST(LifeTimers, SendTheLeastCaredForDollBackIntoThePanel) {
    std::string scene = R"("Spark": {}, "Room": { "DollsLifeTimerActivator": { "maxDollsInScene": 3 } })";
    const char* names[] = {"Ana", "Eva", "Ida", "Mia"};
    for (const char* name : names) scene += Text(",\"", name, "\"", dollWithTimer);
    Club club(scene);
    Object &spark = club["Spark"], &eva = club["Eva"];
    int care[] = {3, 1, 2, 0}; // Mia is new
    int hidden = 0;
    PersonageHider::hidden.Add(&club["Room"], [&](int) { ++hidden; });
    for (int i = 0; i < 4; ++i) {
        auto& doll = club.Get<PersonageController>(names[i]);
        club.BringBack(doll);
        doll.priorityController.SetPriorityIndex(care[i]);
        club.Get<DollsLifeTimerActivator>("Room").OnDollAdd(doll);
    }
    club.Run(4);
    EXPECT_EQ(hidden, 0);
    EXPECT_TRUE(eva.IsShown());
    club.Run(1); // 2.4 at 0.5 a second
    EXPECT_EQ(hidden, 1);
    EXPECT_FALSE(eva.IsShown());
    EXPECT_TRUE(spark.IsActive());
    club.Run(2);
    EXPECT_FALSE(spark.IsActive());
    for (const char* name : {"Ana", "Ida", "Mia"}) EXPECT_TRUE(club[name].IsShown()) << name;
}

TEST(LifeTimers, StandStillWhileHiddenAndFillUpAgain) {
    Club club(Text("\"Spark\": {}, \"Ana\"", dollWithTimer));
    auto& timer = *club["Ana"].GetBelow<PersonageLifeIndicatorController>(true);
    int finished = 0;
    timer.finishTime.Add(&timer, [&] { ++finished; });
    timer.Initialize();
    timer.Show();
    timer.StartDecreaseLifeTimer();
    club.Run(2);
    EXPECT_NEAR(timer.TimeLeft(), 1.4f, 0.05f);
    timer.Hide();
    club.Run(5);
    EXPECT_NEAR(timer.TimeLeft(), 1.4f, 0.05f);
    timer.Show();
    timer.AddTime(0.5f);
    timer.StartIncreaseLifeTimer();
    club.Run(4.4);
    EXPECT_EQ(finished, 1);
}

TEST(LifeTimers, OnTheScreenCountInSeconds) {
    Club club(
        R"("UI": { "Canvas": {}, "children": { "Time": { "PersonageLifeTimeController": { "lifetimePanel": ".", "slider": "Slider", "startTime": 0.1 },
        "children": { "Slider": { "Slider": {} } } } } })");
    auto& timer = club.Get<PersonageLifeTimeController>("Time");
    const auto slider = club["Time"].GetBelow<Engine::Slider>();
    int finished = 0;
    timer.finishTime.Add(&timer, [&] { ++finished; });
    timer.Initialize();
    club.Run(3);
    EXPECT_NEAR(slider->Value(), 3, 0.05f);
    EXPECT_FLOAT_EQ(timer.GetLifetime(), std::round(slider->Value() * 100) / 100);
    timer.AddTime(0.04f);
    timer.FillSlider();
    club.Run(1);
    EXPECT_NEAR(slider->Value(), 5.4f, 0.05f);
    club.Run(5);
    EXPECT_EQ(finished, 0);
    club.Run(1);
    EXPECT_EQ(finished, 1);
}

} // namespace Location
