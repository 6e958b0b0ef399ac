#pragma once

#include "location/core/doll/PersonageAnimations.h"
#include "location/core/doll/PersonageController.h"

namespace Location {

/// What the doll holds, wears or rides while she uses something. Props are skins of her body over what she
/// wears; the doll template of each club lists those of the club.
class PersonagePropsController : public Component {
public:
    struct Prop {
        std::vector<ActivityType> items; ///< for these things,
        std::vector<TakerType> places;   ///< or at these places
        std::vector<std::string> skins;
        std::vector<std::string> slots; ///< show the picture whose number is the thing's id
        bool eachSkinAlone = false;     ///< the id chooses the skin; past the end the last one
        bool staysOn = false;           ///< under later props, as shoes do
        FIELDS(items, places, skins, slots, eachSkinAlone, staysOn)
    };

    Ref<PersonageController> personageController;

    /// In place of those that she has. Kinds without a prop change nothing.
    void SetProps(ActivityType kind, int id);
    void SetProps(TakerType kind, int id = 0);
    /// Dolls at such a place have one.
    bool HasProps(TakerType kind) const;
    /// She looks as without props, in what she wears now; but for those that stay on.
    void RemoveProps();
    void RemoveAllProps();

    /// Takes a ball out of her hands for a while, and gives it back.
    void AttachmentOff(ActivityType kind, int id);
    void AttachmentOn(ActivityType kind);
    void AttachmentOn(ActivityType kind, int id);
    /// The props of places have nothing to take out; only the id is remembered.
    void AttachmentOff(TakerType kind, int id) { memoriedPropsIndex = id; }
    void AttachmentOn(TakerType kind, int id = 0) {}

    FIELDS(props, clubProps)

protected:
    void OnCreated() override;

private:
    void Dress(std::vector<std::string> skins);
    void Wear(const Prop& prop, int id);
    void Show(const Prop& prop, int id);

    std::vector<Prop> props;     ///< of all clubs
    std::vector<Prop> clubProps; ///< what her club adds; they join `props` when she is created
    std::vector<std::string> lastingSkins;
    int memoriedPropsIndex = 0;
};

} // namespace Location
