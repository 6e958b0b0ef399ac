package android.app;

import android.content.*;
import android.content.res.AssetManager;
import android.view.*;

public class Activity extends Context {
    public static AssetManager assets;
    public static boolean hasBrowser = true;
    public View content;
    private final View frame = new View(this);

    public AssetManager getAssets() { return assets; }
    public void startActivity(Intent intent) {
        if (!hasBrowser) throw new ActivityNotFoundException();
        System.out.println(intent);
    }
    public Window getWindow() {
        return new Window() {
            public View getDecorView() { return frame; }
        };
    }
    public void setContentView(View view) { content = view; }
    public void finish() { System.out.println("app ends"); }
    public void onBackPressed() { System.out.println("app is left"); }

    protected void onCreate(android.os.Bundle state) {}
    protected void onResume() {}
    protected void onPause() {}
    protected void onDestroy() {}
}
