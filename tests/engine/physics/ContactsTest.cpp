/*
 * Plays small physics scenes and compares what a Witness on either side has heard with the
 * contacts that should have begun or ended. Heard() gives the names since it was last read, with +
 * for a beginning and - for an end, and then starts afresh, so the order of the reads matters. An
 * empty string therefore means that nothing began or ended in between. Changes made by a test
 * mostly need a short Run before they are heard, while the loss of a partner is heard without a
 * physics step.
 */
#include "Witness.h"

#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"

namespace Engine {
namespace {

TEST(Contacts, FallingLandingAndTakingOff) {
    Play game(R"({ "Floor": { "at": [0, -1], "BoxCollider": { "size": [10, 1] } },
                   "Ball": { "at": [0, 2], "Body": {}, "CircleCollider": { "radius": 0.5 } } })");
    Witness& ball = *game["Ball"].Add<Witness>();
    Witness& floor = *game["Floor"].Add<Witness>();
    // The ball falls about 0.2 units in this time, far from the floor, so nothing may be heard
    // yet.
    game.Run(0.2);
    EXPECT_LT(game["Ball"].transform->Position().y, 2);
    EXPECT_EQ(ball.Heard(), "");
    game.Run(2);
    // The floor's top is at -1 + 0.5 = -0.5, and the radius of 0.5 puts the resting ball's centre
    // at 0.
    EXPECT_NEAR(game["Ball"].transform->Position().y, 0, 0.03);
    EXPECT_EQ(ball.Heard(), "+Floor");
    EXPECT_EQ(floor.Heard(), "+Ball");
    EXPECT_EQ(ball.points, 1);
    // The normal points towards the one who hears of the contact, so the two sides get opposite
    // ones.
    EXPECT_GT(ball.normal.y, 0.99); // up: it has landed
    EXPECT_LT(floor.normal.y, -0.99);
    EXPECT_FALSE(ball.wasTrigger);

    // The landing has counted some steps already. From zero, one second of 0.02 s steps gives 50.
    ball.stays = 0;
    game.Run(1);
    EXPECT_EQ(ball.stays, 50); // also at rest
    EXPECT_TRUE(game.Get<Body>("Ball").Touches(game.Get<Collider>("Floor")));

    game.Get<Body>("Ball").Push({0, 5});
    game.Run(0.1);
    EXPECT_EQ(ball.Heard(), "-Floor");
    EXPECT_EQ(floor.Heard(), "-Ball");
}

/// Things that only code moves meet each other and the scenery, triggers or not, but never push each other.
TEST(Contacts, CodeMovedThingsMeet) {
    struct {
        const char *mover, *target;
        const char* why;
    } const cases[] = {
        {R"("CircleCollider": {})", R"("BoxCollider": { "trigger": true })", "solid into trigger"},
        {R"("CircleCollider": { "trigger": true })", R"("BoxCollider": { "trigger": true })",
         "trigger into trigger"},
        {R"("CircleCollider": {})", R"("BoxCollider": {})", "solid into wall"},
        {R"("Body": { "kinematic": true }, "CircleCollider": {})",
         R"("Body": { "kinematic": true }, "BoxCollider": {})", "two kinematic bodies"},
        {R"("Body": { "gravityScale": 0 }, "CircleCollider": { "trigger": true })", R"("BoxCollider": {})",
         "a free trigger"},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.why);
        // The cases are bare JSON members, so they can be pasted in behind the place or straight
        // into the braces.
        Play game(
            Text("{ \"Mover\": { \"at\": [-3, 0], ", one.mover, " }, \"Target\": { ", one.target, " } }"));
        Witness& mover = *game["Mover"].Add<Witness>();
        Witness& target = *game["Target"].Add<Witness>();
        // 60 moves of 0.05 bring the mover from -3 to 0, right onto the target.
        for (int i = 0; i < 60; ++i) { // a drag, 3 units in a second
            game["Mover"].transform->Move({0.05f, 0});
            game.Frame();
        }
        game.Run(0.1);
        EXPECT_EQ(mover.Heard(), "+Target");
        EXPECT_EQ(target.Heard(), "+Mover");
        // Had one side pushed the other, even the solid pairs would not end up at exactly these
        // places.
        EXPECT_NEAR(game["Mover"].transform->Position().x, 0, 1e-4);
        EXPECT_EQ(game["Target"].transform->Position(), Vec3());
        game["Mover"].transform->SetPosition({50, 0}); // a leap
        game.Run(0.1);
        EXPECT_EQ(mover.Heard(), "-Target");
        EXPECT_EQ(target.Heard(), "-Mover");
    }
}

