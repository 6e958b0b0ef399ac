'use strict';
// What phones and tablets have beyond other computers. The game's side of this is Window.cpp and Android.cpp.

const Phone = {
    upright: matchMedia('(orientation: portrait) and (pointer: coarse)'), // index.html lays the picture on its side then
    waysBack: 5, // entries of the browser's history, for as many presses of "back" in a row; one more leaves the page
    staysLit: false,
    lamp: null,

    begin() {
        const { canvas } = Module;
        // For SDL it is never turned.
        canvas.getBoundingClientRect = () => new DOMRect(canvas.offsetLeft, 0, canvas.offsetWidth, canvas.offsetHeight);
        for (const kind of ['touchstart', 'touchmove', 'touchend', 'touchcancel'])
            canvas.addEventListener(kind, event => event.isTrusted && this.take(event), true);
        for (const kind of ['contextmenu', 'gesturestart']) addEventListener(kind, event => event.preventDefault());
        addEventListener('popstate', () => _PressBack());
        Keyboard.begin();
    },

    // ---- touches ----

    take(event) {
        if (!event.cancelable) event.preventDefault = () => {}; // else Chromium complains, which doesn't wait for a busy page
        if (event.type === 'touchend') this.useTouch(event.changedTouches[0]);
        if (event.type === 'touchcancel') Array.from(event.changedTouches, ({ identifier }) => _LoseFinger(identifier));
        if (!this.upright.matches) return;
        event.stopImmediatePropagation();
        event.preventDefault();
        const { canvas } = Module, turned = new Event(event.type);
        for (const list of ['touches', 'changedTouches', 'targetTouches'])
            turned[list] = Array.from(event[list], ({ identifier, clientX, clientY }) => {
                const [x, y] = this.inPicture(clientX, clientY);
                return { identifier, clientX: x * canvas.offsetWidth, clientY: y * canvas.offsetHeight };
            });
        canvas.dispatchEvent(turned);
    },
    /// A place of the page in parts of the picture, from its upper left corner.
    inPicture(x, y) {
        const { offsetLeft: left, offsetTop: top, offsetWidth: width, offsetHeight: height } = Module.canvas;
        return this.upright.matches ? [(y - top) / width, 1 - x / height] : [(x - left) / width, (y - top) / height];
    },

    /// Browsers allow all this only while a finger leaves.
    useTouch({ clientX, clientY }) {
        Keyboard.lookFor(clientX, clientY);
        for (let ways = history.state ?? 0; ways < this.waysBack; ) history.pushState(++ways, '');
        if (this.staysLit) this.keepLit(true);
        this.fillScreen().catch(() => {}); // some refuse it
    },
    async fillScreen() {
        if ('standalone' in navigator) return; // an iPad leaves it at each drag downwards, and its cross covers the game's way back
        if (matchMedia('(display-mode: fullscreen)').matches) return;
        await document.documentElement.requestFullscreen?.({ navigationUI: 'hide' });
        await screen.orientation?.lock?.('landscape');
    },

    // ---- what the game asks ----

    /// What no notch, round corner or bar covers: two corners, in parts of the picture.
    safeArea() {
        const { left, top, right, bottom } = document.getElementById('safe').getBoundingClientRect();
        const parts = [...this.inPicture(left, top), ...this.inPicture(right, bottom)];
        return parts.map(part => Math.max(0, Math.min(part, 1))); // the notch may lie beside a narrower picture
    },
    async keepLit(on) {
        this.staysLit = on;
        if (on && (this.lamp?.released ?? true)) {
            const lamp = await navigator.wakeLock?.request('screen').catch(() => null);
            this.lamp?.release(); // two fingers may have asked at once
            this.lamp = lamp;
        }
        if (!this.staysLit) this.lamp?.release();
    },
    /// Milliseconds to shake, to pause, to shake and so on.
    vibrate(times) {
        navigator.vibrate?.(times);
    },
    /// Its English name.
    language() {
        return new Intl.DisplayNames('en', { type: 'language' }).of(navigator.language.split('-')[0]);
    },
};
