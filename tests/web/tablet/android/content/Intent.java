package android.content;

public class Intent {
    private final String text;

    public Intent(String action, android.net.Uri uri) { text = action + " " + uri; }
    public String toString() { return text; }
}
