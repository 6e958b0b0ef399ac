package android.webkit;

public class WebView extends android.view.View {
    public WebViewClient client;
    public int waysBack = 0;

    public WebView(android.content.Context context) { super(context); }
    public WebSettings getSettings() {
        return new WebSettings() {
            public void setJavaScriptEnabled(boolean on) { System.out.println("scripts: " + on); }
            public void setDomStorageEnabled(boolean on) { System.out.println("storage: " + on); }
            public void setMediaPlaybackRequiresUserGesture(boolean on) { System.out.println("sound waits for a touch: " + on); }
        };
    }
    public void setWebViewClient(WebViewClient client) { this.client = client; }
    public void loadUrl(String url) { System.out.println("page opens: " + url); }
    public boolean canGoBack() { return waysBack > 0; }
    public void goBack() {
        --waysBack;
        System.out.println("page goes back");
    }
    public void onPause() { System.out.println("page rests"); }
    public void onResume() { System.out.println("page goes on"); }
    public void destroy() { System.out.println("page is closed"); }
}
