# The game's window, with the page in the system's own web view. `Site` answers what the page asks for.
.class public Lhome/fourclubs/Game;
.super Landroid/app/Activity;
.implements Landroid/view/View$OnSystemUiVisibilityChangeListener;

.field isInFront:Z
.field page:Landroid/webkit/WebView; # none before she sees it, nor once the system has taken its memory

.method public constructor <init>()V
    .registers 1
    invoke-direct {p0}, Landroid/app/Activity;-><init>()V
    return-void
.end method

.method public onCreate(Landroid/os/Bundle;)V
    .registers 3
    invoke-super {p0, p1}, Landroid/app/Activity;->onCreate(Landroid/os/Bundle;)V
    invoke-virtual {p0}, Landroid/app/Activity;->getWindow()Landroid/view/Window;
    move-result-object v0
    invoke-virtual {v0}, Landroid/view/Window;->getDecorView()Landroid/view/View;
    move-result-object v0
    invoke-virtual {v0, p0}, Landroid/view/View;->setOnSystemUiVisibilityChangeListener(Landroid/view/View$OnSystemUiVisibilityChangeListener;)V
    const/4 v0, 0x0
    invoke-virtual {p0, v0}, Lhome/fourclubs/Game;->onSystemUiVisibilityChange(I)V
    return-void
.end method

# The page gets all of the screen. Bars come by a swipe, and go again; up to Android 10 the keyboard brings them for good.
.method public onSystemUiVisibilityChange(I)V
    .registers 4
    invoke-virtual {p0}, Landroid/app/Activity;->getWindow()Landroid/view/Window;
    move-result-object v0
    invoke-virtual {v0}, Landroid/view/Window;->getDecorView()Landroid/view/View;
    move-result-object v0
    # LAYOUT_STABLE, LAYOUT_HIDE_NAVIGATION, LAYOUT_FULLSCREEN, HIDE_NAVIGATION, FULLSCREEN, IMMERSIVE_STICKY
    const/16 v1, 0x1706
    invoke-virtual {v0, v1}, Landroid/view/View;->setSystemUiVisibility(I)V
    return-void
.end method

.method public onResume()V
    .registers 2
    invoke-super {p0}, Landroid/app/Activity;->onResume()V
    const/4 v0, 0x1
    iput-boolean v0, p0, Lhome/fourclubs/Game;->isInFront:Z
    invoke-virtual {p0}, Lhome/fourclubs/Game;->showPage()V
    return-void
.end method

# The page hears that nobody sees it: it saves and rests.
.method public onPause()V
    .registers 2
    invoke-super {p0}, Landroid/app/Activity;->onPause()V
    const/4 v0, 0x0
    iput-boolean v0, p0, Lhome/fourclubs/Game;->isInFront:Z
    iget-object v0, p0, Lhome/fourclubs/Game;->page:Landroid/webkit/WebView;
    invoke-virtual {v0}, Landroid/webkit/WebView;->onPause()V
    return-void
.end method

.method public onDestroy()V
    .registers 1
    invoke-super {p0}, Landroid/app/Activity;->onDestroy()V
    invoke-virtual {p0}, Lhome/fourclubs/Game;->closePage()V
    return-void
.end method

.method public onBackPressed()V
    .registers 3
    iget-object v0, p0, Lhome/fourclubs/Game;->page:Landroid/webkit/WebView;
    invoke-virtual {v0}, Landroid/webkit/WebView;->canGoBack()Z
    move-result v1
    if-nez v1, :back
    invoke-super {p0}, Landroid/app/Activity;->onBackPressed()V
    return-void
    :back
    invoke-virtual {v0}, Landroid/webkit/WebView;->goBack()V
    return-void
.end method

.method showPage()V
    .registers 4
    iget-object v0, p0, Lhome/fourclubs/Game;->page:Landroid/webkit/WebView;
    if-eqz v0, :open
    invoke-virtual {v0}, Landroid/webkit/WebView;->onResume()V
    return-void

    :open
    new-instance v0, Landroid/webkit/WebView;
    invoke-direct {v0, p0}, Landroid/webkit/WebView;-><init>(Landroid/content/Context;)V
    iput-object v0, p0, Lhome/fourclubs/Game;->page:Landroid/webkit/WebView;
    const/4 v1, 0x0 # else it is white until the page is there
    invoke-virtual {v0, v1}, Landroid/view/View;->setBackgroundColor(I)V
    invoke-virtual {v0}, Landroid/webkit/WebView;->getSettings()Landroid/webkit/WebSettings;
    move-result-object v2
    invoke-virtual {v2, v1}, Landroid/webkit/WebSettings;->setMediaPlaybackRequiresUserGesture(Z)V
    const/4 v1, 0x1
    invoke-virtual {v0, v1}, Landroid/view/View;->setKeepScreenOn(Z)V
    invoke-virtual {v2, v1}, Landroid/webkit/WebSettings;->setJavaScriptEnabled(Z)V
    invoke-virtual {v2, v1}, Landroid/webkit/WebSettings;->setDomStorageEnabled(Z)V

    new-instance v1, Lhome/fourclubs/Site;
    invoke-direct {v1}, Lhome/fourclubs/Site;-><init>()V
    invoke-virtual {v0, v1}, Landroid/webkit/WebView;->setWebViewClient(Landroid/webkit/WebViewClient;)V
    invoke-virtual {p0, v0}, Landroid/app/Activity;->setContentView(Landroid/view/View;)V
    # The keyboard comes only to what has the focus. A tap would bring that, but the game takes all touches for itself.
    invoke-virtual {v0}, Landroid/view/View;->requestFocus()Z
    # Never change this address up to the last "/": all that she makes belongs to it.
    const-string v1, "https://localhost/index.html?whole"
    invoke-virtual {v0, v1}, Landroid/webkit/WebView;->loadUrl(Ljava/lang/String;)V
    return-void
.end method

.method closePage()V
    .registers 3
    iget-object v0, p0, Lhome/fourclubs/Game;->page:Landroid/webkit/WebView;
    if-eqz v0, :closed
    invoke-virtual {v0}, Landroid/webkit/WebView;->destroy()V
    const/4 v0, 0x0
    iput-object v0, p0, Lhome/fourclubs/Game;->page:Landroid/webkit/WebView;
    :closed
    return-void
.end method

# The system has taken the page's memory, or it has crashed. It starts anew once she sees it.
.method losePage()V
    .registers 2
    invoke-virtual {p0}, Lhome/fourclubs/Game;->closePage()V
    iget-boolean v0, p0, Lhome/fourclubs/Game;->isInFront:Z
    if-eqz v0, :away
    invoke-virtual {p0}, Lhome/fourclubs/Game;->showPage()V
    :away
    return-void
.end method
