#include "Play.h"
#include "foundation/spare/cameras/WrappedCamera.h"
#include "foundation/spare/patterns/DevelopmentUtils.h"
#include "foundation/spare/patterns/Maybe.h"
#include "foundation/spare/patterns/TweenExtensions.h"

using namespace Engine;
using namespace Game::Scripts;
using Extensions::TweenExtensions;
using Utils::DevelopmentUtils;

/// Nothing in the game calls them yet, so only this shows whether they still work.
TEST(Helpers, OfWhichTheGameHasNoUseYetStillWork) {
    namespace Maybe = Monad::Maybe;
    Play game(R"({ "Camera": { "Camera": {} }, "Ball": { "at": [3, 0] } })");
    const Ref<Transform> ball = &game.Get<Transform>("Ball"), nobody;
    const auto x = [](const Ref<Transform>& it) { return it->Position().x; };
    int calls = 0;
    const auto count = [&](const Ref<Transform>&) { ++calls; };

    EXPECT_EQ(Maybe::Do(ball, count), ball);
    EXPECT_EQ(Maybe::Do(nobody, count), nobody);
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(Maybe::If(ball, [&](const auto& it) { return x(it) > 2; }), ball);
    EXPECT_EQ(Maybe::If(ball, [&](const auto& it) { return x(it) > 4; }), nobody);
    EXPECT_TRUE(Maybe::ReturnSuccess(ball) && !Maybe::ReturnSuccess(nobody));
    EXPECT_EQ(Maybe::With(ball, x, 7.f), 3);
    EXPECT_EQ(Maybe::With(nobody, x, 7.f), 7);

    TweenExtensions::KillIfValid({});
    for (const bool complete : {false, true}) {
        const Tween rolling = Tween::MoveX(ball, 10, 1);
        game.Run(0.3);
        TweenExtensions::KillIfValid(rolling, complete);
        game.Run(1);
        EXPECT_EQ(x(ball) == 10, complete);
    }

    EXPECT_EQ(DevelopmentUtils::GetVarEditorDevOrRelease(1, 2), 2);
    EXPECT_EQ(DevelopmentUtils::GetVarEditorOrElse(1, 2), 2);
    std::string called;
    Connections links;
    const Callback<> editor{&links, [&] { called += "editor "; }},
        players{&links, [&] { called += "players "; }};
    DevelopmentUtils::ExecuteEditorDevOrRelease(editor, players);
    DevelopmentUtils::ExecuteEditorOrElse(editor, players);
    EXPECT_EQ(called, "players players ");

    const Common::WrappedCamera wrapped(Camera::Main());
    EXPECT_EQ(static_cast<const Interfaces::IUICameraProvider&>(wrapped).Camera(), Camera::Main());
    EXPECT_EQ(static_cast<const Interfaces::IWorldCameraProvider&>(wrapped).Camera(), Camera::Main());
}
