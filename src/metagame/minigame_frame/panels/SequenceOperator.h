#pragma once

#include "engine/Engine.h"

namespace Game::WinPanelModule::Scripts {

/// One step of an end panel's appearance.
class ISequenceOperation {
public:
    virtual ~ISequenceOperation() = default;
    /// Lower ones come first.
    virtual int Order() const = 0;
    /// False: the step is left out.
    virtual bool IsCanExecuted() const = 0;
    virtual void Execute() = 0;

    Event<> OnCompleted; ///< a step must raise it, or those after it never come
};

/// Runs steps one after the other. It begins at the end of its first frame, so that whoever made the panel
/// can still tell it things.
class SequenceOperator : public Component {
protected:
    void OnStarted() override;

private:
    void BeginSequence();
    void ExecuteNext();

    std::vector<Ref<Object>> steps; ///< the objects that carry them; of equal orders the earlier comes first
    std::vector<Ref<ISequenceOperation>> sequenceOperations; ///< still to run
    FIELDS(steps)
};

/// The step in which nothing but the game is seen, so that the child sees how it has ended. For games that a
/// single point or goal decides; the others leave its `duration` at 0.
class LastLookOperation : public Component, public ISequenceOperation {
public:
    int Order() const override { return order; }
    bool IsCanExecuted() const override { return duration > 0; }
    void Execute() override { Start(Look()); }

protected:
    void OnCreated() override { ShowSurroundings(!IsCanExecuted()); }

private:
    Steps Look();
    void ShowSurroundings(bool to);

    float duration = 0;                    ///< s
    std::vector<Ref<Object>> surroundings; ///< what no other step brings: it comes when this one is over
    int order = -1;
    FIELDS(duration, surroundings, order, OnCompleted)
};

/// The step in which its object grows from nothing.
class AppearanceSequenceOperation : public Component, public ISequenceOperation {
public:
    int Order() const override { return order; }
    bool IsCanExecuted() const override { return true; }
    void Execute() override;

protected:
    void OnCreated() override { transform->SetScale(0); }

private:
    float duration = 0.5f; ///< s
    int order = 2;
    Event<> onBegun; ///< for what the template shows along with it
    FIELDS(duration, order, onBegun, OnCompleted)
};

} // namespace Game::WinPanelModule::Scripts
