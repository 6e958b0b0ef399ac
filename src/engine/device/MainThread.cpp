#include "engine/device/MainThread.h"

#include "engine/device/Log.h"

#include <mutex>
#include <thread>

namespace Engine::MainThread {
namespace {

const std::thread::id mainThread = std::this_thread::get_id(); // statics are made on the main thread

struct Queue {
    std::mutex lock;
    std::vector<std::function<void()>> waiting;
    std::vector<std::function<void()>> running; // keeps its memory from frame to frame
};
Queue& TheQueue() {
    static auto* queue = new Queue; // never freed: other threads may still post while the program ends
    return *queue;
}

} // namespace

bool IsCurrent() { return mainThread == std::thread::id() || std::this_thread::get_id() == mainThread; }

void Post(std::function<void()> call) {
    Queue& queue = TheQueue();
    std::lock_guard hold(queue.lock);
    queue.waiting.push_back(std::move(call));
}

void RunPosted() {
    Queue& queue = TheQueue();
    if (!queue.running.empty()) return; // called from inside one of the calls
    {
        std::lock_guard hold(queue.lock);
        queue.running.swap(queue.waiting);
    }
    for (auto& call : queue.running) {
        try {
            call();
        } catch (...) { Log::Exception(std::current_exception(), "posted call"); }
    }
    queue.running.clear();
}

} // namespace Engine::MainThread
