#pragma once

#include "engine/Engine.h"

namespace Engine {

/// The sorting layers from back to front: "Default", "OverDefault", "Pick", "UI", "OverCanvas".
namespace SortingLayers {
int Rank(std::string_view name); ///< 0 is the backmost; -1 when there is none of that name
/// What the game keeps instead of the name. Later layers have larger numbers, with gaps.
int Id(std::string_view name);
const std::string& Name(int id); ///< "Default" for a number that no layer has
const std::vector<std::string>& Names();
} // namespace SortingLayers

/// Something with a place in the one drawing order. What has the higher layer, then the higher order, is
/// drawn over the rest; of equals, the nearer one, and then the one further down in the hierarchy.
class Sorted : public Component {
public:
    ~Sorted() override = 0;

    const std::string& Layer() const { return layer; }
    /// An unknown name is logged, and the layer stays.
    void SetLayer(const std::string& name);
    int LayerId() const { return SortingLayers::Id(layer); }
    void SetLayerId(int id) { SetLayer(SortingLayers::Name(id)); }
    int Order() const { return order; }
    void SetOrder(int to);
    /// Decides within one order: the higher is drawn over the lower. 0 at first; within ±32000.
    void SetNearness(int to);
    /// True for what is drawn over all cameras, in pixels of the screen.
    virtual bool IsOverlay() const { return false; }

    FIELDS(layer, order)

protected:
    void OnShown() override;
    void OnHidden() override;
    void OnFieldsSet() override;
    /// For renderers whose place depends on more.
    void OrderChanged();
    bool isMask = false; ///< is not seen itself

private:
    friend class DrawOrder;
    friend class Drawing;
    std::string layer = "Default";
    int order = 0;
    int nearness = 0;
    int rank = 0; ///< of the layer
    // For the drawing order, as it was last worked out.
    int sequence = 0; ///< place in the hierarchy
    int group = 0;    ///< number of the sorting group that it belongs to; 0 is none
    int inside = 0;   ///< a group's own number
    int place = -1;   ///< from back to front
    bool isGroup = false;
};

/// Sorts an object with all below it as one unit, at this layer and order.
class SortingGroup : public Sorted {
public:
    static constexpr bool onlyOne = true;
};

} // namespace Engine
