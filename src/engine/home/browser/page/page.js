'use strict';
// The page's side of what stands in src/engine/home/browser.

const Page = {
    async start() {
        window.name = ''; // see index.html
        const options = Module.arguments;
        const isTried = options.includes('--seconds') || options.includes('--offscreen'); // then the game keeps nothing
        if (!isTried || options.includes('--store')) await Store.begin();
        if (Store.isLeft) return Page.end(0);
        Phone.begin();
        if (!isTried) Module.canvas.animate({ opacity: [0, 1] }, 400); // the first picture goes as a scene does
        callMain(options);
    },
    /// The game has ended, or plays in another page of this browser. A page can't close itself, so a button starts it anew.
    end(status) {
        Page.status = status;
        if (site.isWhole) return void (location = 'quit:now'); // closes the app
        const play = document.createElement('button');
        play.id = 'play';
        play.onclick = () => location.reload();
        document.body.append(play);
        Phone.keepLit(false);
        if (history.state) history.go(-history.state); // the next "back" leaves the page
    },
    copyText(text) {
        navigator.clipboard?.writeText(text).catch(() => {}); // only where the browser allows it
    },
};

// `site` has the names of its files; see tools/web/Site.js. An app that has them all with it opens the page as "?whole".
site.isWhole = location.search === '?whole';

let takeFiles; // the program has come, and folders for them
const parcels = Parcels.begin(site, new Promise(done => (takeFiles = done)));

var Module = {
    canvas: document.getElementById('canvas'),
    arguments: window.gameOptions ?? [], // a test's own
    noInitialRun: true,
    onRuntimeInitialized: () => Page.start(),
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
