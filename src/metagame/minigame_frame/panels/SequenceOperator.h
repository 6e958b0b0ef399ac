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
