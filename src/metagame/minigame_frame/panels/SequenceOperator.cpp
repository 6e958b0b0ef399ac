#include "metagame/minigame_frame/panels/SequenceOperator.h"

#include "engine/tween/Tween.h"
#include "foundation/time/CoroutineExtensions.h"

namespace Game::WinPanelModule::Scripts {

COMPONENT(SequenceOperator, Component)
COMPONENT(LastLookOperation, Component)
COMPONENT(AppearanceSequenceOperation, Component)

void SequenceOperator::OnStarted() {
    ::Game::Scripts::Extensions::CoroutineExtensions::NextFrameCall(*this,
                                                                    {this, &SequenceOperator::BeginSequence});
}

void SequenceOperator::BeginSequence() {
    for (const Ref<Object>& carrier : steps) {
        if (!carrier) continue;
        for (const Ref<ISequenceOperation>& step : carrier->GetAll<ISequenceOperation>()) {
            if (!step->IsCanExecuted()) continue;
            sequenceOperations.push_back(step);
            step->OnCompleted.Add(this, &SequenceOperator::ExecuteNext);
        }
    }
    std::ranges::stable_sort(sequenceOperations, {}, [](const auto& step) { return step->Order(); });
    ExecuteNext();
}

void SequenceOperator::ExecuteNext() {
    if (sequenceOperations.empty()) return;
    const Ref<ISequenceOperation> next = sequenceOperations.front();
    sequenceOperations.erase(sequenceOperations.begin());
    next->Execute();
}

Steps LastLookOperation::Look() {
    co_await Seconds(duration);
    ShowSurroundings(true);
    OnCompleted.Raise();
}

void LastLookOperation::ShowSurroundings(bool to) {
    for (const Ref<Object>& part : surroundings) part->SetActive(to);
}

void AppearanceSequenceOperation::Execute() {
    transform->SetScale(0);
    Engine::Tween::Scale(transform, 1, duration).Ease(Engine::Ease::OutBack).Then(this, [this] {
        OnCompleted.Raise();
    });
    onBegun.Raise();
}

} // namespace Game::WinPanelModule::Scripts
