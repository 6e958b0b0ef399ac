#pragma once

#include "location/core/ActivityTaker.h"
#include "location/core/IGamePlace.h"
#include "location/core/MovableActivity.h"

namespace Location {

/// A place where one doll or two play a little game: a court, the bowling lane, the DJ's table. It stands on
/// one object with its GamePlaceTaker, and has a slot in `players` for each doll.
///
/// It sleeps until a doll gets one of its things, or is picked up with one; then it shows hints on its free
/// slots and takes dolls. For a doll who is let go there without one, its things hop. An heir says when the
/// game can begin, and what is played:
///
///     void Rugby::StartGame() {
///         if (GetPlayersCount() == 2 && GetPreparedPlayersCount() > 0) RunGame(Passes());
///     }
///     Steps Rugby::Passes() {
///         const bool isWished = ConnectWishes(7);   // then the wish ends the game
///         …
///         if (!isWished) FinalActions();
///     }
class AGamePlace : public APersonageActivitiesChecker, public IGamePlace {
public:
    struct Rules {
        ActivityTaker::Kinds items;     ///< what it is played with
        bool wakesOnce = false;         ///< for the first doll who gets one, wherever she is; else for each
                                        ///< who is on no place
        bool sleepsForAnyone = false;   ///< who gives one up; else only for the doll who woke it
        bool sleepsWithPlayers = false; ///< even if some wait in its slots: they are sent away
        bool keepsProps = false;        ///< players who are sent away
        std::optional<ActionsTypes> ending = ActionsTypes::TIRED; ///< what they show after a game
    };

    const Rules rules;
    Ref<ActivityTaker> takerComponent;

    // ---- who plays ----

    /// She takes the nearest slot, or else the first free one.
    void SetPlayer(PersonageController& player) override;
    int GetPlayersCount() const override;
    /// Of her slot; of the first one if she has none.
    Ref<Transform> GetPlayablePosition(const PersonageController& player) const override;
    /// Her slot is free again. Nothing happens to her.
    void ClearPlayer(PersonageController& player) override;
    void ClearPlayers() override;
    /// Hides the hint of her slot.
    void DeactivateTargetHint(const PersonageController& player);

    /// In the order of the slots.
    std::vector<Ref<PersonageController>> Players() const;
    /// The first who is not `lastPlayer`; none if there is nobody.
    Ref<PersonageController> GetPlayer(const PersonageController* lastPlayer = nullptr,
                                       bool needToBePrepared = false) const;
    /// None for who does not play here.
    const PlayersPair* SlotOf(const PersonageController& player) const;
    /// The first of the game's things that she holds, in the order of the rules.
    Ref<Activity> ItemOf(const PersonageController& player) const;
    /// What it is played with, wherever that is.
    std::vector<Ref<MovableActivity>> Things() const { return ThingsOf(rules.items); }
    static std::vector<Ref<MovableActivity>> ThingsOf(const ActivityTaker::Kinds& kinds);
    /// Kinds of things, of which she has to get one before they can begin. Mostly one of them needs the
    /// game's.
    virtual ActivityTaker::Kinds LackedBy(const PersonageController& player) const {
        return GetPreparedPlayersCount() > 0 ? ActivityTaker::Kinds() : rules.items;
    }
    /// Where that is to be brought: mostly to her.
    virtual Ref<ActivityTaker> GoalOfLacked(const PersonageController& player) const;
    /// A tap on it begins the game; none while it can't, or begins by itself.
    virtual Ref<Transform> StartButton() const { return nullptr; }
    virtual bool IsPlayerPrepared(const PersonageController& player) const { return bool(ItemOf(player)); }
    int GetPreparedPlayersCount() const;

    // ---- the game ----

    /// A slot is free and no game runs.
    bool IsCanPlay() const;
    bool IsPlayed() const { return gameStarted; }
    /// Shows the hints of the free slots and takes dolls, or neither.
    virtual void Activate(bool on);
    /// The game is over: the players let go of their things, and leave in 6 s.
    virtual void FinalActions();
    void ReloadPlaying() override;
    /// Her time is up, or a finger took her. Unless an heir knows better, all is reset.
    virtual void OnPlayerLeft(PersonageController& player) { ReloadPlaying(); }

    FIELDS(players, coll)

protected:
    explicit AGamePlace(Rules rules) : rules(std::move(rules)) {}

    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;
    void OnStarted() override { Activate(false); }
    void PersonageTaker_onSetActivity(ActivityType kind, PersonageController& player) override;
    void PersonageTaker_onBreakActivity(ActivityType kind, PersonageController& player) override;

    /// Plays this, unless a game runs. Nobody comes or leaves by herself meanwhile.
    void RunGame(Steps game);
    /// Those who wished for this place enjoy it for so long, and all of them pay. True if there are any.
    bool ConnectWishes(float seconds);
    /// They have paid.
    virtual void OnWishIndicatorCompleted() { FinalActions(); }
    /// Her thing is not seen until the game ends. Gives it; none if she has none.
    Ref<Activity> HideItemOf(const PersonageController& player);
    /// The game has ended or is broken off, and the players are still there: puts back balls, stops sounds.
    /// It also comes when no game ran.
    virtual void ResetGame() {}
    /// She leaves the place and her things.
    void Dismiss(PersonageController& player);
    /// It goes on inviting, for the next doll who gets one of its things.
    void ForgetInitiator() { initiator = nullptr; }

    std::vector<PlayersPair> players;

private:
    friend class GamePlaceTaker;

    void OnPickedUp(PersonageController& player);
    void OnLetGo(PersonageController& player);
    void Invite(PersonageController& player);
    void StopGame();
    void ShowHints();
    void OnPaid(PersonageController& player);
    Steps EndAfterAllHavePaid();

    std::vector<Ref<Engine::Collider>> coll; ///< on while it invites; none: it is always open
    Ref<PersonageController> initiator;      ///< who woke it
    std::vector<Ref<Object>> hiddenItems;
    Running playRoutine, ending;
    bool gameStarted = false;
    bool isInviting = false;
    bool isDismissing = false; ///< who leaves now was told to
};

/// Where dolls are dropped to play. Unless the scene says otherwise it takes dolls only, and they hang on its
/// own object.
class GamePlaceTaker : public ActivityTaker {
public:
    bool IsCanUsed(const Activity& target) override { return Game().IsCanPlay(); }
    bool IsUsedWith(ActivityType kind) const override { return std::ranges::count(Game().rules.items, kind); }
    /// Nobody has to leave for her.
    void SetActivity(Activity& target) override;
    void BreakAction(Activity* target) override;

    AGamePlace& Game() const { return *Get<AGamePlace>(); }

protected:
    void OnCreated() override;
};

} // namespace Location
