#include "engine/home/WebRequest.h"

#include "engine/data/Text.h"
#include "engine/device/Files.h"
#include "engine/device/MainThread.h"

#include <cstdlib>
#include <emscripten.h>
#include <sstream>
#include <strings.h>

namespace Engine {

struct WebRequest::State {
    std::filesystem::path file;
    std::function<void(const WebRequest&)> onDone;
    bool isDone = false, isAborted = false;
    float progress = 0;
    int code = 0;
    std::vector<std::pair<std::string, std::string>> headers;
    std::string error, body;
    std::shared_ptr<State> running; ///< itself, while the page is at it
};

/// What the page tells.
class WebWorker {
public:
    using State = WebRequest::State;

    static void TakeAnswer(State& state, int code, const std::string& lines) {
        state.code = code;
        std::istringstream text(lines);
        for (std::string line; std::getline(text, line);) {
            const size_t colon = line.find(':');
            state.headers.emplace_back(line.substr(0, colon), line.substr(colon + 2));
        }
    }

    static void TakeProgress(State& state, float progress) { state.progress = progress; }

    static void End(State& state, std::string error, std::string_view bytes) {
        const std::shared_ptr<State> request = std::exchange(state.running, nullptr);
        state.error = state.isAborted ? "aborted" : std::move(error);
        if (state.file.empty())
            state.body = bytes;
        else if (state.error.empty())
            Keep(state, bytes);
        if (state.error.empty()) state.progress = 1;
        state.isDone = true;
        MainThread::Post([request] {
            const auto onDone = std::exchange(request->onDone, nullptr); // none after an abort
            if (onDone) onDone(WebRequest(request));
        });
    }

private:
    static void Keep(State& state, std::string_view bytes) try {
        Files::Write(state.file, bytes);
    } catch (const std::exception& fault) { state.error = fault.what(); }
};

extern "C" {

EMSCRIPTEN_KEEPALIVE void OnWebAnswer(WebWorker::State* state, int code, char* lines) {
    WebWorker::TakeAnswer(*state, code, lines);
    std::free(lines);
}
EMSCRIPTEN_KEEPALIVE void OnWebProgress(WebWorker::State* state, double progress) {
    WebWorker::TakeProgress(*state, float(progress));
}
EMSCRIPTEN_KEEPALIVE void OnWebEnd(WebWorker::State* state, char* error, char* bytes, int count) {
    WebWorker::End(*state, error, {bytes, size_t(count)});
    std::free(error);
    std::free(bytes);
}

} // extern "C"

WebRequest::WebRequest(const std::string& url, Options options) : state(std::make_shared<State>()) {
    state->file = std::move(options.file);
    state->onDone = std::move(options.onDone);
    state->running = state;
    std::string headers;
    for (const auto& [name, value] : options.headers) headers += Text(name, ": ", value, "\n");
    EM_ASM(
        { Web.get($0, UTF8ToString($1), UTF8ToString($2)); }, state.get(),
        (reroute ? reroute(url) : url).c_str(), headers.c_str());
}

void WebRequest::Abort() {
    state->isAborted = true;
    state->onDone = nullptr;
    if (state->running) EM_ASM({ Web.abort($0); }, state.get());
}

bool WebRequest::IsDone() const { return state->isDone; }
float WebRequest::Progress() const { return state->progress; }
int WebRequest::Code() const { return state->code; }
std::string WebRequest::Error() const { return state->error; }
const std::string& WebRequest::Body() const { return state->body; }

std::string WebRequest::Header(std::string_view name) const {
    for (const auto& [key, value] : state->headers) {
        if (key.size() == name.size() && strncasecmp(key.data(), name.data(), name.size()) == 0) return value;
    }
    return {};
}

} // namespace Engine
