#include "engine/objects/Layers.h"

namespace Engine {

namespace {
std::vector<std::string>& Table() {
    // Some code knows a layer by its number: new ones go to the end.
    static std::vector<std::string> names{
        "Default",
        "Effects", // 1: sprayed paint
        "Rect",    // what rectangle triggers look for
        "MiniMap",
        "UI",
        "PaintingCanvas", // what the still life's camera sees
        "Picture_NumbersPainting",
        "WaterSlide_Player",
        "WaterSlide_Enemy",
        "WaterSlide_Bonus",
        "WaterSlide_Obstacle",
        "Props",  // what bounces about in a club, and the floors that only it feels
        "Snake",  // heads and tails, for the feelers of bots
        "Canvas", // the picture on the easel, for the camera that copies it
    };
    return names;
}
} // namespace

void Layers::Name(std::vector<std::string> names) {
    names.resize(std::min<size_t>(names.size(), most));
    Table() = std::move(names);
}

const std::vector<std::string>& Layers::Names() { return Table(); }

int Layers::Find(std::string_view name) {
    auto found = std::find(Table().begin(), Table().end(), name);
    return found == Table().end() ? -1 : int(found - Table().begin());
}

LayerMask LayerMask::Of(std::initializer_list<std::string_view> names) {
    LayerMask mask{0};
    for (std::string_view name : names)
        if (int layer = Layers::Find(name); layer >= 0) mask.bits |= 1u << layer;
    return mask;
}

void FieldTraits<LayerMask>::Read(LayerMask& field, const Value& from, Reading& reading) {
    if (from.whole) return void(field.bits = std::uint32_t(from.integer));
    if (from.text == "all" || from.text == "none") return void(field.bits = from.text == "all" ? ~0u : 0);
    std::vector<std::string> names;
    FieldTraits<std::vector<std::string>>::Read(names, from, reading);
    field.bits = 0;
    for (const std::string& name : names) {
        int layer = Layers::Find(name);
        if (layer >= 0)
            field.bits |= 1u << layer;
        else
            reading.Problem(from, Text("no layer \"", name, "\"", DidYouMean(name, Layers::Names())));
    }
}

} // namespace Engine
