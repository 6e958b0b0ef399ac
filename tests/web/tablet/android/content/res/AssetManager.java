package android.content.res;

import java.io.*;
import java.util.zip.*;

public final class AssetManager {
    private final ZipFile app;

    public AssetManager(String file) throws IOException { app = new ZipFile(file); }
    public InputStream open(String name) throws IOException {
        ZipEntry entry = app.getEntry("assets/" + name);
        if (entry == null || entry.isDirectory()) throw new FileNotFoundException(name);
        return app.getInputStream(entry);
    }
}
