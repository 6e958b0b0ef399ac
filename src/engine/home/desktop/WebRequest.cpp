#include "engine/home/WebRequest.h"

#include "engine/data/Text.h"
#include "engine/device/Log.h"
#include "engine/device/MainThread.h"
#include "engine/home/desktop/Curl.h"

#include <atomic>
#include <cstdlib>
#include <cstring>
#include <mutex>
#include <thread>

namespace Engine {
namespace {

constexpr long connectTime = 20;  // s until a silent server counts as unreachable
constexpr long silentTime = 30;   // s without a single byte until a transfer is given up
constexpr long redirections = 10; // a server that sends us round in circles ends here
constexpr int abortTime = 50;     // ms until the worker notices that a running request was given up

bool SameWord(std::string_view a, std::string_view b) {
    return a.size() == b.size() && strncasecmp(a.data(), b.data(), a.size()) == 0;
}

std::string_view Trimmed(std::string_view text) {
    const std::size_t begin = text.find_first_not_of(" \t\r\n");
    return begin == text.npos ? "" : text.substr(begin, text.find_last_not_of(" \t\r\n") + 1 - begin);
}

} // namespace

/// Shared by the request and the worker. Until `done` is set, the worker alone touches `error` and `body`.
struct WebRequest::State {
    std::string url;
    std::vector<std::pair<std::string, std::string>> ownHeaders;
    std::filesystem::path file;

    std::function<void(const WebRequest&)> onDone; // of the main thread alone, like all that it holds
    bool callsBack = false;

    std::atomic<bool> done = false;
    std::atomic<bool> aborted = false;
    std::atomic<int> code = 0;
    std::atomic<float> progress = 0;
    std::string error, body;

    std::mutex headerLock;
    std::string statusLine;
    std::vector<std::pair<std::string, std::string>> headers;

    // Of the worker alone.
    CURL* transfer = nullptr;
    curl_slist* headerList = nullptr;
    std::FILE* part = nullptr;

    std::string PartName() const { return file.string() + ".part"; }
    std::FILE* Part() {
        if (!part) part = std::fopen(PartName().c_str(), "wb");
        return part;
    }
};

/// The one thread on which all requests run.
class WebWorker {
public:
    using State = WebRequest::State;
    using Request = std::shared_ptr<State>;

    static WebWorker& Get() {
        static auto* worker = new WebWorker; // never freed: its end may come twice
        return *worker;
    }

    void Start(Request request) {
        std::lock_guard hold(lock);
        if (!problem.empty()) return Finish(request, problem);
        fresh.push_back(std::move(request));
        if (transfers) curl->multi_wakeup(transfers);
    }

private:
    WebWorker() : thread([this] { Run(); }) { StopAtExit(); }

    static void StopAtExit() {
        std::atexit([] { Get().Stop(); });
    }

    /// The program ends: what still runs is given up.
    void Stop() {
        if (!thread.joinable()) return;
        stopping = true;
        {
            std::lock_guard hold(lock);
            if (transfers) curl->multi_wakeup(transfers);
        }
        thread.join();
        if (transfers) curl->multi_cleanup(std::exchange(transfers, nullptr));
    }

    /// Takes longer than a frame may. Without the library each request fails.
    void LoadLibrary() {
        const Curl* loaded = nullptr;
        std::string missing;
        try {
            loaded = &Curl::Get();
        } catch (const std::exception& fault) { missing = fault.what(); }
        if (loaded) StopAtExit(); // again: the library clears up at the exit, too, and this must come before
        std::lock_guard hold(lock);
        if (loaded) {
            curl = loaded;
            transfers = curl->multi_init();
            return;
        }
        problem = missing;
        for (const Request& request : std::exchange(fresh, {})) Finish(request, problem);
    }

