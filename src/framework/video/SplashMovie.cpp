/*
 * Shows the film of the settings in the guise of something that the next scene has to load. The
 * path travels as the identifier of the loadable object; its steps start the player and then wait,
 * frame by frame, until an event of the player sets isOver.
 */
#include "framework/video/SplashMovie.h"

#include "framework/KOZSettings.h"
#include "framework/scenes/LoadableObject.h"
#include "framework/services/ServiceContainer.h"
#include "framework/video/VideoHandler.h"

namespace KOZ::SceneManagement {

namespace {

class Showing : public LoadableObject {
public:
    using LoadableObject::LoadableObject;

    float Progress() const override { return 0; }

protected:
    Steps GetInstruction() override {
        const Ref<Object> screen = ServiceContainer::Instantiate(*Resources::Load<Object>("SplashMovie"));
        const Ref<Engine::VideoPlayer> player = screen->Find("Screen")->Get<Engine::VideoPlayer>();
        // Both are bound before playing begins, and either ends the wait: without the second, a
        // broken film would hold up the first scene.
        player->onLoopPoint.Add(this, &Showing::End);
        player->onError.Add(this, &Showing::End);
        player->url = Video::VideoHandler::FindLocal(identifier);
        player->Play();
        while (!isOver) co_await NextFrame();
        Engine::Destroy(screen);
    }

private:
    void End() { isOver = true; }

    bool isOver = false;
};

} // namespace

void SplashMovie::Play() {
    const std::string& path = KOZSettings::Settings().splash_video_path;
    if (!path.empty()) std::make_shared<Showing>(path)->LoadForNextScene().LoadAsync();
}

} // namespace KOZ::SceneManagement
