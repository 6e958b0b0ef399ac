#pragma once

namespace KOZ_Tutorials {

/// What the hand can do. Each name is that of a move of its skeleton.
enum class FingerAnimations {
    Tap_Down,
    Tap,
    Tap_Up,
    Tap_Down_Idle, ///< stays pressed, as in a drag
    Idle,
    Zoom_In,
    Zoom_Out,
    Double_Tap,
    Tap_Scaling,
    Point_Up,
    Point_Down,
    Point_Left,
    Point_Right,
    Swipe_Up,
    Swipe_Down,
    Swipe_Left,
    Swipe_Right,
    Swipe_Up_Stationary, ///< these four swipe on the spot, for a hand that is carried along by code
    Swipe_Down_Stationary,
    Swipe_Left_Stationary,
    Swipe_Right_Stationary,
    Twist_ClockWise,
    Twist_AntiClockWise,
    Shake,
    Clean,
    Wipe,
    Circle_ClockWise,
    Circle_CounterClockWise,
    None,
};

enum class Directions { Up, Down, Left, Right };
enum class RotationType { ClockWise, CounterClockWise };
enum class ZoomType { In, Out };

} // namespace KOZ_Tutorials
