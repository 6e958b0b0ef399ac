/*
 * Reads the list of names at the first call, splits it at white space and picks one by chance. The
 * list is static, so the returned reference stays valid.
 */
#include "characters/creator/GetRandomName.h"

#include <iterator>
#include <sstream>

namespace Game::Scripts::CharactersModule {

const std::string& GetRandomName::GetName() {
    static const std::vector<std::string> names = [] {
        std::istringstream words(Resources::Load<Engine::TextAsset>("FirstNames")->text);
        return std::vector<std::string>(std::istream_iterator<std::string>(words), {});
    }();
    return names[size_t(Random::Int(0, int(names.size())))];
}

} // namespace Game::Scripts::CharactersModule
