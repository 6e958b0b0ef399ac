#pragma once

#include "engine/input/Fingers.h"
#include "foundation/widgets/OneWish.h"
#include "metagame/finger_hints/FingerTutorial.h"
#include "metagame/tutorials/Follower.h"
#include "metagame/tutorials/HeardLines.h"

#include <set>

namespace Game::Tutorial {

/// For a child who does nothing: after a while a hand shows what to do, and a voice says it, until she
/// touches. A thumb that only lies on the glass is no touch.
/// While another hand is in view, such as a lesson's, and while a panel asks something, it waits. Beside a
/// hand that nobody speaks for it can at least say its line: `speaksForOthers`.
///
///     "Hint": { "IdleHint": { "point": "/Ball", "to": "/Basket", "line": "variduv_73" } }
///
/// Where the wanted thing changes, the game says which it is; it is asked in each frame in which the hand is
/// due:
///
///     hint->Choose = [this] { return IdleHint::Move{NextTarget()}; };
///
/// Who does just what it shows shall not wait for it again and again: with a `followerPatience` it is back so
/// soon after a touch where a hand pointed.
///
/// Who thinks is not helpless: in a game that `isPuzzle`, where an older child may follow it once, it is back
/// soon only from the second such touch in a row, and it leaves her more time once she plays by herself.
///
/// It watches while it is enabled, so switch it off when there is nothing to do. The hand is seen by the
/// cameras that see the hint's own object.
class IdleHint : public Component {
public:
    /// A tap at `point`, or a way from there to `to`. Without a point, or while that is hidden, nothing is
    /// shown.
    struct Move {
        Ref<Transform> point, to = {};
        std::string line = {}; ///< in place of the hint's own
        bool operator==(const Move&) const = default;
    };
    std::function<Move()> Choose;

    /// Which touches change nothing: whoever taps in vain needs the hand as much as who does nothing. A
    /// finger that has done something is not asked about when it is lifted: that counts, too. Without it each
    /// touch does.
    std::function<bool(const Engine::Finger&)> IsInVain;

    /// While she touches, but all in vain: the hand comes at once, and stays whatever she does. Only a
    /// lesson's hand, or another one that insists already, keeps it away.
    void Insist(bool does);
    bool Insists() const { return insists; }
    /// She has tried what leads nowhere, such as tapping what wants to be dragged. The second time the hand
    /// insists, until `Insist(false)` says that she has found out.
    void CountVainTry();
    /// She has done something that `IsInVain` can't know of.
    void Restart() {
        idle = untouched = 0;
        follower.CountOwn();
    }
    /// She began where the hand did, but went elsewhere.
    void StopFollowing() { follower.StopFollowing(); }
    /// She has done as shown: the hand comes again so soon, unless she touches something first. The lifting
    /// of the finger that did it is no touch.
    void GoOnIn(float seconds) {
        playing.clear();
        idle = Patience() - seconds;
    }

    void OnShown() override;
    void OnHidden() override { Hide(); }
    void OnFrame() override;

    /// Whether a finger does anything in this frame but lie there.
    static bool IsTouched();
    /// She does what it shows, and nothing else.
    bool IsFollowed() const { return followerPatience > 0 && follower.Followed() >= (isPuzzle ? 2 : 1); }
    /// What the hand shows at this moment.
    const Move& Shown() const { return shown; }

private:
    bool Counts(const Engine::Finger& finger) const;
    bool IsPlaying();
    float Patience() const;
    void Show(Move move);
    void Hide() { Show({}); }
    /// One of the two things between which it goes has moved on since it began.
    bool IsOffItsWay() const;
    void Speak(const Move& due);

    Move move;          ///< unless the game chooses
    std::string line;   ///< comes with the hand, or a little later if the game has just said it, and again
                        ///< after pauses twice as long each time, until it is switched off
    float patience = 5; ///< s without a touch
    float followerPatience = 0; ///< s after she has followed it; 0: as after any other touch
    bool isPuzzle = false;
    bool hasKeys = false; ///< the game is also played with keys: who holds one plays
    float fingerScale = 0.5f;
    bool speaksForOthers = false; ///< beside another hand the line comes without this one
    bool isInClub = false;        ///< what has been said there counts, also before a game
    FIELDS(Engine::As(move.point, "point"), Engine::As(move.to, "to"), line, patience, followerPatience,
           isPuzzle, hasKeys, fingerScale, speaksForOthers, isInClub)

    float untouched = 0;   ///< s since the last touch
    float idle = 0;        ///< s since that, or since another hand has been there
    std::set<int> playing; ///< fingers that have done something and are still down
    Follower follower;
    bool insists = false;
    int vainTries = 0;
    Scripts::Components::OneWish wish;
    HeardLines heard;
    HeardLines& Heard() { return isInClub ? HeardLines::InClubs() : heard; }
    Move shown;
    std::array<Vec3, 2> way; ///< from its point to `to`, as they stood when it began
    std::optional<KOZ_Tutorials::FingerTutorial> hand;
    static inline Ref<IdleHint> pointing; ///< its hand came last; it may not be seen before the next frame
};

} // namespace Game::Tutorial
