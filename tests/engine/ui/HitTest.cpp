#include "engine/ui/HitTest.h"

#include "Play.h"

#include "engine/device/Screen.h"
#include "engine/draw/Camera.h"
#include "engine/ui/Canvas.h"

using namespace Engine;

namespace {

struct Hits : testing::Test {
    Hits() { Screen::Resize(700, 700); }
    ~Hits() override { Screen::Resize(1280, 720); }

    std::string At(float x, float y) {
        const UiHit hit = HitTest({x, y});
        return hit ? hit.object->name : "nothing";
    }
};

} // namespace

TEST_F(Hits, MeetTheFrontMostElementThatMayBeTouched) {
    const struct {
        const char *top, *around; // fields of the element in front, and of what holds the one behind
        const char* hit;          // in the middle of the screen
    } cases[] = {
        {R"()", "", "Top"},
        {R"("active": false)", "", "Inner"},
        {R"("Image": { "isTouched": false })", "", "Inner"},
        {R"("Group": { "blocksRays": false })", "", "Inner"},
        {R"("Group": { "opacity": 0 })", "", "Top"}, // unseen, but there
        {R"("at": [60, 0])", "", "Inner"},
        {R"("at": [60, 0], "Image": { "touchMargin": 20 })", "", "Top"},
        {R"("at": [60, 0], "scale": 2)", "", "Top"},
        {R"("at": [60, 0], "turn": 45)", "", "Top"},
        {R"("active": false)", R"("Group": { "blocksRays": false })", "Back"},
        {R"("active": false)", R"("at": [130, 0], "ClipArea": {})", "Back"},
        {R"("active": false)", R"("at": [90, 0], "ClipArea": {})", "Inner"},
        {R"("active": false)", R"("at": [90, 0], "ClipArea": { "insets": 20 })", "Back"},
        {R"("active": false)", R"("Canvas": { "isTouched": false })", "Back"},
        {R"()", R"("Canvas": { "order": 5 })", "Inner"},
    };
    for (const auto& one : cases) {
        Play game(Text(R"({ "UI": { "Canvas": {}, "children": {
            "Back": { "size": [600, 600], "Image": {} },
            "Around": { "size": [200, 200])",
                       *one.around ? ", " : "", one.around,
                       R"(, "children": { "Inner": { "size": [400, 100], "Image": {} } } },
            "Top": { "size": [100, 100], "Image": {})",
                       *one.top ? ", " : "", one.top, " } } } }"));
        EXPECT_EQ(At(350, 350), one.hit) << one.top << " / " << one.around;
        EXPECT_EQ(At(10, 10), "nothing");
    }
}

TEST_F(Hits, CanvasesLieOverEachOtherAsTheyAreDrawn) {
    Play game(R"({
        "Main": { "Camera": { "halfHeight": 5 } },
        "Second": { "at": [100, 0], "Camera": { "halfHeight": 5, "depth": 1, "clears": false } },
        "World": { "Canvas": { "mode": "World", "order": 10 }, "scale": 0.01, "size": [300, 300], "Image": {} },
        "Panel": { "Canvas": { "mode": "Camera", "camera": "/Main" }, "Image": {} },
        "Front": { "Canvas": { "mode": "Camera", "camera": "/Second" }, "Image": {} },
        "Low": { "Canvas": { "order": -500 }, "Image": {} },
        "High": { "Canvas": { "order": 32766 }, "Image": {} } })");
    for (const char* next : {"High", "Low", "Front", "World", "Panel"}) {
        EXPECT_EQ(At(350, 350), next);
        game[next].SetActive(false);
    }
    EXPECT_EQ(At(350, 350), "nothing");
}
