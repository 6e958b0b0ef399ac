#include "engine/draw/Sorted.h"

#include "engine/draw/DrawOrder.h"

namespace Engine {

COMPONENT(Sorted, Component, SetLayer, SetOrder)
COMPONENT(SortingGroup, Sorted)

constexpr int idStep = 10; // leaves room for layers between others

const std::vector<std::string>& SortingLayers::Names() {
    static const std::vector<std::string> names{"Default", "OverDefault", "Pick", "UI", "OverCanvas"};
    return names;
}

int SortingLayers::Rank(std::string_view name) {
    const auto found = std::find(Names().begin(), Names().end(), name);
    return found == Names().end() ? -1 : int(found - Names().begin());
}

int SortingLayers::Id(std::string_view name) { return std::max(Rank(name), 0) * idStep; }

const std::string& SortingLayers::Name(int id) {
    const bool isKnown = id >= 0 && id % idStep == 0 && id / idStep < int(Names().size());
    return Names()[isKnown ? size_t(id / idStep) : 0];
}

Sorted::~Sorted() = default;

void Sorted::SetLayer(const std::string& name) {
    if (name == layer) return;
    const int newRank = SortingLayers::Rank(name);
    if (newRank < 0) return Log::Warning(Text(Describe(), ": no sorting layer \"", name, "\""));
    layer = name;
    rank = newRank;
    OrderChanged();
}

void Sorted::SetOrder(int to) {
    if (to == order) return;
    order = to;
    OrderChanged();
}

void Sorted::SetNearness(int to) {
    if (to == nearness) return;
    nearness = to;
    OrderChanged();
}

void Sorted::OrderChanged() { DrawOrder::Change(); }
void Sorted::OnShown() { DrawOrder::Add(*this); }
void Sorted::OnHidden() { DrawOrder::Remove(*this); }

void Sorted::OnFieldsSet() {
    rank = SortingLayers::Rank(layer);
    if (rank < 0) {
        Log::Warning(Text(Describe(), ": no sorting layer \"", layer, "\""));
        layer = SortingLayers::Names()[0];
        rank = 0;
    }
    OrderChanged();
}

} // namespace Engine
