package android.view;

import android.content.Context;

public class View {
    public interface OnSystemUiVisibilityChangeListener { void onSystemUiVisibilityChange(int visibility); }

    private final Context context;
    private OnSystemUiVisibilityChangeListener listener;

    public View(Context context) { this.context = context; }
    public final Context getContext() { return context; }
    public void setBackgroundColor(int colour) {}
    public final boolean requestFocus() {
        System.out.println("keyboard writes into the page");
        return true;
    }
    public void setKeepScreenOn(boolean on) { System.out.println("screen stays lit: " + on); }
    public void setSystemUiVisibility(int flags) { System.out.println("bars: 0x" + Integer.toHexString(flags)); }
    public void setOnSystemUiVisibilityChangeListener(OnSystemUiVisibilityChangeListener listener) { this.listener = listener; }
    public void showBars() { listener.onSystemUiVisibilityChange(0); }
}
