#include "engine/home/desktop/Curl.h"

#include "engine/home/desktop/LateLibraries.h"

namespace Engine {

namespace {

Curl Load() {
    const LateLibraries library{"libcurl.so.4"};
    Curl all;
#define FIND(name) all.name = library.Find<decltype(::curl_##name)>("curl_" #name);
    CURL_FUNCTIONS(FIND)
#undef FIND
    all.global_init(CURL_GLOBAL_DEFAULT);
    return all;
}

} // namespace

const Curl& Curl::Get() {
    static const Curl loaded = Load();
    return loaded;
}

} // namespace Engine
