#pragma once

#include "location/core/ActivityTaker.h"

namespace Location {
class EmojiReactionData;
class PersonageCloudController;
class PersonageController;
} // namespace Location

namespace WishControl {

using Location::Activity;
using Location::ActivityTaker;

/// What one doll wishes for. A wish that nobody fulfils goes by itself; a minute or two later she may have
/// another one. Who gives her wishes is PersonsWishesController.
class PersonageWishController : public Component {
public:
    /// Some doll's wish for it has ended.
    static inline Event<ActivityTaker&> wishedTakerFree;
    static inline Event<Activity&> wishedActivityFree;

    Ref<Location::PersonageController> personageController;
    Ref<Location::PersonageCloudController> cloudController;

    bool isCanWish = false;
    bool wishCompleted = false; ///< the player has just given her what she wished for
    WishType wishedType = WishType::NONE;
    WishType lastWishedType = WishType::NONE; ///< she does not wish for the same twice in a row
    Ref<Activity> usedActivityObject;         ///< what she holds
    Ref<ActivityTaker> usedTakerObject;       ///< and where she is
    Ref<Activity> wishedActivityObject;       ///< for which her wish was made; anything of its kind will do
    Ref<ActivityTaker> wishedTakerObject;

    bool IsHasWish() const { return wishedType != WishType::NONE; }
    bool IsHasNoWish() const { return !IsHasWish(); }
    /// It will go by itself; not while it is put off, as for a game.
    bool IsWishPassing() const { return IsHasWish() && resetting; }
    /// Anything of the wished kind is right.
    bool IsItWishedActivity(WishType kind) const { return IsHasWish() && wishedType == kind; }
    bool IsItWishedActivity(const Activity& item) const { return IsItWishedActivity(item.wishType); }
    bool IsItWishedActivity(const ActivityTaker& place) const { return IsItWishedActivity(place.wishType); }

    void SetWishedActivity(Activity& item);
    void SetWishedTaker(ActivityTaker& place);
    /// She may have a wish right away.
    void StartWish();
    /// Ends her wish. `needToRestart`: she may have another one 60 to 119 s after it; what she does by
    /// herself meanwhile doesn't make that longer.
    void StartRestartWish(bool needToRestart);
    /// She is free again after something that put her wishes off. On a place that waits until she leaves it.
    void Resume();
    void StopRestartWish() { Stop(restarting); }
    bool IsResting() const { return bool(restarting); }
    /// Her wish goes by itself after a while, counted from now.
    void StartResetWish();
    void StopResetWish() { Stop(resetting); }
    /// Ends her wish, and nothing else.
    void ResetWishValues();

    /// Shows a picture of something that she needs. That is no wish.
    void ShowWishCloud(WishType kind);
    /// The last one again, with a sound.
    void ShowWishCloudAgain();
    /// What she says in a talk.
    void ShowEmoji(const std::vector<Ref<Location::EmojiReactionData>>& row);
    void HideWishCloud();

    FIELDS(wishResetDelay)

protected:
    void OnFieldsSet() override;

private:
    void Wish(WishType kind);
    Steps ResetWishRoutine();
    Steps RestartWishRoutine();
    static void Stop(Running& waiting);

    float wishResetDelay = 40; ///< s
    double restEnd = 0;        ///< s; 0: she has not rested since her last wish
    Running resetting, restarting;
};

} // namespace WishControl
