#pragma once

#include "Account.h"
#include "RealClub.h"

namespace LongWay {

class Child;

/// An entrance, and how its game is played: from the moment it opens until she has asked for the way back.
struct Visit {
    std::string zone, scene;
    void (*play)(Child&);
};
std::vector<Visit> SportVisits(), WaterVisits(), DanceVisits(), DrawVisits();

/// One sitting, from the program's start on, on the store that is open. She only looks and touches, and notes
/// in `account` what the screen says that she has won, made and bought. What she can't do throws.
class Child : public Location::RealClub {
public:
    Child(Account& account, OwnDolls& ownDolls, int seed);

    Account& account;

    void ChooseLanguage(const std::string& language);
    void GoToMap();
    /// From the map.
    void GoToClub(LocationType club);
    void LeaveClub();

    /// That of a lesson.
    const Object& AwaitHand();
    void TapWhereShown();
    /// She stays in the panel.
    void MakeDoll();
    /// The last in the panel is hers.
    void NoteNewDoll();
    /// Out of the panel.
    void FetchDoll();
    Location::PersonageController& OwnDoll() const;
    void BuyMaster();
    /// In the fitting room: buys something of that kind, puts it on and goes.
    void DressUp(const std::string& kind);

    /// Carries her doll to the entrance, and plays.
    void Enter(const Visit& visit);
    /// Once the game is open; until she is in the club again.
    void PlayAndReturn(const Visit& visit);
    /// Waits for the end panel, takes the doubled reward and goes on: to `scene`, or else to the club.
    void TakeReward(const std::string& scene = "");

    void Await(const std::string& scene);
    void Await(const char* what, const std::function<bool()>& isTrue, double longest = 30);
    /// Pays what the tag says.
    void NoteBought(const std::string& thing, const std::string& tag);

private:
    void ShowPanel(bool show);
    void Push(Vec2 from, Vec2 to);
    /// Pushes the list until it is well within it, and tells where it is then.
    Engine::Spot ScrollTo(const Object& thing, const Object& list);

    OwnDolls& ownDolls;
    LocationType club = LocationType::NONE;
    std::string clubScene;
};

} // namespace LongWay
