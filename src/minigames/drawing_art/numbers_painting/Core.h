#pragma once

#include "engine/Engine.h"

namespace Game::DrawClub::NumbersPainting {

// The small roles in which the parts of the game know each other. Numbers count from 0; the child sees them
// counted from 1.

constexpr int noNumber = -1;
constexpr int tutorialPuzzleID = -1; ///< the lesson's picture, which is never saved

class Puzzle;

class ICurrentColor {
public:
    virtual ~ICurrentColor() = default;
    /// The chosen number, or `noNumber`.
    virtual int ID() const = 0;
};

/// What a tap or a bomb meets of a region.
class IColorable {
public:
    virtual ~IColorable() = default;
    virtual int ID() const = 0;
    virtual bool IsPainted() const = 0;
    virtual void Paint() = 0;
};

class IColorNumberChanger {
public:
    virtual ~IColorNumberChanger() = default;
    virtual void ChangeNumber(int number) = 0;
};

class IColorNumberChangerNotifier {
public:
    virtual ~IColorNumberChangerNotifier() = default;
    Event<int> OnNumberChanged;
};

class IColorizeNotifier {
public:
    virtual ~IColorizeNotifier() = default;
    Event<int> OnPartColored;   ///< a region of that number
    Event<int> OnNumberColored; ///< its last one
};

class IBackButtonClickHandler {
public:
    virtual ~IBackButtonClickHandler() = default;
    virtual void Handle() = 0;
};

class IGameState {
public:
    virtual ~IGameState() = default;
    virtual bool IsCompleted() const = 0;
};

enum class GameCompletionType {
    FromInitialization = 0, ///< the picture was finished when it was opened
    FromGameProcess = 1,
};

class IGameCompletionNotifier {
public:
    virtual ~IGameCompletionNotifier() = default;
    Event<GameCompletionType> OnCompleted;
};

class IGameCompletion {
public:
    virtual ~IGameCompletion() = default;
    virtual void OnComplete() = 0;
};

/// Sizes are half the height of the view.
class ICameraScaler {
public:
    virtual ~ICameraScaler() = default;
    virtual float MaxOrtho() const = 0;
    virtual float CurrentOrtho() const = 0;
    /// Of the whole picture's height. What keeps its size on the screen is so many times as large.
    float VisiblePart() const { return CurrentOrtho() / MaxOrtho(); }
    /// Flies close to a point, but only so near that the region around it is still seen whole. Of one that is
    /// very large it shows a part: half of the picture's height is the most.
    virtual void Zoom(Vec2 target, const Rect& region) = 0;
    /// What it has flown to is still before her: she has come neither closer nor further away.
    virtual bool IsAtTarget() const = 0;
    /// Eases back to the whole picture.
    virtual void ReScale() = 0;
};

class ICameraHandler : public ICameraScaler {
public:
    bool InputsEnabled = true; ///< fingers and the wheel move the view
};

class IPuzzleProvider {
public:
    virtual ~IPuzzleProvider() = default;
    /// Hands over the picture's template, or none; perhaps inside the call.
    virtual void GetPuzzle(int id, Callback<Ref<Puzzle>> onLoaded) = 0;
};

class IReleaseNotifier {
public:
    virtual ~IReleaseNotifier() = default;
    Event<> OnRelease;
};

} // namespace Game::DrawClub::NumbersPainting
