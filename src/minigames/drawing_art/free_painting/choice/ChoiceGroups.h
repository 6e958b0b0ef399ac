#pragma once

#include "engine/tween/ScaleShake.h"
#include "minigames/drawing_art/free_painting/choice/UsableItems.h"

namespace FreePainting {

// Each group holds what the next stroke gets. It begins with its first item, and needs at least one; an item
// that it does not list leaves the value as it is.

class InstrumentController : public Component {
public:
    static inline Ref<PaintingInstrumentCreator> currentPaintingInstrumentCreator;

    void Select(Ref<PaintingInstrumentCreator> chosen);
    /// While she has stickers in hand none is marked. The chosen one stays what it is, and can `Beckon` to
    /// her.
    void PutDown() { Select({}); }
    void TakeUp() { Select(currentPaintingInstrumentCreator); }
    void Beckon();

    FIELDS(list_InstrumentUsableItem)

protected:
    void OnShown() override {
        PaintingInstrumentCreator::OnPaintingInstrumentCreatorSelected.Add(this,
                                                                           &InstrumentController::Select);
    }
    void OnHidden() override {
        PaintingInstrumentCreator::OnPaintingInstrumentCreatorSelected.Remove(this,
                                                                              &InstrumentController::Select);
    }
    void OnStarted() override { Select(list_InstrumentUsableItem.at(0)); }

private:
    std::vector<Ref<PaintingInstrumentCreator>> list_InstrumentUsableItem;
    Engine::ScaleShake hop{{0.25f, 0.25f, 0}, 0.6f, 5};
};

class ColorController : public Component {
public:
    static inline Color currentColor;

    void Select(Ref<ColorUsableItem> chosen);

    FIELDS(list_ColorUsableItem)

protected:
    void OnShown() override { ColorUsableItem::OnColorSelected.Add(this, &ColorController::Select); }
    void OnHidden() override { ColorUsableItem::OnColorSelected.Remove(this, &ColorController::Select); }
    void OnStarted() override { Select(list_ColorUsableItem.at(0)); }

private:
    std::vector<Ref<ColorUsableItem>> list_ColorUsableItem;
};

class SizeController : public Component {
public:
    static inline float currentSize = 0;

    void Select(Ref<SizeUsableItem> chosen);

    FIELDS(list_SizeUsableItem)

protected:
    void OnShown() override { SizeUsableItem::OnSizeSelected.Add(this, &SizeController::Select); }
    void OnHidden() override { SizeUsableItem::OnSizeSelected.Remove(this, &SizeController::Select); }
    void OnStarted() override { Select(list_SizeUsableItem.at(0)); }

private:
    std::vector<Ref<SizeUsableItem>> list_SizeUsableItem;
};

} // namespace FreePainting
