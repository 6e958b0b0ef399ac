/*
 * Runs WebRequest against a small HTTP server on the loopback address. The server answers on its
 * own thread, while the test's thread calls Soon to run posted work until a condition holds. The
 * two threads share only the atomics goOn and gone, which let a test hold "/slow" halfway and see
 * that its caller has left. The tests cover redirects, failures, files that appear only when
 * complete, and requests given up early.
 */
#include "engine/device/WebRequest.h"

#include "TemporaryFolder.h"
#include "engine/device/MainThread.h"

#include <arpa/inet.h>
#include <atomic>
#include <gmock/gmock.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <thread>

using namespace Engine;
using testing::HasSubstr;

namespace {

/// A web server on this machine. It answers one request after another by the path alone.
class Server {
public:
    Server() : listener(socket(AF_INET, SOCK_STREAM, 0)) {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        bind(listener, reinterpret_cast<sockaddr*>(&address), size);
        listen(listener, 8);
        // The port was left at 0, so the system picked a free one; this reads it back for the root
        // address.
        getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
        root = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
        thread = std::thread([this] { Serve(); });
    }
    ~Server() {
        // The order matters: goOn ends a waiting "/slow", shutdown makes the blocked accept fail,
        // and only after the join is the listener closed, when the thread no longer uses it.
        goOn = true;
        shutdown(listener, SHUT_RDWR);
        thread.join();
        close(listener);
    }

    std::string root;
    std::atomic<bool> goOn = false; ///< lets "/slow" send its second half
    std::atomic<int> gone = 0;      ///< callers that left before "/slow" was ready

private:
    void Serve() {
        // Callers are served one at a time, so while "/slow" waits the next one stays in the
        // listen queue.
        for (int caller; (caller = accept(listener, nullptr, nullptr)) >= 0; close(caller)) {
            std::string request;
            char part[4096];
            // A request may arrive in pieces; the blank line ends its headers, and a body is not
            // read.
            while (!request.ends_with("\r\n\r\n")) {
                const ssize_t count = recv(caller, part, sizeof part, 0);
                if (count <= 0) break;
                request.append(part, std::size_t(count));
            }
            Answer(caller, request);
        }
    }

    void Answer(int caller, const std::string& request) {
        const auto say = [&](const std::string& text) {
            // MSG_NOSIGNAL keeps a caller that has already left from ending the process with
            // SIGPIPE.
            send(caller, text.data(), text.size(), MSG_NOSIGNAL);
        };
        const auto whole = [&](const std::string& status, const std::string& body) {
            say("HTTP/1.1 " + status + "\r\nConnection: close\r\nX-Doll: Ana\r\nContent-Length: " +
                std::to_string(body.size()) + "\r\n\r\n" + body);
        };
        if (request.starts_with("GET /echo ")) {
            // The request comes back as the body, so a test can see which headers were sent.
            whole("200 OK", request);
        } else if (request.starts_with("GET /moved ")) {
            // X-Old and the body "old" belong to the redirect alone and must not show up in the
            // final result.
            say("HTTP/1.1 302 Found\r\nConnection: close\r\nX-Old: 1\r\nContent-Length: 3\r\nLocation: "
                "/echo\r\n\r\nold");
        } else if (request.starts_with("GET /outside ")) {
            say("HTTP/1.1 302 Found\r\nConnection: close\r\nContent-Length: 0\r\nLocation: "
                "file:///etc/passwd\r\n\r\n");
        } else if (request.starts_with("GET /cut ")) {
            // Promises 100 bytes but sends 9 before the connection closes.
            say("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nonly this");
        } else if (request.starts_with("GET /slow ")) {
            // Sends 4 of the 8 promised bytes, which a caller sees as a progress of 0.5.
            say("HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: 8\r\n\r\nhalf");
            char none;
            // Without waiting, recv gives 0 only once the caller has closed its side; when nothing
            // has arrived it gives -1 and the loop goes on.
            while (!goOn && recv(caller, &none, 1, MSG_DONTWAIT) != 0) {
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
            }
            goOn ? say("full") : void(++gone);
        } else {
            whole("404 Not Found", "no such page");
        }
    }

    int listener;
    std::thread thread;
};

/// Lets frames pass until it is so, for ten seconds at most.
bool Soon(const std::function<bool()>& isSo) {
    // 5000 rounds of 2 milliseconds make the ten seconds.
    for (int i = 0; i < 5000 && !isSo(); ++i) {
        MainThread::RunPosted();
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
    }
    return isSo();
}

struct WebRequestTest : testing::Test {
    Server server;
    TemporaryFolder folder;
    // The "videos" folder is not made here. is_empty throws for a missing folder, so the checks
    // below also need the request to have created it.
    std::filesystem::path file = folder / "videos/film.mp4";
};

} // namespace