/// Whatever takes the partner away ends the contact at once, while its tag can still be read.
TEST(Contacts, EndWithThePartner) {
    struct {
        const char* what;
        void (*go)(Play&);
    } const cases[] = {
        {"collider off", [](Play& game) { game.Get<Collider>("Note").SetEnabled(false); }},
        {"object off", [](Play& game) { game["Note"].SetActive(false); }},
        {"parent off", [](Play& game) { game["Notes"].SetActive(false); }},
        {"destroyed", [](Play& game) { Destroy(&game["Note"]); }},
        {"destroyed now", [](Play& game) { DestroyNow(&game["Note"]); }},
        {"collider destroyed", [](Play& game) { DestroyNow(&game.Get<Collider>("Note")); }},
        {"body off", [](Play& game) { game.Get<Body>("Note").SetEnabled(false); }},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.what);
        Play game(R"({ "Button": { "BoxCollider": { "trigger": true } },
                       "Notes": { "children": { "Note": { "tag": "Note", "Body": { "kinematic": true }, "CircleCollider": {} } } } })");
        Witness& button = *game["Button"].Add<Witness>();
        // It starts out empty, so the later comparison shows both that the handler ran and that
        // the partner was still readable.
        std::string tag;
        button.onExit = [&](const Contact& contact) { tag = contact.object.tag; };
        game.Run(0.1);
        EXPECT_EQ(button.Heard(), "+Note");
        one.go(game);
        // No time passes here, so the end has to come from the change itself and can't wait for
        // the solver to notice.
        game.Frame(0); // no physics step
        EXPECT_EQ(button.Heard(), "-Note");
        EXPECT_EQ(tag, "Note");
        // Once steps run again, the same end must not be told a second time.
        game.Run(0.1);
        EXPECT_EQ(button.Heard(), "");
    }
}

TEST(Contacts, SwitchingOnInsideAnotherBegins) {
    Play game(
        R"({ "Zone": { "BoxCollider": { "trigger": true } }, "Ball": { "Body": { "gravityScale": 0 }, "CircleCollider": {} } })");
    Witness& ball = *game["Ball"].Add<Witness>();
    Collider& zone = game.Get<Collider>("Zone");
    zone.SetEnabled(false);
    // Half a second lets the ball lie still inside the switched-off zone. The contact must then
    // begin although neither side moves.
    game.Run(0.5);
    EXPECT_EQ(ball.Heard(), "");
    zone.SetEnabled(true);
    game.Run(0.05);
    EXPECT_EQ(ball.Heard(), "+Zone");
}

