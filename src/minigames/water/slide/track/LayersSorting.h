#pragma once

#include "engine/draw/Sorted.h"
#include "minigames/water/slide/track/TriggerFor.h"

namespace Game::WaterSlide {

/// Something whose place in the drawing order can be set.
class ILayerSortable {
public:
    virtual ~ILayerSortable() = default;
    virtual Vec3 Position() const = 0;
    virtual int OrderInLayer() const = 0;
    virtual void SetOrderInLayer(int order) = 0;
    virtual std::string SortingLayerName() const = 0;
    virtual void SetSortingLayerName(const std::string& name) = 0;
    virtual int SortingLayer() const = 0;
    virtual void SetSortingLayer(int id) = 0;
};

using LayerSortables = std::vector<Ref<ILayerSortable>>;

/// Is sorted by the sorting group on its object.
class SortingGroupLayerSortable : public Component, public ILayerSortable {
public:
    Vec3 Position() const override { return transform->Position(); }
    int OrderInLayer() const override { return Group().Order(); }
    void SetOrderInLayer(int order) override { Group().SetOrder(order); }
    std::string SortingLayerName() const override { return Group().Layer(); }
    void SetSortingLayerName(const std::string& name) override { Group().SetLayer(name); }
    int SortingLayer() const override { return Group().LayerId(); }
    void SetSortingLayer(int id) override { Group().SetLayerId(id); }

private:
    Engine::SortingGroup& Group() const;

    mutable Ref<Engine::SortingGroup> group;
};

class ILayerSortingRule {
public:
    virtual ~ILayerSortingRule() = default;
    virtual void Sort(const LayerSortables& layerSortables) = 0;
};

/// Things on one level of a track, which its rule puts in order in every frame.
class LayersSorting : public Component {
public:
    void SetLayerSortingRule(Ref<ILayerSortingRule> rule) { layerSortingRule = std::move(rule); }
    void AddLayerSortable(Ref<ILayerSortable> sortable) { layerSortables.push_back(std::move(sortable)); }
    /// Once, where it stands first.
    void RemoveLayerSortable(const Ref<ILayerSortable>& sortable);
    /// For whoever builds a track: all that is here and below will belong to it when it is created.
    void CollectAllChildLayerSortables() { layerSortablesBehaviours = object->GetAllBelow<ILayerSortable>(); }

    void OnCreated() override;
    void OnFrame() override;

private:
    LayerSortables layerSortablesBehaviours; ///< those that it begins with
    LayerSortables layerSortables;
    Ref<ILayerSortingRule> layerSortingRule;
    FIELDS(layerSortablesBehaviours)
};

/// The rule of the `LayersSorting` on its object: what is further along the axis is drawn behind.
class PositionSortingRule : public Component, public ILayerSortingRule {
public:
    int minOrderInLayer = 0;
    int step = 1;
    Vec3 sortAxis{0, 1, 0};

    /// Equal ones keep the order of the list.
    void Sort(const LayerSortables& layerSortables) override;

    void OnCreated() override { Get<LayersSorting>()->SetLayerSortingRule(this); }
    FIELDS(minOrderInLayer, step, sortAxis)

private:
    std::vector<std::pair<float, size_t>> ranking; ///< depth and place in the list; kept for its memory
};

/// Takes a racer from one level to another. Either may be none.
class TriggerSwitchLayerSortable : public TriggerFor<ILayerSortable> {
    void OnEntered(ILayerSortable& sortable, const Engine::Contact&) override;

    Ref<LayersSorting> prev, current;
    FIELDS(prev, current)
};

/// Gives a fixed order, which lasts while the racer belongs to no level.
class OrderInLayerTrigger : public TriggerFor<ILayerSortable> {
    void OnEntered(ILayerSortable& sortable, const Engine::Contact&) override {
        sortable.SetOrderInLayer(orderInLayer);
    }

    int orderInLayer = 0;
    FIELDS(orderInLayer)
};

} // namespace Game::WaterSlide
