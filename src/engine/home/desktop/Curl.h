#pragma once

#include <curl/curl.h>

namespace Engine {

// clang-format off
#define CURL_FUNCTIONS(F) \
    F(global_init) F(slist_append) F(slist_free_all) \
    F(easy_init) F(easy_setopt) F(easy_getinfo) F(easy_strerror) F(easy_cleanup) \
    F(multi_init) F(multi_add_handle) F(multi_perform) F(multi_info_read) F(multi_poll) F(multi_wakeup) \
    F(multi_remove_handle) F(multi_cleanup)
// clang-format on

/// The functions of libcurl, without their "curl_". The first web request loads it: with the libraries that
/// it brings along it takes 6 MB, and a child's game may never ask the web for anything.
struct Curl {
    /// From any thread. Throws std::runtime_error when the library is missing.
    static const Curl& Get();

#define CURL_POINTER(name) decltype(&::curl_##name) name = nullptr;
    CURL_FUNCTIONS(CURL_POINTER)
#undef CURL_POINTER
};

} // namespace Engine