/// A growing, turning or mirrored collider keeps its contacts; one made of many parts is still one.
TEST(Contacts, ShapeChangesEndNothing) {
    // The star's outline is concave, with the ball at its centre, so the shape has to be split
    // into parts that could each report a contact of their own.
    Play game(R"({ "Ball": { "CircleCollider": { "radius": 0.5 } },
                   "Star": { "Body": { "gravityScale": 0 }, "PolygonCollider": { "trigger": true, "outlines":
                       [[[-2, -2], [0, -1], [2, -2], [1, 0], [2, 2], [0, 1], [-2, 2], [-1, 0]]] } } })");
    Witness& star = *game["Star"].Add<Witness>();
    game.Run(0.1);
    EXPECT_EQ(star.Heard(), "+Ball");
    for (int i = 0; i < 30; ++i) {
        // The radius runs through 0, 0.1, 0.2, 0.3 and 0.4, while the star flips its x scale in
        // each frame, grows to 1.58 in y and turns by 210 degrees in total.
        game.Get<CircleCollider>("Ball").SetRadius(float(i % 5) * 0.1f); // 0 as well
        game["Star"].transform->SetScale({i % 2 ? 1.f : -1.f, 1 + float(i) * 0.02f, 1});
        game["Star"].transform->Rotate({0, 0, 7});
        game.Frame();
    }
    // A contact that was dropped and made anew would show up as "-Ball+Ball", even though the end
    // state is the same.
    EXPECT_EQ(star.Heard(), "");
    // With an x scale of 0 the star covers no area, which does end the contact.
    game["Star"].transform->SetScale({0, 1, 1}); // flat: nowhere
    game.Run(0.1);
    EXPECT_EQ(star.Heard(), "-Ball");
}

/// The object of the Body hears of its children's colliders; these never meet each other.
TEST(Contacts, BodyHearsForItsChildren) {
    Play game(
        R"({ "Doll": { "Body": {}, "BoxCollider": {}, "children": { "Feet": { "at": [0, -0.4], "BoxCollider": {} } } },
                   "Floor": { "at": [0, -3], "BoxCollider": { "size": [9, 1] } } })");
    Witness& doll = *game["Doll"].Add<Witness>();
    Witness& feet = *game["Feet"].Add<Witness>();
    Witness& floor = *game["Floor"].Add<Witness>();
    game.Run(2);
    // The floor's top is at -2.5, so the feet rest at -2 and the doll at -1.6. Its own box ends at
    // -2.1 and doesn't reach the floor.
    EXPECT_NEAR(game["Feet"].transform->Position().y, -2, 0.03);
    EXPECT_EQ(doll.Heard(), "+Floor");
    EXPECT_EQ(feet.Heard(), "+Floor");
    // The floor is told the object that carries the collider, not the one that carries the body.
    EXPECT_EQ(floor.Heard(), "+Feet");

    // The feet stay where they are, from -2.5 to -1.5, and overlap the doll's box, which begins at
    // -2.1. As parts of one body the two were kept apart; now they meet.
    game["Feet"].SetParent(nullptr); // scenery from now on, and no longer one with the doll
    game.Run(0.1);
    EXPECT_EQ(game.Get<Collider>("Feet").GetBody(), nullptr);
    EXPECT_EQ(feet.Heard(), "-Floor+Doll");
}

/// Handlers may do what they like to both sides, in the middle of everything.
TEST(Contacts, HandlersMayDestroyAnything) {
    // Lambdas without captures turn into plain function pointers, so what an act changes has to be
    // reached through the contact.
    void (*const acts[])(const Contact&) = {
        [](const Contact& contact) { DestroyNow(&contact.object); },
        [](const Contact& contact) { DestroyNow(contact.own.object); },
        [](const Contact& contact) { contact.object.SetActive(false), contact.own.object->SetActive(false); },
        [](const Contact& contact) { contact.own.SetEnabled(false), contact.own.SetEnabled(true); },
        [](const Contact& contact) {
            // An object without a parent can't be below its partner, so taking the partner as a
            // child closes no circle. Otherwise the partner is set free instead, since SetParent
            // throws on circles.
            contact.object.SetParent(contact.own.object->Parent() ? nullptr : contact.own.object);
        },
        [](const Contact& contact) { DestroyNow(contact.own.object->Get<Body>()); },
        [](const Contact& contact) {
            Copy(contact.object)->transform->Move({0, 9}), Destroy(&contact.object);
        },
    };
    for (auto act : acts) {
        Play game(R"({ "Floor": { "at": [0, -3], "BoxCollider": { "size": [20, 1] } } })");
        for (int i = 0; i < 40; ++i) {
            Ref<Object> ball = Object::New("Ball");
            // The division of whole numbers is meant: ball 23 goes to 3, 2, which makes four rows
            // of ten.
            ball->transform->SetPosition({float(i % 10), float(i / 10)});
            ball->Add<Body>();
            ball->Add<CircleCollider>();
            ball->Add<Witness>()->onEnter = act;
        }
        game.Run(1.5);
        // A query after the turmoil has to cope with whatever the handlers left behind.
        Physics::At({0, 0});
        // Where the balls end up depends on the act, so the test asks just for a run without
        // exceptions.
        EXPECT_EQ(Log::Counted().exceptions, 0);
    }
}