TEST_F(WebRequestTest, BringsTextWithHeaders) {
    const WebRequest request(server.root + "/moved", {.headers = {{"X-Toy", "ball"}}});
    ASSERT_TRUE(Soon([&] { return request.IsDone(); }));
    EXPECT_EQ(request.Error(), "");
    EXPECT_EQ(request.Code(), 200);
    EXPECT_EQ(request.Progress(), 1);
    // The request's own header must reach the page behind the redirect.
    EXPECT_THAT(request.Body(), HasSubstr("X-Toy: ball"));
    // The server sends "X-Doll", so the lookup must ignore case.
    EXPECT_EQ(request.Header("x-doll"), "Ana");
    EXPECT_EQ(request.Header("x-old"), "");
}

TEST_F(WebRequestTest, SaysWhatWentWrong) {
    struct Case {
        std::string url;
        int code;
        const char* error;
    };
    // The code is that of the last answer received, even if its body was cut short, and 0 if none
    // came. The error needs only to contain the given words.
    const Case cases[] = {
        {server.root + "/none", 404, "404 Not Found"}, {server.root + "/cut", 200, "partial"},
        {server.root + "/outside", 302, "protocol"},   {"file:///etc/passwd", 0, "protocol"},
        {"http://127.0.0.1:1/", 0, "connect"},         {"no address", 0, "URL"}};
    for (const Case& c : cases) {
        SCOPED_TRACE(c.url);
        std::string error;
        const WebRequest request(
            c.url, {.file = file, .onDone = [&](const WebRequest& done) { error = done.Error(); }});
        ASSERT_TRUE(Soon([&] { return !error.empty(); }));
        EXPECT_TRUE(MainThread::IsCurrent());
        EXPECT_THAT(error, HasSubstr(c.error));
        EXPECT_EQ(request.Code(), c.code);
        // Neither the 404 page nor the 9 bytes of "/cut" may stay behind as a file.
        EXPECT_TRUE(std::filesystem::is_empty(file.parent_path()));
    }
}

TEST_F(WebRequestTest, ShowsAFileOnlyWhenItIsComplete) {
    std::string found;
    std::unique_ptr<WebRequest> request;
    request = std::make_unique<WebRequest>(
        server.root + "/slow", WebRequest::Options{.file = file, .onDone = [&](const WebRequest& done) {
                                                       // The request is destroyed inside its own callback
                                                       // and "done" is read afterwards, so what "done"
                                                       // refers to must outlive the caller's object.
                                                       request = nullptr; // a caller may forget it here
                                                       found = done.Error() + ReadAll(file);
                                                   }});
    ASSERT_TRUE(Soon([&] { return request->Progress() > 0; }));
    EXPECT_EQ(request->Progress(), 0.5f);
    EXPECT_EQ(request->Header("Content-Length"), "8");
    EXPECT_FALSE(request->IsDone());
    // Half the data has arrived by now, yet nothing may be visible under the final name.
    EXPECT_FALSE(exists(file));
    server.goOn = true;
    ASSERT_TRUE(Soon([&] { return !found.empty(); }));
    EXPECT_EQ(found, "halffull");
}

TEST_F(WebRequestTest, LeavesNothingWhenGivenUp) {
    bool called = false;
    const WebRequest::Options options{.file = file, .onDone = [&](const WebRequest&) { called = true; }};
    WebRequest request(server.root + "/slow", options);
    // Waiting for progress makes sure there is a started download to clean up.
    ASSERT_TRUE(Soon([&] { return request.Progress() > 0; }));
    request.Abort();
    ASSERT_TRUE(Soon([&] { return request.IsDone(); }));
    EXPECT_EQ(request.Error(), "aborted");
    EXPECT_TRUE(std::filesystem::is_empty(file.parent_path()));

    request = WebRequest(server.root + "/slow", options);
    ASSERT_TRUE(Soon([&] { return request.Progress() > 0; }));
    request = WebRequest("http://127.0.0.1:1/"); // the one before is destroyed
    // One caller left through Abort and one by being replaced, hence 2. The server notices a
    // little later, so both conditions are waited for.
    ASSERT_TRUE(Soon([&] { return server.gone == 2 && std::filesystem::is_empty(file.parent_path()); }));
    EXPECT_FALSE(called);
}
