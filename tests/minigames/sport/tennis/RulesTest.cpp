#include "Court.h"

using namespace Engine;
using namespace Game::Tennis;

// The real match is told of touches, a letter each: P and B the rackets, p and b their halves, n the net, o
// out.
TEST(TennisRules, GiveEachRallyToTheRightSide) {
    const std::map<char, const char*> things{
        {'P', "/Player"},         {'B', "/Bot"},           {'p', "/Table/PlayersHalf"},
        {'b', "/Table/BotsHalf"}, {'n', "/Table/NetBody"}, {'o', "/Table/Below"}};
    const std::pair<std::string, const char*> rallies[] = {
        {"Bbpo", "Bot"},        {"Po", "Bot"},    {"Ppbo", "Player"},  {"Ppo", "Bot"},
        {"Bbno", "Player"},     {"BbpPo", "Bot"}, {"PpbBo", "Player"}, {"Bbpp", "Bot"},
        {"PpbBpPbb", "Player"}, {"PpP", "Bot"},   {"BB", "Player"}};
    Court game;
    auto& ball = game.Get<TennisBall>("/Ball");
    for (const auto& [touches, winner] : rallies) {
        SCOPED_TRACE(touches);
        const int before = game.Points(winner), all = game.Points("Player") + game.Points("Bot");
        game.Get<TennisBallSpawner>("/Match").BallInPosition.Raise();
        for (char touch : touches) {
            EXPECT_EQ(game.Points("Player") + game.Points("Bot"), all) << "before " << touch;
            auto& thing = game.Get<Collider3D>(things.at(touch));
            ball.OnContactEnter3D({thing, *thing.object, *ball.Get<Collider3D>(), thing.trigger, {}});
        }
        EXPECT_EQ(game.Points(winner), before + 1);
        EXPECT_TRUE(game.IsBallAway() && game.BallVelocity() == Vec3());

        ball.TriggerEnter.Raise(game.Get<Collider3D>("/Table/Below"));
        EXPECT_EQ(game.Points("Player") + game.Points("Bot"), all + 1) << "no rule counts between two points";
    }
}
