import android.app.Activity;
import android.content.res.AssetManager;
import android.net.Uri;
import android.webkit.*;
import com.sun.net.httpserver.*;
import java.io.*;
import java.net.InetSocketAddress;
import java.util.Scanner;
import java.util.concurrent.Executors;

/// Tablet APP.apk: runs the app's own program on stand-ins of what it uses of Android. It prints the address at which browsers get the
/// program's answers; then for each line that comes in, such as "back", what the program does, and an empty line.
public class Tablet {
    private static Activity game;

    private static WebView page() { return (WebView) game.content; }
    private static WebResourceResponse ask(String url) {
        return page().client.shouldInterceptRequest(page(), () -> new Uri(url));
    }

    /// Calls what the system calls.
    private static void happen(String event, String url) throws Exception {
        Class<?> type = game.getClass();
        switch (event) {
            case "opened":
                type.getMethod("onCreate", android.os.Bundle.class).invoke(game, (Object) null);
                type.getMethod("onResume").invoke(game);
                break;
            case "away":     type.getMethod("onPause").invoke(game); break;
            case "there":    type.getMethod("onResume").invoke(game); break;
            case "closed":   type.getMethod("onDestroy").invoke(game); break;
            case "touched":  ++page().waysBack; break; // see useTouch in phone.js
            case "back":     game.onBackPressed(); break;
            case "keyboard": game.getWindow().getDecorView().showBars(); break;
            case "killed":   System.out.println(page().client.onRenderProcessGone(page(), null)); break;
            case "follow":   System.out.println(page().client.shouldOverrideUrlLoading(page(), () -> new Uri(url))); break;
            case "browser":  Activity.hasBrowser = false; break; // is gone
            case "ask":
                WebResourceResponse answer = ask(url);
                System.out.println(answer == null ? "the network" : answer.data == null ? "nothing" : answer.type);
                break;
            default: throw new IllegalArgumentException(event);
        }
    }

    private static void answer(HttpExchange exchange) throws IOException {
        WebResourceResponse answer = ask("https://localhost" + exchange.getRequestURI());
        if (answer.type != null) exchange.getResponseHeaders().set("Content-Type", answer.type);
        exchange.sendResponseHeaders(answer.data == null ? 404 : 200, answer.data == null ? -1 : 0);
        if (answer.data != null) answer.data.transferTo(exchange.getResponseBody());
        exchange.close();
    }

    public static void main(String[] words) throws Exception {
        Thread.setDefaultUncaughtExceptionHandler((thread, fault) -> { // else the server would go on
            fault.printStackTrace();
            System.exit(1);
        });
        Activity.assets = new AssetManager(words[0]);
        game = (Activity) Class.forName("home.fourclubs.Game").getConstructor().newInstance();
        HttpServer server = HttpServer.create(new InetSocketAddress("127.0.0.1", 0), 0);
        server.createContext("/", Tablet::answer);
        server.setExecutor(Executors.newCachedThreadPool());
        server.start();
        System.out.println("http://localhost:" + server.getAddress().getPort() + "\n");
        for (Scanner lines = new Scanner(System.in); lines.hasNextLine(); System.out.println()) {
            String[] parts = lines.nextLine().split(" ");
            happen(parts[0], parts[parts.length - 1]);
        }
        System.exit(0);
    }
}
