#include "Play.h"
#include "engine/ui/Label.h"
#include "foundation/spare/widgets/RectTransformExtensions.h"
#include "foundation/spare/widgets/RendererExtensions.h"
#include "foundation/spare/widgets/ScrollRectExtensions.h"
#include "foundation/world/PointerSystem.h"
#include "framework/localization/LocalizationManager.h"

using namespace Engine;
using Additions::Extensions::RectTransformExtensions;
using Extensions::RendererExtensions;
using Game::Scripts::Extensions::ScrollRectExtensions;

namespace {

struct UiExtensions : testing::Test {
    Play game{
        R"({ "Camera": { "Camera": {} }, "UI": { "Canvas": { "mode": "Camera", "camera": "/Camera" }, "children": {
        "Frame": { "size": [400, 200], "Image": {}, "ScrollView": { "content": "Row", "vertical": false }, "children": {
            "Row": { "size": [1000, 200] }, "Card": { "size": [100, 50] } } } } } })"};
    Rectangle &frame = game.Get<Rectangle>("Frame"), &card = game.Get<Rectangle>("Card");

    UiExtensions() { game.Frame(); }
};

} // namespace

TEST_F(UiExtensions, SetsEdgesAndFits) {
    RectTransformExtensions::FitInRect(card, frame);
    EXPECT_EQ(card.Size(), Vec2(250, 200));
    card.FillParent();
    RectTransformExtensions::SetLeft(card, 10);
    RectTransformExtensions::SetRight(card, 30);
    RectTransformExtensions::SetTop(card, 40);
    RectTransformExtensions::SetBottom(card, 20);
    EXPECT_EQ(card.Size(), Vec2(360, 140));
    EXPECT_EQ(card.AnchoredPosition(), Vec2(-10, -10));
}

TEST_F(UiExtensions, CountsCorners) {
    struct Case {
        Vec2 at;
        int inFrame, onScreen;
    };
    const Case cases[] = {
        {{0, 0}, 4, 4}, {{200, 0}, 2, 4}, {{-200, 100}, 1, 4}, {{300, 0}, 0, 4}, {{0, -5000}, 0, 0}};
    for (const Case& test : cases) {
        card.SetAnchoredPosition(test.at);
        EXPECT_EQ(RendererExtensions::CountCornersVisibleFromRect(card, frame), test.inFrame);
        EXPECT_EQ(RendererExtensions::CountCornersVisibleFromCamera(card, *Camera::Main()), test.onScreen);
    }
    EXPECT_FALSE(RendererExtensions::IsVisibleFromRect(frame, frame));
}

TEST_F(UiExtensions, AListScrollsThereAndBack) {
    ScrollView& list = game.Get<ScrollView>("Frame");
    const std::function<Tween()> hints[] = {
        [&] { return ScrollRectExtensions::ShowContentNormalized(list, {1, 0}, 2, Ease::Linear); },
        [&] { return ScrollRectExtensions::ShowContentAnchored(list, {-300, 0}, 2, Ease::Linear); }};
    for (const auto& show : hints) {
        const Tween hint = show();
        game.Run(1);
        EXPECT_NEAR(list.content->AnchoredPosition().x, -300, 10);
        game.Run(1.1);
        EXPECT_TRUE(hint.IsComplete());
        EXPECT_NEAR(list.content->AnchoredPosition().x, 0, 0.1);
    }
}

TEST_F(UiExtensions, AnyFingerCountsAsOverTheUi) {
    game.Press({5, 5}, 1);
    EXPECT_FALSE(Game::Scripts::Utils::IsPointerOverUI());
    game.Press("Frame", 2);
    EXPECT_TRUE(Game::Scripts::Utils::IsPointerOverUI());
    game.Release(2);
    game.Frame();
    EXPECT_FALSE(Game::Scripts::Utils::IsPointerOverUI());
}

TEST(ChangeFontOnLanguageChange, FallsBackToItsDefault) {
    using Language = Languages::Language;
    Play game(R"({ "Title": { "Label": {}, "ChangeFontOnLanguageChange": { "Default": { "Font": "Bold" },
        "LanguageFontMapping": [{ "Language": "Greek", "Font": "Regular" }, { "Language": "Czech" }] } } })");
    const bool& isBold = game.Get<Label>("Title").style.bold;
    EXPECT_TRUE(isBold);
    for (const Language language : {Language::Greek, Language::Czech, Language::Greek, Language::Dutch}) {
        KOZ::LocalizationManager::OnLanguageLoaded.Invoke(language);
        EXPECT_EQ(isBold, language != Language::Greek);
    }
}
