package android.webkit;

public class WebResourceResponse {
    public final String type;
    public final java.io.InputStream data;

    public WebResourceResponse(String type, String encoding, java.io.InputStream data) {
        this.type = type;
        this.data = data;
    }
}
