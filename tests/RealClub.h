#pragma once

#include "Play.h"
#include "location/core/doll/PersonageController.h"

#include <set>

namespace Location {

/// One of the four clubs, played with a finger. What a finger can't do throws, with the reason.
///
///     RealClub club(LocationType::SPORT_CLUB);
///     auto& ana = club.Bring("/Zones/Reception/Armchair");
///     club.Carry(ana, "/Zones/Reception/Armchair");
///     club.Carry("Soda", ana);
///     club.Touch("Cat");
class RealClub : public Engine::Play {
public:
    using Sought = Engine::Sought;

    /// Without any doll, for a player who has been there before. `opening` may add to the store.
    explicit RealClub(LocationType club, Engine::Opening opening = {});

    /// A new doll of the player's, or a master, free and in view on the floor at `x`.
    PersonageController& Bring(float x, Character who = Character::Avatar);
    /// The same, some steps beside that thing.
    PersonageController& Bring(Sought beside, Character who = Character::Avatar);
    std::vector<Ref<PersonageController>> Dolls() const;
    static int Diamonds();
    /// The name of the move that she plays.
    static std::string MoveOf(const PersonageController& doll);
    /// All that is seen of a doll's body, as "dolls/props/soda…", "dolls/hair/…". Also of her portrait.
    static std::set<std::string> PicturesOf(const Object& doll);
    /// Whether one of them has that in its name.
    static bool Shows(const PersonageController& doll, std::string_view picture);
    /// Whether this sound effect plays.
    static bool IsHeard(std::string_view sound);

    /// Pulls the picture until it is in view. For the UI it only waits.
    Engine::Spot InView(Sought thing) override;
    /// Pulls the picture until this point is in its middle, as far as the club reaches.
    void PanTo(Vec2 point);
    /// The same at once, without a finger.
    void LookAt(Vec2 point);

    /// Drags a doll to a place, or a thing to a doll or place, however far, and lets go there; also where it
    /// will be refused. True when it is on that place then.
    bool Carry(Sought thing, Sought place);
    /// Happens in the next `Carry`, as soon as the finger holds it. What is lost then is fetched again.
    std::function<void()> meanwhile;
    /// Drags it over this point of the world in the next `Carry`.
    std::optional<Vec2> detour;
    /// Drags it until the finger is over this point of the world, and lets go.
    void CarryTo(Sought thing, Vec2 point);

    /// Brings a doll, carries her to the entrance and presses the play button. True when that scene has
    /// opened.
    bool EnterGame(Sought entrance, const std::string& scene);
    /// The same with a doll who is there.
    bool EnterGame(Sought doll, Sought entrance, const std::string& scene);
    /// True when the club is open again.
    bool RunUntilBack();

protected:
    /// For who comes to the clubs by herself.
    explicit RealClub(const Engine::Opening& opening) : Play(opening) {}

private:
    std::string ownScene;

    void PickUp(Sought thing);
    /// With the finger down, until the point is in view and the view rests.
    void Travel(const std::function<Vec2()>& point);
    void Glide(Vec2 to);
    bool IsViewAtRest();
};

/// Floor or wall of a club that is in view, where nothing answers a tap.
Engine::Spot EmptySpot();

/// A club in which nobody wishes by herself, and no hint keeps a doll waiting.
class ClubWithoutWishes : public RealClub {
public:
    explicit ClubWithoutWishes(LocationType club, Engine::Opening opening = {});
};

} // namespace Location
