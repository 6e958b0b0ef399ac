#pragma once

#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Engine {

/// One GET of an http or https address. It starts when it is made, runs beside the game, and is given up when
/// it is destroyed. Ask it once a frame, or let it call back; main thread only.
class WebRequest {
public:
    struct Options {
        std::vector<std::pair<std::string, std::string>> headers;
        /// Download to this file instead of into `Body`. It appears only when it is complete.
        std::filesystem::path file;
        /// Called once on the main thread, at the end, also after a failure; not after `Abort`.
        std::function<void(const WebRequest&)> onDone;
    };

    explicit WebRequest(const std::string& url, Options options = {});
    ~WebRequest() {
        if (state) Abort();
    }
    WebRequest(WebRequest&& other) noexcept = default;
    WebRequest& operator=(WebRequest&& other) noexcept {
        std::swap(state, other.state);
        return *this;
    }

    /// For tests: gives the address that is asked in place of the wanted one. Empty: the wanted one.
    static inline std::function<std::string(const std::string& url)> reroute;

    /// Gives it up: a moment later it is done, with the error "aborted", and no part of its file is left.
    void Abort();

    bool IsDone() const;
    /// 0 to 1; stays 0 while the server has not said how much there is.
    float Progress() const;

    /// Empty after success. An answer of 400 or more is a failure too, such as "HTTP/1.1 404 Not Found".
    std::string Error() const;
    /// The server's answer, such as 200; 0 while there is none.
    int Code() const;
    /// A header of the answer, also while the rest is still coming; the case of the name does not matter.
    std::string Header(std::string_view name) const;
    /// Empty until it is done.
    const std::string& Body() const;

private:
    struct State;
    friend class WebWorker;
    explicit WebRequest(std::shared_ptr<State> state) : state(std::move(state)) {}

    std::shared_ptr<State> state;
};

} // namespace Engine
