#pragma once

#include "minigames/drawing_art/free_painting/strokes/PaintingInstrumentBase.h"

namespace FreePainting {

/// Something to choose. The object "ImageSelected" below it is shown while it is the chosen one.
class UsableItem : public Component {
public:
    virtual void SetSelected() {}
    virtual void SetEnable(bool on) { object->SetActive(on); }
    /// For its button.
    virtual void ActionIfAllowed() {}
    void SetItemSelected() { imageSelected->SetActive(true); }
    void SetItemDeselected() { imageSelected->SetActive(false); }

protected:
    void OnCreated() override { imageSelected = object->FindBelow("ImageSelected"); }

private:
    Ref<Object> imageSelected;
};

/// The image "ImageWithColor" below it takes its colour.
class ColorUsableItem : public UsableItem {
public:
    static inline Event<Ref<ColorUsableItem>> OnColorSelected;
    Color color;

    void ActionIfAllowed() override { OnColorSelected.Raise(this); }

    FIELDS(color)

protected:
    void OnCreated() override;
};

class SizeUsableItem : public UsableItem {
public:
    static inline Event<Ref<SizeUsableItem>> OnSizeSelected;
    float size = 1; ///< above 0

    void ActionIfAllowed() override { OnSizeSelected.Raise(this); }

    FIELDS(size)
};

/// A tool.
class PaintingInstrumentCreator : public UsableItem {
public:
    static inline Event<Ref<PaintingInstrumentCreator>> OnPaintingInstrumentCreatorSelected;

    void ActionIfAllowed() override { OnPaintingInstrumentCreatorSelected.Raise(this); }
    Ref<PaintingInstrumentBase> CreatePaintingInstrument() const { return Copy(*srcPaintingInstrumentBase); }

    FIELDS(srcPaintingInstrumentBase)

private:
    Ref<PaintingInstrumentBase> srcPaintingInstrumentBase; ///< the template of its strokes
};

} // namespace FreePainting
