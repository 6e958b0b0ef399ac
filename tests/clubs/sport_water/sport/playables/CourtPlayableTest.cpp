#include "clubs/sport_water/sport/playables/CourtPlayable.h"

#include "RealClub.h"
#include "location/core/doll/PersonageTaker.h"

namespace Location::SportClub {
namespace {

TEST(CourtPlayable, SwapsDollsForFiguresAndLetsThemGo) {
    RealClub club(LocationType::SPORT_CLUB);
    Object* zone = &club["/Zones/Tennis"];
    Object &figure = *zone->Find("Flowers"), &withFigures = *zone->Find("Pinwheel"),
           &ball = *zone->Find("Crate");
    auto& field = *Object::New<FieldPlayable>("Field", zone);
    field.fieldBall = &withFigures;
    field.gameBall = &ball;
    auto& table = *Object::New<TennisTablePlayable>("Table", zone);
    table.fieldObjects = {&withFigures};
    table.gameItems = {&ball};
    auto& ana = club.Bring("RedPaddle");

    for (CourtPlayable* court : std::initializer_list<CourtPlayable*>{&field, &table}) {
        SCOPED_TRACE(court->object->name);
        ASSERT_TRUE(club.Carry("RedPaddle", ana));
        court->players = {{.fieldPlayer = &figure, .gamePlayer = &ana}};
        for (const bool plays : {true, false}) {
            court->EnableFieldObjects(plays);
            court->EnableGamePieces(!plays);
            for (const Object* shown : {&figure, &withFigures}) EXPECT_EQ(shown->IsShown(), plays);
            for (const Object* hidden : {&ball, ana.object}) EXPECT_NE(hidden->IsShown(), plays);
        }
        court->ResetGamePieces();
        EXPECT_FALSE(court->players[0].gamePlayer);
        EXPECT_FALSE(ana.takerComponent->IsHasActivities());
        club.Run(1);
    }

    const Vec3 home = ball.transform->Position();
    ball.transform->SetPosition({});
    field.ResetGamePieces();
    EXPECT_LT(Distance(ball.transform->Position(), home), 0.01f);
}

} // namespace
} // namespace Location::SportClub
