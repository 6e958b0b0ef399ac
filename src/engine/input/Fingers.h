#pragma once

#include "engine/maths/Maths.h"

#include <string>
#include <string_view>
#include <vector>

namespace Engine {

/// One finger on the screen. A mouse counts as one while its button is held.
struct Finger {
    enum class Phase { Down, Moved, Still, Up };

    int id = 0;
    Phase phase = Phase::Down;
    Vec2 position; ///< pixels from the screen's lower left corner
    Vec2 delta;    ///< since the last frame
    bool isMouse = false;
    bool hasMoved = false;  ///< by more than a wobble since it came down
    bool isResting = false; ///< only lies there, or only lay there when it leaves, see `Fingers::Acting`
    bool isSlap = false;    ///< leaves, and came with others of a flat hand
    Vec2 pressed;           ///< where it came down
    float farthest = 0;     ///< pixels from there, so far
    bool isLeaving = false; ///< with the step of this frame; the next one tells that it has left

    float Way() const { return Distance(position, pressed); } ///< pixels from where it came down
    bool IsOver() const { return phase == Phase::Up; }
    /// Whether a button takes it for a click. What takes each finger by itself, such as paper, takes a slap,
    /// too, and asks `isResting`.
    bool MayClick() const { return !isResting && !isSlap; }
    /// Leaves in this frame, and has done nothing but touch.
    bool IsTap() const { return IsOver() && !hasMoved && MayClick(); }
};

/// What the fingers do in this frame. The window, a script or a test reports it; each frame takes over what
/// was reported since the last one, one change of phase a finger, so that a quick tap is never lost. Who
/// pulls leaves a frame after the last step, so that this one is seen like the others.
namespace Fingers {

constexpr int mouse = -1; ///< the mouse's id

/// All fingers on the screen, those that have just left included, in the order in which they came.
const std::vector<Finger>& All();
/// Those that do something. Children hold a tablet with both hands, a thumb on the picture: a finger that has
/// lain still for half a second is left out as soon as another one comes, until it moves by more than a
/// wobble; by more than a hand slips, once the other has played for half a second. It leaves this list as if
/// it were lifted, a frame before the other one comes down, and comes back as one that moves. One that comes
/// while another plays is left out, too, after half a second in which it only lies there. Whoever comes just
/// as the first one leaves comes down a frame later. One that has lain still for four seconds has held the
/// tablet, and taps nothing when it leaves.
const std::vector<Finger>& Acting();
const Finger* Find(int id);
/// Whether it keeps from others what it has taken: it is on the screen, and not only resting there.
bool Holds(int id);
/// Whether no other finger does anything.
bool IsAlone(int id);
/// Whether it has moved farther than a hand slips, or fast: it pulls something along, and taps nothing any
/// more.
bool HasPulled(int id);
/// To be told in each frame in which it carries something. Once it has done so farther than a hand slips, it
/// never counts as one that only lies there, however still it keeps.
void Carry(int id);
/// How far, in pixels, a child's finger wobbles while it taps or lies still.
float Wobble();
/// How far a hand slips without meaning it.
float Slip();

void Press(int id, Vec2 position);
void Move(int id, Vec2 position);
void Release(int id, Vec2 position);
/// The system takes it away, as a palm or for a gesture of its own. Its release follows, and is no tap.
void Lose(int id);
/// All fingers leave, as when the program loses the screen. None of them has tapped anything.
void ReleaseAll();
/// Off: whoever comes while a finger is down is ignored.
void TakeSeveral(bool on);

/// Where the mouse is, pressed or not; off the screen when there is none.
Vec2 MousePosition();
void SetMousePosition(Vec2 position);
/// Notches that the wheel was turned in this frame; up is positive.
float Wheel();
void TurnWheel(float notches);

/// For the frame loop.
void BeginFrame();
/// Somebody could not come down in this frame, and has to wait for the next one.
bool IsAnyWaiting();
/// For the game's end; another one may follow.
void Reset();

} // namespace Fingers

/// The one finger that counts where only one can: the first on the screen that does something (see
/// `Fingers::Acting`), or the mouse while its button is held. What comes while it is there does not take its
/// place. One that had moved, paused and was set aside is the first again when it moves on: it is held then
/// without having been pressed anew. So is another child's finger that plays already when the first one
/// leaves.
namespace FirstFinger {

bool IsPressed(); ///< came down in this frame
bool IsHeld();
bool IsReleased(); ///< left in this frame
bool IsLifted();   ///< the same, and not because it only lies there
bool IsTap();      ///< the same, and has done nothing but touch
bool IsLeaving();  ///< with its last step; released in the next frame
bool HasMoved();   ///< by more than a wobble since it came down
bool HasSlipped(); ///< it is farther from there than a hand slips
bool HasPulled();  ///< as in `Fingers`
/// To be told in each frame in which it carries something, and how many pixels far by now. Once that is
/// farther than a hand slips, it never counts as one that only lies there, however still it keeps.
void Carry(float way);
/// Where it is, or was last: a mouse that only hovers does not move it.
Vec2 Position();

} // namespace FirstFinger

/// Keys by their code: letters by their lower-case character, 27 for back or escape.
namespace Keys {

constexpr int back = 27;

bool IsPressed(int key); ///< went down in this frame
bool IsHeld(int key);
bool IsAnyHeld();
/// -1 to 1: left and right, down and up, from the arrow keys or W, A, S, D.
Vec2 Direction();

/// Text typed in this frame. '\b' takes the last letter away, '\r' all of them; '\n' ends the line.
const std::string& Typed();
/// Letters are only typed while somebody wants them; phones then show their keyboard, and keep `place`, in
/// pixels, above it.
void WantText(bool on, Vec2 place = {});
bool IsTextWanted();
Vec2 TextPlace();

void Press(int key);
void Release(int key);
void Type(std::string_view text);
/// For the frame loop.
void BeginFrame();
/// For the game's end; another one may follow.
void Reset();

constexpr int left = 0x10001, right = 0x10002, up = 0x10003, down = 0x10004;

} // namespace Keys

} // namespace Engine
