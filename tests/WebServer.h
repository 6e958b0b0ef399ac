#pragma once

#include <arpa/inet.h>
#include <atomic>
#include <netinet/in.h>
#include <string>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>

/// A web server on this machine. It answers one request after another by the path alone.
class WebServer {
public:
    /// `page` is what "/page" gives.
    explicit WebServer(std::string page = "")
        : page(std::move(page)), listener(socket(AF_INET, SOCK_STREAM, 0)) {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        bind(listener, reinterpret_cast<sockaddr*>(&address), size);
        listen(listener, 8);
        getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
        root = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
        thread = std::thread([this] { Serve(); });
    }
    ~WebServer() {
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
        for (int caller; (caller = accept(listener, nullptr, nullptr)) >= 0; close(caller)) {
            std::string request;
            char part[4096];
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
            send(caller, text.data(), text.size(), MSG_NOSIGNAL);
        };
        const auto whole = [&](const std::string& status, const std::string& body) {
            say("HTTP/1.1 " + status + "\r\nConnection: close\r\nX-Doll: Ana\r\nContent-Length: " +
                std::to_string(body.size()) + "\r\n\r\n" + body);
        };
        if (request.starts_with("GET /echo ")) {
            whole("200 OK", request);
        } else if (request.starts_with("GET /page ")) {
            whole("200 OK", page);
        } else if (request.starts_with("GET /moved ")) {
            say("HTTP/1.1 302 Found\r\nConnection: close\r\nX-Old: 1\r\nContent-Length: 3\r\nLocation: "
                "/echo\r\n\r\nold");
        } else if (request.starts_with("GET /outside ")) {
            say("HTTP/1.1 302 Found\r\nConnection: close\r\nContent-Length: 0\r\nLocation: "
                "file:///etc/passwd\r\n\r\n");
        } else if (request.starts_with("GET /cut ")) {
            say("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nonly this");
        } else if (request.starts_with("GET /slow ")) {
            say("HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: 8\r\n\r\nhalf");
            char none;
            while (!goOn && recv(caller, &none, 1, MSG_DONTWAIT) != 0) {
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
            }
            goOn ? say("full") : void(++gone);
        } else {
            whole("404 Not Found", "no such page");
        }
    }

    std::string page;
    int listener;
    std::thread thread;
};