TEST(Contacts, WhatMovedWhileItWasOffMeetsTheScenery) {
    // The words are pasted into the JSON as its boolean, so the doll's collider starts once
    // switched on and once switched off.
    for (const char* startsOn : {"true", "false"}) {
        SCOPED_TRACE(startsOn);
        Play game(Text(R"({ "Button": { "BoxCollider": { "size": [2, 2], "trigger": true } },
            "Doll": { "at": [5, 0], "CircleCollider": { "enabled": )",
                       startsOn, " } } }"));
        Witness& button = *game["Button"].Add<Witness>();
        auto switched = [&](bool on) {
            game.Get<Collider>("Doll").SetEnabled(on);
            game.Run(0.1);
            return button.Heard();
        };
        game.Run(0.1);
        // The button reaches from -1 to 1 and the doll is at 5, so there is nothing to hear yet
        // and the result is dropped.
        switched(false);
        // The move happens while the collider is off, and neither object has a Body. Switching on
        // must use the new place, not the one where the collider was last active.
        game["Doll"].transform->SetX(0);
        EXPECT_EQ(switched(true), "+Doll");
        EXPECT_EQ(switched(false), "-Doll");
        EXPECT_EQ(switched(true), "+Doll");
    }
}

TEST(Contacts, WhatIsMadeInAPhysicsStepHearsItsFirstContact) {
    struct Maker : Component {
        Ref<Witness> made;
        void OnPhysicsStep() override {
            // The step handler runs again in later steps, but one ball is enough.
            if (made) return;
            // The witness is there before the body and the collider, so it can't miss a contact
            // that begins as soon as they exist.
            made = Object::New<Witness>("Ball");
            made->object->Add<Body>();
            made->object->Add<CircleCollider>();
        }
    };
    Play game(R"({ "Goal": { "BoxCollider": { "size": [3, 3], "trigger": true } } })");
    const Maker& maker = *game["Goal"].Add<Maker>();
    game.Run(0.1);
    // The ball falls just 0.05 units in 0.1 s, so it is still well inside the goal, which reaches
    // 1.5 units down.
    EXPECT_EQ(maker.made->Heard(), "+Goal");
}

TEST(Contacts, LayersAndPairsCanBeParted) {
    Play game(R"({ "Player": { "Body": { "gravityScale": 0 }, "CircleCollider": {} },
                   "Enemy": { "Body": { "gravityScale": 0 }, "CircleCollider": { "trigger": true } } })");
    game["Player"].layer = 1, game["Enemy"].layer = 2;
    Witness& player = *game["Player"].Add<Witness>();
    Collider &own = game.Get<Collider>("Player"), &other = game.Get<Collider>("Enemy");
    auto heard = [&] {
        game.Run(0.1);
        return player.Heard();
    };
    // Both objects lie at 0, 0 without gravity and don't move in this test. Each later beginning
    // or end comes from a changed rule alone.
    EXPECT_EQ(heard(), "+Enemy");
    Physics::SetLayersMeet(1, 2, false);
    EXPECT_EQ(heard(), "-Enemy");
    // The pair 1 and 2 is still parted, but layer 0 meets layer 1.
    game["Enemy"].layer = 0;
    EXPECT_EQ(heard(), "+Enemy");
    // The call is made on the enemy's collider and the player hears the end, so ignoring works for
    // both sides.
    other.Ignore(own);
    EXPECT_EQ(heard(), "-Enemy");
    other.Ignore(own, false);
    EXPECT_EQ(heard(), "+Enemy");
}

} // namespace
} // namespace Engine
