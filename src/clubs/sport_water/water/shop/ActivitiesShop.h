#pragma once

#include "clubs/sport_water/water/shop/ShopBall.h"
#include "foundation/records/Saves.h"
#include "location/core/ActivityTaker.h"
#include "location/core/LocationController.h"

namespace Location::WaterClub {

/// Remembers what is on the shop's shelves and mannequins. It saves at each change, as the club does for its
/// dolls, so nothing has to be done before the club is left or the game is paused. What a finger holds
/// counts as where it was taken from until it is let go.
///
/// What was bought and left in its capsule has a free place from then on: there it is at the next visit, and
/// there it hangs itself when its capsule goes. For what no mannequin wears, a dress that has hung itself on
/// a shelf makes way. If all are full, it is gone.
class ActivitiesShopSaver : public Component {
public:
    /// Once all that was saved is back on `shelves`: a record written before that would lack the rest.
    void StartSaving(std::vector<Ref<ActivityTaker>> shelves) { places = std::move(shelves); }
    /// What was bought in a capsule that is about to go.
    void HangUpFrom(const ShopBallController& capsule);
    /// An item that is on no place adds nothing.
    void AddActivity(const Object& item);
    void RemoveActivity(const Object& item);
    void Save() const;

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    struct Home {
        Ref<OutfitShopItemActivity> item;
        Ref<ActivityTaker> place;
        bool operator==(const Home&) const = default;
    };
    /// Where everything is, or will be once its capsule has gone.
    std::vector<Home> Homes() const;
    void HangUp(const Home& one);

    std::vector<Home> hungUp;               ///< by themselves; she may have taken them since
    std::vector<Ref<ActivityTaker>> places; ///< none before `StartSaving`
    Connections links;
};

/// Puts back what was left in the shop. What has no place any more, or is not in the club's list, stays away.
class ActivitiesShopLoader : public Component {
public:
    void Initialize(Ref<LocationController> limitter) { locationPositionsLimitter = limitter; }
    void LoadActivities();

protected:
    void OnStarted() override { LoadActivities(); }

private:
    /// False when there is no such place or outfit.
    bool CreateActivity(const ::Game::Scripts::SaveModule::ActivityData& data);

    Ref<Object> activityTemplate;
    std::vector<Ref<ActivityTaker>> activityTakers;
    Ref<ActivitiesShopSaver> saver;
    FIELDS(activityTemplate, activityTakers, saver)

    Ref<LocationController> locationPositionsLimitter;
};

} // namespace Location::WaterClub
