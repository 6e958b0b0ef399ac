#include "minigames/water/slide/track/LayersSorting.h"

namespace Game::WaterSlide {

COMPONENT(SortingGroupLayerSortable, Component)
COMPONENT(LayersSorting, Component)
COMPONENT(PositionSortingRule, Component)
COMPONENT(TriggerSwitchLayerSortable, Component)
COMPONENT(OrderInLayerTrigger, Component)

Engine::SortingGroup& SortingGroupLayerSortable::Group() const {
    if (!group) group = Get<Engine::SortingGroup>();
    return *group;
}

void LayersSorting::RemoveLayerSortable(const Ref<ILayerSortable>& sortable) {
    const auto found = std::find(layerSortables.begin(), layerSortables.end(), sortable);
    if (found != layerSortables.end()) layerSortables.erase(found);
}

void LayersSorting::OnCreated() {
    for (const auto& sortable : layerSortablesBehaviours)
        if (sortable) AddLayerSortable(sortable);
}

void LayersSorting::OnFrame() {
    if (!layerSortables.empty()) layerSortingRule->Sort(layerSortables);
}

void PositionSortingRule::Sort(const LayerSortables& layerSortables) {
    ranking.clear();
    for (size_t i = 0; i < layerSortables.size(); ++i)
        ranking.emplace_back(-Dot(layerSortables[i]->Position(), sortAxis), i);
    std::ranges::sort(ranking);

    int order = minOrderInLayer;
    for (const auto& [depth, index] : ranking) {
        layerSortables[index]->SetOrderInLayer(order);
        order += step;
    }
}

void TriggerSwitchLayerSortable::OnEntered(ILayerSortable& sortable, const Engine::Contact&) {
    if (prev) prev->RemoveLayerSortable(&sortable);
    if (current) current->AddLayerSortable(&sortable);
}

} // namespace Game::WaterSlide
