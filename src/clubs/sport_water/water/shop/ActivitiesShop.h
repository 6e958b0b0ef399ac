#pragma once

#include "foundation/records/Saves.h"
#include "location/core/ActivityTaker.h"
#include "location/core/LocationController.h"

namespace Location::WaterClub {

/// Remembers what is on the shop's shelves and mannequins. It saves at each change, as the club does for its
/// dolls, so nothing has to be done before the club is left or the game is paused. What a finger holds
/// counts as where it was taken from until it is let go.
class ActivitiesShopSaver : public Component {
public:
    /// Once all that was saved is back on its place: a record written before that would lack the rest.
    void StartSaving() { isRestored = true; }
    /// An item that is on no place adds nothing.
    void AddActivity(Object& item);
    void RemoveActivity(Object& item);
    void Save();

protected:
    void OnShown() override;
    void OnFrame() override;
    void OnHidden() override { links.Drop(); }

private:
    struct Entry {
        Ref<Object> item;
        std::shared_ptr<::Game::Scripts::SaveModule::ActivityData> data;
    };

    std::vector<Entry> entries;
    bool isRestored = false;
    bool isHeldUp = false; ///< by a finger, and saves later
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
    void CreateActivity(const ::Game::Scripts::SaveModule::ActivityData& data);

    Ref<Object> activityTemplate;
    std::vector<Ref<ActivityTaker>> activityTakers;
    Ref<ActivitiesShopSaver> saver;
    FIELDS(activityTemplate, activityTakers, saver)

    Ref<LocationController> locationPositionsLimitter;
};

} // namespace Location::WaterClub