    void Run() {
        LoadLibrary();
        while (transfers && !stopping) {
            std::vector<Request> starting;
            {
                std::lock_guard hold(lock);
                starting.swap(fresh);
            }
            for (Request& request : starting) Begin(std::move(request));
            int count = 0;
            curl->multi_perform(transfers, &count);
            while (CURLMsg* message = curl->multi_info_read(transfers, &count)) {
                if (message->msg == CURLMSG_DONE) End(message->easy_handle, message->data.result);
            }
            curl->multi_poll(transfers, nullptr, 0, running.empty() ? 60'000 : abortTime, nullptr);
            for (std::size_t i = running.size(); i-- > 0;) {
                if (running[i]->aborted) End(running[i]->transfer, CURLE_ABORTED_BY_CALLBACK);
            }
        }
        while (!running.empty()) End(running.back()->transfer, CURLE_ABORTED_BY_CALLBACK);
    }

    void Begin(Request request) {
        State& state = *request;
        CURL* transfer = state.transfer = curl->easy_init();
        running.push_back(std::move(request));
        for (const auto& [name, value] : state.ownHeaders) {
            state.headerList = curl->slist_append(state.headerList, Text(name, ": ", value).c_str());
        }
        std::error_code problem; // a missing folder shows when the first bytes are written
        if (!state.file.empty()) std::filesystem::create_directories(state.file.parent_path(), problem);
        const bool secure = state.url.starts_with("https:");
        curl->easy_setopt(transfer, CURLOPT_URL, state.url.c_str());
        curl->easy_setopt(transfer, CURLOPT_HTTPHEADER, state.headerList);
        curl->easy_setopt(transfer, CURLOPT_PROTOCOLS_STR, "http,https");
        curl->easy_setopt(transfer, CURLOPT_REDIR_PROTOCOLS_STR, secure ? "https" : "http,https");
        curl->easy_setopt(transfer, CURLOPT_FOLLOWLOCATION, 1L);
        curl->easy_setopt(transfer, CURLOPT_MAXREDIRS, redirections);
        curl->easy_setopt(transfer, CURLOPT_CONNECTTIMEOUT, connectTime);
        curl->easy_setopt(transfer, CURLOPT_LOW_SPEED_LIMIT, 1L);
        curl->easy_setopt(transfer, CURLOPT_LOW_SPEED_TIME, silentTime);
        curl->easy_setopt(transfer, CURLOPT_NOSIGNAL, 1L);
        curl->easy_setopt(transfer, CURLOPT_QUICK_EXIT,
                          1L); // a name server that is silent must not hold up the end
        curl->easy_setopt(transfer, CURLOPT_HEADERFUNCTION, OnHeader);
        curl->easy_setopt(transfer, CURLOPT_HEADERDATA, &state);
        curl->easy_setopt(transfer, CURLOPT_WRITEFUNCTION, OnBytes);
        curl->easy_setopt(transfer, CURLOPT_WRITEDATA, &state);
        curl->easy_setopt(transfer, CURLOPT_NOPROGRESS, 0L);
        curl->easy_setopt(transfer, CURLOPT_XFERINFOFUNCTION, OnProgress);
        curl->easy_setopt(transfer, CURLOPT_XFERINFODATA, &state);
        curl->multi_add_handle(transfers, transfer);
    }

    static std::size_t OnHeader(const char* bytes, std::size_t, std::size_t count, void* to) {
        State& state = *static_cast<State*>(to);
        const std::string_view line = Trimmed({bytes, count});
        std::lock_guard hold(state.headerLock);
        if (line.starts_with("HTTP/")) { // a new answer, after a redirection
            state.headers.clear();
            state.statusLine = line;
            long code = 0;
            Curl::Get().easy_getinfo(state.transfer, CURLINFO_RESPONSE_CODE, &code);
            state.code = int(code);
        } else if (const std::size_t colon = line.find(':'); colon != line.npos) {
            state.headers.emplace_back(line.substr(0, colon), Trimmed(line.substr(colon + 1)));
        }
        return count;
    }

    static std::size_t OnBytes(const char* bytes, std::size_t, std::size_t count, void* to) {
        State& state = *static_cast<State*>(to);
        if (!state.file.empty()) return state.Part() ? std::fwrite(bytes, 1, count, state.part) : 0;
        state.body.append(bytes, count);
        return count;
    }

    static int OnProgress(void* to, curl_off_t size, curl_off_t now, curl_off_t, curl_off_t) {
        State& state = *static_cast<State*>(to);
        if (size > 0) state.progress = float(double(now) / double(size));
        return state.aborted;
    }

    void End(CURL* transfer, CURLcode result) {
        const auto found = std::find_if(running.begin(), running.end(), [&](const Request& request) {
            return request->transfer == transfer;
        });
        const Request request = *found;
        running.erase(found);
        State& state = *request;
        curl->multi_remove_handle(transfers, transfer);
        curl->easy_cleanup(transfer);
        curl->slist_free_all(state.headerList);

        if (state.aborted || stopping) {
            state.error = "aborted";
        } else if (result != CURLE_OK) {
            state.error = curl->easy_strerror(result);
        } else if (state.code >= 400) {
            state.error = state.statusLine;
        }
        if (!state.file.empty()) KeepFile(state);
        if (state.error.empty()) state.progress = 1;
        Finish(request, state.error);
    }

    static void Finish(const Request& request, const std::string& error) {
        request->error = error;
        request->done = true;
        if (request->callsBack) MainThread::Post([request] { CallBack(request); });
    }

    static void KeepFile(State& state) {
        const bool written = state.Part() && std::fclose(state.part) == 0;
        std::error_code problem;
        if (state.error.empty() && written) std::filesystem::rename(state.PartName(), state.file, problem);
        if (state.error.empty() && (!written || problem))
            state.error = Text("cannot write ", state.file.string());
        if (!state.error.empty()) std::filesystem::remove(state.PartName(), problem);
    }

    static void CallBack(const Request& request) {
        const auto onDone = std::exchange(request->onDone, nullptr); // none after an abort
        if (onDone) onDone(WebRequest(request));
    }

    const Curl* curl = nullptr;
    CURLM* transfers = nullptr;
    std::mutex lock;
    std::string problem; ///< why there is no library
    std::vector<Request> fresh;
    std::vector<Request> running;
    std::atomic<bool> stopping = false;
    std::thread thread;
};

WebRequest::WebRequest(const std::string& url, Options options) : state(std::make_shared<State>()) {
    state->url = reroute ? reroute(url) : url;
    state->ownHeaders = std::move(options.headers);
    state->file = std::move(options.file);
    state->callsBack = bool(options.onDone);
    state->onDone = std::move(options.onDone);
    WebWorker::Get().Start(state);
}

void WebRequest::Abort() {
    state->aborted = true;
    state->onDone = nullptr;
}

bool WebRequest::IsDone() const { return state->done; }
float WebRequest::Progress() const { return state->progress; }
int WebRequest::Code() const { return state->code; }

std::string WebRequest::Error() const { return IsDone() ? state->error : ""; }

const std::string& WebRequest::Body() const {
    static const std::string none;
    return IsDone() ? state->body : none;
}

std::string WebRequest::Header(std::string_view name) const {
    std::lock_guard hold(state->headerLock);
    for (const auto& [key, value] : state->headers) {
        if (SameWord(key, name)) return value;
    }
    return {};
}

} // namespace Engine
