#include "engine/home/WebRequest.h"

#include "TemporaryFolder.h"
#include "WebServer.h"
#include "engine/device/MainThread.h"

#include <gmock/gmock.h>
#include <thread>

using namespace Engine;
using testing::HasSubstr;

namespace {

/// Lets frames pass until it is so, for ten seconds at most.
bool Soon(const std::function<bool()>& isSo) {
    for (int i = 0; i < 5000 && !isSo(); ++i) {
        MainThread::RunPosted();
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
    }
    return isSo();
}

struct WebRequestTest : testing::Test {
    WebServer server;
    TemporaryFolder folder;
    std::filesystem::path file = folder / "videos/film.mp4";
};

} // namespace

TEST_F(WebRequestTest, BringsTextWithHeaders) {
    const WebRequest request(server.root + "/moved", {.headers = {{"X-Toy", "ball"}}});
    ASSERT_TRUE(Soon([&] { return request.IsDone(); }));
    EXPECT_EQ(request.Error(), "");
    EXPECT_EQ(request.Code(), 200);
    EXPECT_EQ(request.Progress(), 1);
    EXPECT_THAT(request.Body(), HasSubstr("X-Toy: ball"));
    EXPECT_EQ(request.Header("x-doll"), "Ana");
    EXPECT_EQ(request.Header("x-old"), "");
}

TEST_F(WebRequestTest, SaysWhatWentWrong) {
    struct Case {
        std::string url;
        int code;
        const char* error;
    };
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
        EXPECT_TRUE(std::filesystem::is_empty(file.parent_path()));
    }
}

TEST_F(WebRequestTest, ShowsAFileOnlyWhenItIsComplete) {
    std::string found;
    std::unique_ptr<WebRequest> request;
    request = std::make_unique<WebRequest>(
        server.root + "/slow", WebRequest::Options{.file = file, .onDone = [&](const WebRequest& done) {
                                                       request = nullptr; // a caller may forget it here
                                                       found = done.Error() + ReadAll(file);
                                                   }});
    ASSERT_TRUE(Soon([&] { return request->Progress() > 0; }));
    EXPECT_EQ(request->Progress(), 0.5f);
    EXPECT_EQ(request->Header("Content-Length"), "8");
    EXPECT_FALSE(request->IsDone());
    EXPECT_FALSE(exists(file));
    server.goOn = true;
    ASSERT_TRUE(Soon([&] { return !found.empty(); }));
    EXPECT_EQ(found, "halffull");
}

TEST_F(WebRequestTest, LeavesNothingWhenGivenUp) {
    bool called = false;
    const WebRequest::Options options{.file = file, .onDone = [&](const WebRequest&) { called = true; }};
    WebRequest request(server.root + "/slow", options);
    ASSERT_TRUE(Soon([&] { return request.Progress() > 0; }));
    request.Abort();
    ASSERT_TRUE(Soon([&] { return request.IsDone(); }));
    EXPECT_EQ(request.Error(), "aborted");
    EXPECT_TRUE(std::filesystem::is_empty(file.parent_path()));

    request = WebRequest(server.root + "/slow", options);
    ASSERT_TRUE(Soon([&] { return request.Progress() > 0; }));
    request = WebRequest("http://127.0.0.1:1/"); // the one before is destroyed
    ASSERT_TRUE(Soon([&] { return server.gone == 2 && std::filesystem::is_empty(file.parent_path()); }));
    EXPECT_FALSE(called);
}
