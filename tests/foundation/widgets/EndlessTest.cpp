#include "Play.h"
#include "foundation/spare/widgets/endless/InfiniteScrollA.h"

using namespace Engine;
using namespace Additions::InfiniteScroll;

namespace {

/// Six items of 80 with gaps of 20, A to F, in a view of 300.
struct Endless : Play {
    explicit Endless(bool vertical, const std::string& drift = "")
        : Play(Text(R"({ "Canvas": { "Canvas": {}, "children": { "List": { "size": [300, 300], "Image": {},
            "ScrollView": { "content": "Row", "onMoved": "InfiniteScrollA.OnViewScroll" },
            "InfiniteScrollA": { )",
                    drift, R"( "scrollContent": "Row" }, "children": { "Row": { "size": [320, 320],
                "ScrollContentA": { "itemSpacing": 20, "horizontalMargin": 20, "verticalMargin": 20, "vertical": )",
                    vertical ? "true" : "false", " } } } } } } }")),
          vertical(vertical) {
        for (const char* name : {"A", "B", "C", "D", "E", "F"})
            Object::New<Rectangle>(name, &row)->SetSize({80, 80});
        row.Get<ScrollContentA>()->Init();
        Get<InfiniteScrollA>("List").Init();
        Frame();
    }
    /// In the view.
    float Place(const Object& item) const {
        const Vec3 at = (*this)["List"].transform->ToLocal(item.transform->Position());
        return vertical ? at.y : at.x;
    }
    void ExpectFilled() const {
        const auto& items = row.Children();
        EXPECT_LT(Place(*items.front()), -89);
        EXPECT_GT(Place(*items.back()), 89);
        for (size_t i = 1; i < items.size(); ++i) {
            EXPECT_NEAR(Place(*items[i]) - Place(*items[i - 1]), 100, 0.1f);
            EXPECT_EQ((items[i]->name[0] - items[i - 1]->name[0] + 6) % 6, 1);
        }
    }

    bool vertical;
    Object& row = (*this)["Row"];
};

} // namespace

TEST(InfiniteScroll, StaysFilledWhicheverWayItIsPushed) {
    for (const bool vertical : {false, true})
        for (const float sign : {-1.f, 1.f}) {
            SCOPED_TRACE(Text("vertical ", vertical, ", sign ", sign));
            Endless list(vertical);
            EXPECT_NEAR(list.Place(list["A"]), -100, 0.1f);
            const Vec2 middle = Spot("List").screen, way = (vertical ? Vec2(0, 250) : Vec2(250, 0)) * sign;
            for (int i = 0; i < 4; ++i) {
                list.Drag(middle, middle + way);
                list.Run(3);
                list.ExpectFilled();
            }
            EXPECT_GT(list.Place(list.row) * sign, 900);
            for (int i = 0; i < 30; ++i)
                Fingers::SetMousePosition(middle), Fingers::TurnWheel(sign), list.Frame();
            list.ExpectFilled();
        }
}

TEST(InfiniteScroll, StaysFilledWhenTheFingerTwitchesBackAsItLeaves) {
    Endless list(false);
    Vec2 at = Spot("List").screen;
    list.Press(at);
    for (int i = 0; i < 10; ++i) list.Move(at += Vec2(40, 0));
    list.Move(at - Vec2(1, 0));
    list.Release();
    list.Run(4);
    list.ExpectFilled();
}

TEST(InfiniteScroll, DriftsWhileNobodyTouchesTheScreen) {
    for (const auto& [way, vertical, sign] :
         {std::tuple{"Left", false, -1.f}, {"Right", false, 1.f}, {"Down", true, -1.f}, {"Top", true, 1.f}}) {
        SCOPED_TRACE(way);
        Endless list(
            vertical,
            Text(R"("useAutoMoving": true, "step": 5, "timeForAutoMoving": 1, "vectorMove": ")", way, "\","));
        list.Run(0.9);
        EXPECT_EQ(list.Place(list.row), 0);
        list.Run(4);
        EXPECT_GT(list.Place(list.row) * sign, 700);
        list.ExpectFilled();

        list.Press({5, 5});
        list.Run(0.1);
        const float held = list.Place(list.row);
        list.Run(2);
        list.Release();
        list.Run(0.9);
        EXPECT_EQ(list.Place(list.row), held);
        list.Run(0.3);
        EXPECT_NE(list.Place(list.row), held);
    }
}

TEST(TouchActivity, TellsOfEachQuietTimeUntilItIsToldNotTo) {
    Endless list(false);
    Additions::Utils::TouchActivity watch(1, list.Get<InfiniteScrollA>("List"));
    int quiet = 0;
    watch.OnNonActivity.Add(&watch, [&] { ++quiet; });
    list.Run(3.2);
    EXPECT_EQ(quiet, 3);
    watch.RegistryOnNonActivity(false);
    list.Run(2);
    EXPECT_EQ(quiet, 3);
    list.Tap({5, 5});
    list.Run(1.2);
    EXPECT_EQ(quiet, 4);
    watch.Stop();
    list.Run(2);
    EXPECT_EQ(quiet, 4);
}
