#include "metagame/minigame_frame/panels/EndPanelPictures.h"

#include "engine/data/Texts.h"
#include "engine/draw/Pictures.h"

namespace Game::WinPanelModule::Scripts {

using Engine::Content;

COMPONENT(EndPanelPictures, Component)

void EndPanelPictures::OnStarted() {
    for (const std::string& path : Content::List("templates/EndPanel", ".json"))
        if (const auto text = Content::Read(Text("templates/EndPanel/", path, ".json")))
            Engine::Pictures::Foresee(Engine::TextsIn(Engine::Value::Parse(*text))); // names among others
}

} // namespace Game::WinPanelModule::Scripts
