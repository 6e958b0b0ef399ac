// The game in a real browser, for tests. Each file here is a test program; CMake finds it by itself, and
// `./test --web -R store` runs it.
//
//     import { test } from './Game.mjs';
//
//     await test('a touch opens the map', async open => {
//         const game = await open({ options: ['--log'] });   // on a phone's screen
//         await game.tap(320, 250);
//         await game.says(/^sound FX SFX_click/);
//     });
//
// `open` is told, each as far as it differs:
//     options   words of the game's command line
//     driven    time stands still but for `game.run(seconds)`, which plays them as fast as can be. With `--seed` each run
//               is the same
//     screen    { width, height, scale }, in the page's pixels, which have scale x scale of the screen's
//     browser   another game's `browser`: this one is a further tab of it, with the same saved things.
//               Or of `Browser.start(folder)`
//     script    runs in the page before its own
//     texts     { path: text }: what the game's content has in place of its own files
//     site      a `Site` of one's own
//     expects   a pattern of errors that are none here
//     isAtHome  the site comes from the family's laptop: over plain http, where a page may do less than from localhost
//
// A case fails when anything in it throws, or when one of its games has `errors` at the end: whatever the console has to
// complain about, OpenGL and the game included. Who expects some takes them out, or names them to `open` if they may come at any time.

import assert from 'node:assert/strict';
import { setTimeout as sleep } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

import { Browser } from './Browser.mjs';
import { Site } from './Site.mjs';

export const siteFolder = process.env.FOURCLUBS_SITE ?? fileURLToPath(new URL('../../build/web/site', import.meta.url));
const longestWait = 120; // s, of a busy machine; only a game that hangs takes that long
const longestSearch = 60; // s of the game, for something to come into view
const restTime = 0.25; // s that something is watched before a finger goes for it
const slow = 20; // pixels in that time: what strolls or bobs can be touched
const fingerSpeed = 15; // pixels a frame
const framesAtOnce = 30; // then the page gets to what else it has to do

/// Frames come only when `playFrames` calls them, and wait for what the game has asked of the network. The processor draws, which
/// takes longer than all the rest, so only the last one is drawn. What the game draws to keep, as a painted picture, always
/// comes about.
function holdTime() {
    let waiting = [], isSeen = true, source = null, target = null;
    window.requestAnimationFrame = frame => waiting.push(frame);
    const isOnTheWay = () => [...Parcels.first, ...Parcels.missed].some(parcel => !Parcels.here.has(parcel));
    window.playFrames = async (count, showsLast) => {
        for (; count > 0; --count) {
            while (isOnTheWay()) await new Promise(done => setTimeout(done, 5));
            const due = waiting;
            waiting = [];
            isSeen = showsLast && count === 1;
            for (const frame of due) frame(performance.now());
        }
    };
    const ofOneFrame = new Set([null]); // the screen, and what has a depth
    const chip = WebGL2RenderingContext.prototype;
    const before = (name, act) => {
        const call = chip[name];
        chip[name] = function (...values) {
            if (act(...values) !== false) call.apply(this, values);
        };
    };
    before('bindFramebuffer', (kind, buffer) => {
        if (kind !== chip.DRAW_FRAMEBUFFER) source = buffer;
        if (kind !== chip.READ_FRAMEBUFFER) target = buffer;
    });
    before('framebufferRenderbuffer', () => { ofOneFrame.add(target); });
    before('blitFramebuffer', () => isSeen || !ofOneFrame.has(source));
    for (const name of ['clear', 'drawArrays', 'drawElements', 'drawElementsInstanced'])
        before(name, () => isSeen || !ofOneFrame.has(target));
}

/// They come when the browser wants them.
function letTimeRun() {
    window.playFrames = async count => {
        for (; count > 0; --count) await new Promise(requestAnimationFrame);
    };
}

export class Game {
    /// All that the game and the browser have written, a line each.
    log = [];
    errors = [];
    #wakers = new Set();
    #fingers = new Map();

    constructor(browser, site) {
        this.browser = browser;
        this.site = site;
    }

