'use strict';
// The page's side of what stands in src/engine/home/browser.

const Page = {
    async start() {
        const options = Module.arguments;
        const isTried = options.includes('--seconds') || options.includes('--offscreen'); // then the game keeps nothing
        if (!isTried || options.includes('--store')) await Store.begin();
        if (Store.isLeft) Page.end(0);
        else {
            Phone.begin();
            if (!isTried) Module.canvas.animate({ opacity: [0, 1] }, 400); // the first picture goes as a scene does
            if (callMain(options)) return refuse(); // without WebGL 2
        }
        isStarting = false; // see index.html
        window.name = '';
    },
    /// The game has ended, or plays in another page of this browser. A page can't close itself, so a button starts it anew.
    end(status) {
        Page.status = status;
        if (site.isWhole) return void (location = 'quit:now'); // closes the app
        const play = document.createElement('button');
        play.id = 'play';
        play.onclick = () => location.replace(location.href); // a kept page needs no server for that, but to reload it does
        document.body.append(play);
        Phone.keepLit(false);
        if (history.state) history.go(-history.state); // the next "back" leaves the page
    },
    /// A fault has ended the program in the middle of its work. Only a new page has all in order.
    breakDown() {
        if ('status' in Page) return;
        ABORT = true; // no frame comes any more
        JSEvents.removeAllEventListeners(); // which would call it
        AL.currentCtx?.audioCtx.close();
        Store.leave();
        Page.end(1);
    },
    copyText(text) {
        navigator.clipboard?.writeText(text).catch(() => {}); // only where the browser allows it
    },
};

// `site` has the names of its files; see tools/web/Site.js. An app that has them all with it opens the page as "?whole".
site.isWhole = location.search === '?whole';

// Over plain http the browser gives the page that it has kept. If the server has another version, the next start is that one's, as with
// worker.js: the computer may be switched off at any time, and she must lack nothing that she had.
async function lookForNewer() {
    const newest = await askServer('');
    if (newest.version === site.version) return;
    const read = async ({ parcels, sizes }) => (await fetchWhole(parcels, sizes[parcels])).text();
    // Just what this version lacks: Firefox never gives the program to who asks for it once more while it starts.
    for (const name in newest.sizes) if (!site.sizes[name]) await fetchWhole(name, newest.sizes[name]);
    for (const { file, size } of newParcels(await read(newest), await read(site))) await fetchWhole(file, size);
    // By now the server may have yet another one, whose page the browser would keep without its files: the next start looks again.
    if ((await askServer('')).version === newest.version) await fetchPage('reload', newest.version);
}
site.isPlain = !site.isWhole && !navigator.serviceWorker;
if (site.isPlain) lookForNewer().catch(() => {});

// Not all of the program's work is done in frames: its last before the page is hidden isn't.
addEventListener('error', ({ error }) => !isStarting && error instanceof WebAssembly.RuntimeError && Page.breakDown());

let takeFiles; // the program has come, and folders for them
const parcels = Parcels.begin(site, new Promise(done => (takeFiles = done)));

var Module = {
    canvas: document.getElementById('canvas'),
    arguments: window.gameOptions ?? [], // a test's own
    noInitialRun: true,
    onRuntimeInitialized: () => Page.start(),
    quit(status, thrown) { // also when a frame throws
        if (!isStarting && !(thrown instanceof ExitStatus)) Page.breakDown();
        throw thrown;
    },
    locateFile: name => site[name],
    printErr: text => console.warn(text), // the game's log is no fault of the page
    preRun: [
        () => {
            ENV.HOME = '/home/web';
            addRunDependency('parcels');
            parcels.then(() => removeRunDependency('parcels'));
            takeFiles();
        },
    ],
};
