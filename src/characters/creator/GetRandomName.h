#pragma once

#include <string>

namespace Game::Scripts::CharactersModule {

/// A first name for a doll, out of a thousand.
class GetRandomName {
public:
    static const std::string& GetName();
};

} // namespace Game::Scripts::CharactersModule
