// What she makes stays: the game with its pages, and below the page's store by itself.

import assert from 'node:assert/strict';
import { mkdtemp, readdir, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

import { Browser } from './Browser.mjs';
import { test } from './Game.mjs';
import { rows } from './Rows.mjs';
import { Site } from './Site.mjs';

/// Who has had her lessons finds dolls in a club.
const lessons = rows({ SpotClubLocationTutorial: 1, SetDollInLocationTutorial: 1, WaterClubLocationTutorial: 1 });
/// Small, so that it is quickly drawn.
const visit = (scene, { browser, script = lessons } = {}) => ({
    options: ['--scene', scene, '--log'], screen: { width: 160, height: 90, scale: 1 }, browser, script,
});
/// It comes some seconds later, and is not saved by itself.
const lastChange = /"SportClubLocationButtonHint" = 1/;

/// The store has what these games have told of it last.
async function assertSaved(...games) {
    const told = {}, found = {};
    for (const line of games.flatMap(game => game.log)) {
        const [, key, value] = line.match(/^Store: "(.*?)" = (.*)/) ?? [];
        if (key) told[key] = value;
    }
    const saved = new Map(await games[0].get(rows()));
    for (const key in told) {
        const value = `${saved.get(key) ?? '(gone)'}`, length = Buffer.byteLength(value);
        found[key] = length > 40 ? `(${length} letters)` : value;
    }
    assert.deepEqual(found, told);
    assert.ok(Object.keys(told).length > 5);
}

const hasPlayButton = game => game.until('document.getElementById("play")');
const bringToFront = game => game.browser.send('Target.activateTarget', { targetId: game.target });
const hideAll = game => game.browser.send('Target.createTarget', { url: 'about:blank' });

await test('the newest page plays, and finds all that was made in the others', async open => {
    const first = await open(visit('SportClubLocation'));
    await first.says(/"LocationOnSceneAvatarsSkins_SPORT_CLUB" = \(/);
    await first.says(lastChange);
    const second = await open(visit('WaterClubLocation', { browser: first.browser })); // hides the first one
    await assertSaved(second, first);
    await second.says(/"LocationOnSceneAvatarsSkins_WATER_CLUB" = \(/);

    await second.send('Emulation.setFocusEmulationEnabled', { enabled: true }); // as in a window beside the other
    await bringToFront(first);
    await hasPlayButton(first);
    await first.get('document.getElementById("play").click()');
    await hasPlayButton(second);
    await assertSaved(second, first);
});

await test('a game that may not save at first plays, says so once, and saves all later', async open => {
    const forbid = () => {
        const { open } = IDBFactory.prototype;
        IDBFactory.prototype.open = function (...how) {
            if (!window.isAllowed) throw new DOMException('not here', 'SecurityError');
            return open.apply(this, how);
        };
    };
    const game = await open(visit('SportClubLocation', { script: `(${forbid})();` }));
    await game.says(lastChange);
    assert.match(game.errors.splice(0).join('\n'), /^error: Preferences: cannot use .*not here.*kept in memory$/);
    await game.get('isAllowed = true');
    await game.until('Store.rows');
    await hideAll(game);
    await assertSaved(game);
});

for (const isAway of [false, true])
    await test(`when the browser clears the store ${isAway ? 'while she is elsewhere' : 'in play'}, all is saved again`, async open => {
        const game = await open(visit('SportClubLocation'));
        await game.says(lastChange);
        if (isAway) await hideAll(game); // nothing else is left to save
        await game.send('Storage.clearDataForOrigin', { origin: new URL(game.site.address).origin, storageTypes: 'indexeddb' });
        if (isAway) await bringToFront(game);
        await game.until('Store.isCleared');
        await hideAll(game);
        await assertSaved(game);
    });

// ---- the page's store by itself ----

const site = await Site.open(fileURLToPath(new URL('../../src/engine/home/browser/page', import.meta.url)));
site.answers.set('/', (request, response) => {
    response.setHeader('Content-Type', 'text/html');
    response.end(`<link rel="icon" href="data:,">
        <script>const _EndLoop = () => Store.leave();</script>
        <script src="store.js"></script>
        <script>const isStarting = false, Browser = { mainLoop: { running: true } }</script>`); // for which `open` waits
});

await test('of two pages that begin at the same moment one plays', async open => {
    const first = await open({ site }), second = await open({ site, browser: first.browser });
    await first.send('Emulation.setFocusEmulationEnabled', { enabled: true });
    await Promise.all([first, second].map(page => page.get('Store.begin()')));
    const haveLeft = await Promise.all([first, second].map(page => page.get('Store.isLeft')));
    assert.deepEqual(haveLeft.sort(), [false, true]);
});

await test('a new page finds what the older one saves in its last moment', async open => {
    const first = await open({ site }), second = await open({ site, browser: first.browser });
    await first.send('Emulation.setFocusEmulationEnabled', { enabled: true });
    await first.get(`(async () => {
        await Store.begin();
        const { leave } = Store;
        Store.leave = () => {
            Store.set('coins', 2);
            Store.save();
            leave.call(Store);
        };
    })()`);
    await second.get('Store.begin()');
    assert.deepEqual(await second.get('Store.rows'), [['coins', 2]]);
});

await test('a full device keeps what was there, and gets all once it has room', async open => {
    const fill = () => {
        const { put } = IDBObjectStore.prototype, { commit } = IDBTransaction.prototype;
        IDBObjectStore.prototype.put = function (value, key) {
            this.transaction.isLarge ||= value.length > 1000;
            return put.call(this, value, key);
        };
        IDBTransaction.prototype.commit = function () {
            window.isFull && this.isLarge ? this.abort() : commit.call(this);
        };
    };
    const page = await open({ site, script: `(${fill})();` });
    await page.get('Store.begin()');
    await page.get("Store.set('coins', 1); Store.save()");
    assert.deepEqual(await page.get(rows()), [['coins', 1]]);
    await page.get(`
        isFull = true;
        Store.set('coins', 2);
        Store.set('picture', new Uint8Array(5000));
        Store.save();
        Store.set('coins', 3); // for which there is room, but it belongs to the picture
        Store.save()`);
    await page.until('Store.problem');
    assert.deepEqual(await page.get(rows()), [['coins', 1]]);
    await page.get('isFull = false');
    await page.until('!Store.problem');
    assert.deepEqual(await page.get(rows()), [['coins', 3], ['picture', '\0'.repeat(5000)]]);
});

for (const [moment, end] of [['in play', ''], ['last', 'Store.leave()']])
    await test(`what she makes ${moment} gets the room that the game's own files have taken`, async open => {
        const page = await open({ site }), { origin } = new URL(site.address), size = 4e6;
        await page.get(`(async () => {
            await Store.begin();
            await (await caches.open('fourclubs')).put('a.file', new Response(new Uint8Array(${size})));
        })()`);
        await page.send('Storage.overrideQuotaForOrigin', { origin, quotaSize: 1.5 * size });
        await page.get(`Store.set('picture', Uint8Array.from({ length: ${size} }, () => 256 * Math.random())); Store.save(); ${end}`);
        await page.until('Store.problem');
        await page.until('!Store.problem');
        assert.equal((await page.get(rows()))[0][0], 'picture');
    });

await test('a value that the browser has lost holds back no other', async open => {
    const folder = await mkdtemp(join(tmpdir(), 'fourclubs-store-'));
    const first = await open({ site, browser: await Browser.start(folder) });
    await first.get(`(async () => {
        await Store.begin();
        Store.set('coins', 3);
        Store.set('picture', Uint8Array.from({ length: 200000 }, () => 256 * Math.random()));
        Store.save();
    })()`);
    await first.get(rows()); // is answered once all is saved
    await first.browser.close();
    const names = await readdir(folder, { recursive: true }), values = names.filter(name => /indexeddb\.blob(\/\w+){3}$/.test(name));
    for (const name of values) await rm(join(folder, name));

    const second = await open({ site, browser: await Browser.start(folder) });
    await second.get('Store.begin()');
    assert.deepEqual(await second.get('Store.rows'), [['coins', 3]]);
    assert.match(second.errors.splice(0).join('\n'), /^Preferences: "picture" is lost/);
    await rm(folder, { recursive: true, force: true, maxRetries: 5 });
});

site.close();
