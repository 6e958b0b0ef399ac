#include "location/core/scene/ModifiedCharactersFactory.h"

#include "characters/CharacterConfig.h"
#include "location/NotBuilt.h"

namespace Location {

auto ModifiedCharactersFactory::CreateCharacter(Character character, int skinID, Vec3 position)
    -> Ref<PersonageController> {
    ::Location::NotBuilt();
}
auto ModifiedCharactersFactory::ActiveDollsInLocation() const -> std::vector<Ref<PersonageController>> {
    ::Location::NotBuilt();
}
auto ModifiedCharactersFactory::GetActiveDollInLocation(Character character, int skinID) const
    -> Ref<PersonageController> {
    ::Location::NotBuilt();
}
void ModifiedCharactersFactory::OnCreated() { ::Location::NotBuilt(); }
auto ModifiedCharactersFactory::FindDollOrNull(Character character, int skinID) const
    -> Ref<PersonageController> {
    ::Location::NotBuilt();
}
auto ModifiedCharactersFactory::ConfigFor(Character character, int skinID) const -> CharacterConfig {
    ::Location::NotBuilt();
}

} // namespace Location