    async open({ options = [], driven = false, screen = {}, script = '', expects = /^$/, isAtHome = false }) {
        this.expects = expects;
        if (isAtHome) this.site.address = this.site.address.replace('localhost', 'laptop.local');
        const { targetId } = await this.browser.send('Target.createTarget', { url: 'about:blank' });
        const { sessionId } = await this.browser.send('Target.attachToTarget', { targetId, flatten: true });
        Object.assign(this, { target: targetId, session: sessionId });
        this.browser.listen(sessionId, (name, values) => this.#hear(name, values));
        const { width = 640, height = 360, scale = 2 } = screen;
        const words = driven ? ['--seconds', '1000000', ...options] : options;
        const before = `window.gameOptions = ${JSON.stringify(words)}; (${driven ? holdTime : letTimeRun})(); ${script}`;
        await Promise.all([
            this.send('Runtime.enable'),
            this.send('Log.enable'),
            this.send('Page.enable'),
            this.send('Emulation.setDeviceMetricsOverride', { width, height, deviceScaleFactor: scale, mobile: true }),
            this.send('Emulation.setTouchEmulationEnabled', { enabled: true, maxTouchPoints: 5 }),
            this.send('Page.addScriptToEvaluateOnNewDocument', { source: before }),
        ]);
        await this.send('Page.navigate', { url: this.site.address });
        await this.until('!isStarting && document.querySelector("p") || (Browser.mainLoop ?? MainLoop).running || "status" in Page');
    }

    /// Loads the page anew, as a child does who has closed it.
    async reload() {
        await this.send('Page.navigate', { url: this.site.address }); // is answered once the old page is gone
        await this.until('(Browser.mainLoop ?? MainLoop).running');
    }
    /// Closes the tab.
    async close() {
        await this.browser.send('Target.closeTarget', { targetId: this.target });
    }
    /// Calls a method of the DevTools protocol for this page.
    send(method, values) {
        return this.browser.send(method, values, this.session);
    }

    // ---- time ----

    /// So many frames of 1/60 s: at once, or as the browser draws them.
    async run(seconds) {
        for (let frames = Math.round(seconds * 60); frames > 0; frames -= framesAtOnce)
            await this.get(`playFrames(${Math.min(frames, framesAtOnce)}, ${frames <= framesAtOnce})`);
    }
    /// Until the log has such a line, from the `from`th on. Gives what the expression has found.
    async says(pattern, from = 0) {
        const find = () => this.log.slice(from).map(line => line.match(pattern)).find(Boolean);
        const found = find() ?? (await this.#patiently(`a line like ${pattern}`, new Promise(done => {
            const look = () => find() && (this.#wakers.delete(look), done(find()));
            this.#wakers.add(look);
        })));
        return found;
    }
    /// Until this JavaScript is true in the page. Gives its value.
    async until(expression) {
        let value;
        const lookAgain = fault => { // the page has given way to its next one before it could answer
            if (!/navigated or closed$/.test(fault.message)) throw fault;
        };
        const look = async () => {
            while (!(value = await this.get(`(() => { try { return ${expression} } catch { return false } })()`).catch(lookAgain)))
                await sleep(20);
        };
        await this.#patiently(expression, look());
        return value;
    }

    // ---- what is there ----

    /// The value of this JavaScript in the page; that of a promise is waited for.
    async get(expression) {
        const { result, exceptionDetails } = await this.send('Runtime.evaluate', {
            expression, awaitPromise: true, returnByValue: true,
        });
        if (exceptionDetails) throw new Error(`${expression}: ${exceptionDetails.exception?.description ?? exceptionDetails.text}`);
        return result.value;
    }
    /// A PNG of what is on the screen.
    async picture() {
        const { data } = await this.send('Page.captureScreenshot', { format: 'png' });
        return Buffer.from(data, 'base64');
    }
    /// Writes one of the game's own files, as a sound or a film that has come.
    async give(path, bytes) {
        await this.get(`(() => {
            const path = ${JSON.stringify(path)};
            FS.mkdirTree(path.slice(0, path.lastIndexOf('/')));
            FS.writeFile(path, Uint8Array.from(atob('${bytes.toString('base64')}'), letter => letter.charCodeAt(0)));
            Parcels.lateSounds.delete(path);
        })()`);
    }
    /// One of them.
    async file(path) {
        const bytes = await this.get(`(() => {
            let text = '';
            for (const byte of FS.readFile(${JSON.stringify(path)})) text += String.fromCharCode(byte);
            return btoa(text);
        })()`);
        return Buffer.from(bytes, 'base64');
    }

    /// Where the middle of an object of the game is seen, in the page's pixels, and how large it is drawn. By name, or by its
    /// path: "/Clubs/Dance". Null while it is out of view.
    async placeOf(name) {
        return this.get(`(() => {
            const found = _PlaceOf(allocateUTF8(${JSON.stringify(name)})) >> 2;
            const [x, y, size] = HEAPF32.subarray(found, found + 3);
            const isSeen = found && size && x > 0 && y > 0 && x < 1 && y < 1;
            if (!isSeen) return null;
            const isOnItsSide = innerHeight > innerWidth, { offsetLeft, offsetTop, offsetWidth, offsetHeight } = Module.canvas;
            const [right, down] = [x * offsetWidth, y * offsetHeight];
            return isOnItsSide ? { x: offsetHeight - down, y: offsetTop + right, size } : { x: offsetLeft + right, y: down, size };
        })()`);
    }

    /// The same, once it is in view and at rest there.
    async inView(name) {
        for (let time = 0, before = null; time < longestSearch; time += restTime) {
            const now = await this.placeOf(name);
            if (before && now && Math.hypot(now.x - before.x, now.y - before.y) < slow && now.size < before.size * 1.05)
                return [now.x, now.y];
            before = now;
            await this.run(restTime);
        }
        throw new Error(`"${name}" did not come into view`);
    }

    // ---- touches, in the page's pixels from the top left corner ----

    async touch(name) {
        await this.tap(...(await this.inView(name)));
    }

    async press(x, y, finger = 0) {
        this.#fingers.set(finger, { x, y, id: finger });
        await this.#touch('touchStart');
    }
    async move(x, y, finger = 0) {
        this.#fingers.set(finger, { x, y, id: finger });
        await this.#touch('touchMove');
    }
    async release(finger = 0) {
        const left = this.#fingers.get(finger);
        this.#fingers.delete(finger);
        await this.#touch('touchEnd', [left]);
    }
    async tap(x, y) {
        await this.press(x, y);
        await this.#frame();
        await this.release();
        await this.#frame();
    }
    /// The finger goes there from where it is, and stays down.
    async glide(x, y, finger = 0) {
        const from = this.#fingers.get(finger), frames = Math.ceil(Math.hypot(x - from.x, y - from.y) / fingerSpeed);
        for (let frame = 1; frame <= frames; ++frame) {
            await this.move(from.x + ((x - from.x) * frame) / frames, from.y + ((y - from.y) * frame) / frames, finger);
            await this.#frame();
        }
    }
    async drag(from, to) {
        await this.press(...from);
        await this.#frame();
        await this.glide(...to);
        await this.release();
        await this.#frame();
    }

    // ---- inner workings ----

    #touch(type, touchPoints = [...this.#fingers.values()]) {
        return this.send('Input.dispatchTouchEvent', { type, touchPoints });
    }
    /// In which the game takes what the fingers do.
    #frame() {
        return this.get('playFrames(1)');
    }
    async #patiently(what, promise) {
        const end = new AbortController();
        const tooLong = sleep(longestWait * 1000, null, { signal: end.signal }).then(() => {
            throw new Error(`waited in vain for ${what}`);
        });
        try {
            return await Promise.race([promise, tooLong]);
        } finally {
            end.abort();
            tooLong.catch(() => {});
        }
    }
    #hear(name, values) {
        if (name === 'Runtime.consoleAPICalled')
            this.#note(values.args.map(value => value.value ?? value.description ?? '').join(' '), values.type === 'error');
        else if (name === 'Runtime.exceptionThrown')
            this.#note(values.exceptionDetails.exception?.description ?? values.exceptionDetails.text, true);
        else if (name === 'Log.entryAdded') this.#note(values.entry.text, values.entry.level === 'error');
        else if (name === 'Inspector.targetCrashed') this.#note('the page has crashed', true);
    }
    #note(text, isError) {
        this.log.push(...text.split('\n'));
        const isFault = isError || /^(error|exception): |WebGL|GL_INVALID/.test(text);
        if (isFault && !this.expects.test(text)) this.errors.push(text);
        for (const look of [...this.#wakers]) look();
    }
}

/// Prints as the other test programs do.
export async function test(name, play) {
    const games = [], browsers = new Set(), sites = [];
    const open = async ({ browser, site, texts, ...how } = {}) => {
        if (!site) sites.push((site = games[0]?.site ?? (await Site.open(siteFolder))));
        if (texts) await site.replace(texts);
        browser ??= await Browser.start();
        browsers.add(browser);
        const game = new Game(browser, site);
        games.push(game);
        await game.open(how);
        return game;
    };
    console.log(`[ RUN      ] ${name}`);
    let problem = null;
    try {
        await play(open);
        assert.deepEqual(games.flatMap(game => game.errors), [], 'errors in the console');
    } catch (thrown) {
        problem = thrown;
    }
    for (const browser of browsers) await browser.close();
    for (const site of sites) site.close();
    if (problem) {
        for (const game of games) console.log(game.log.slice(-30).join('\n'));
        console.log(problem.stack);
        process.exitCode = 1;
    }
    console.log(problem ? `[  FAILED  ] ${name} (0 ms)` : `[       OK ] ${name} (0 ms)`);
}
