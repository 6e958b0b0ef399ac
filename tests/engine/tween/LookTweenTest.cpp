#include "engine/tween/LookTween.h"

#include "engine/draw/Camera.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/draw/TextRenderer.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Veil.h"

#include "Play.h"

namespace Engine {

TEST(LookTween, ChangesColoursPicturesAndTheUi) {
    Play game(R"({
        "Eye": { "Camera": {} },
        "Lamp": { "SpriteRenderer": { "color": [1, 1, 1, 1] } },
        "Sign": { "TextRenderer": { "text": "hello" } },
        "Canvas": { "Canvas": {}, "Group": {}, "children": {
            "Bar": { "size": [100, 20], "at": [5, 6], "Image": { "fill": "Right" }, "Slider": {} },
            "List": { "size": [100, 100], "ScrollView": { "content": "Long" }, "children": { "Long": { "size": [100, 500] } } } } } })");
    auto& lamp = game.Get<SpriteRenderer>("Lamp");
    auto& sign = game.Get<TextRenderer>("Sign");
    auto& bar = game.Get<Image>("Bar");
    auto& place = game.Get<Rectangle>("Bar");
    auto& list = game.Get<ScrollView>("List");
    LookTween::Tint(&lamp, {1, 0, 0, 1}, 1).Ease(Ease::Linear);
    LookTween::Fade(&lamp, 0, 1).Ease(Ease::Linear); // the later one: it has the alpha
    LookTween::Fade(&sign, 0.5f, 1);
    LookTween::Fade(&bar, 0.5f, 1);
    LookTween::Fade(&game.Get<Group>("Canvas"), 0.2f, 1);
    LookTween::Zoom(&game.Get<Camera>("Eye"), 3, 1);
    LookTween::Fill(&bar, 0, 1);
    LookTween::Slide(&game.Get<Slider>("Bar"), 0.7f, 1);
    LookTween::ScrollY(&list, 0, 1);
    LookTween::Resize(&place, {50, 40}, 1);
    LookTween::MoveAnchoredY(&place, 60, 1);
    list.SetVerticalPosition(1);
    game.Run(0.5);
    EXPECT_NEAR(lamp.color.g, 0.5f, 1e-4);
    EXPECT_NEAR(lamp.color.a, 0.5f, 1e-4);
    EXPECT_TRUE(Tween::Has(place.transform));
    game.Run(0.5);
    EXPECT_EQ(lamp.color, Color(1, 0, 0, 0));
    EXPECT_EQ(sign.style.color.a, 0.5f);
    EXPECT_EQ(bar.color.a, 0.5f);
    EXPECT_EQ(game.Get<Group>("Canvas").opacity, 0.2f);
    EXPECT_EQ(game.Get<Camera>("Eye").halfHeight, 3);
    EXPECT_EQ(bar.FillAmount(), 0);
    EXPECT_EQ(game.Get<Slider>("Bar").Value(), 0.7f);
    EXPECT_NEAR(list.VerticalPosition(), 0, 1e-4);
    EXPECT_EQ(place.Size(), Vec2(50, 40));
    EXPECT_EQ(place.AnchoredPosition(), Vec2(5, 60));
}

} // namespace Engine
