// What the browser keeps of the game: it is played without a network, and one version takes another's place as a whole.

import assert from 'node:assert/strict';
import { createHash } from 'node:crypto';
import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';

import { handOut } from '../../tools/web/HandOut.js';
import { Browser } from './Browser.mjs';
import { test } from './Game.mjs';
import { rows } from './Rows.mjs';

const small = { width: 160, height: 90, scale: 1 };

/// Until the device has these files of the game.
const keeps = (game, files) =>
    game.until(`caches.open('fourclubs').then(store => store.keys()).then(kept => {
        const names = new Set(kept.map(({ url }) => url.split('/').pop()));
        return ${Array.isArray(files) ? JSON.stringify(files) : files}.every(file => names.has(file));
    })`);

/// Until the next start is that of the version with this core.
const keepsPage = (game, core) =>
    game.until(`fetch('', { cache: 'force-cache' }).then(page => page.text()).then(text => text.includes('${core}'))`);

await test('once all has come, she plays a game for the first time without a network', async open => {
    const first = await open({ options: ['--scene', 'Map'], driven: true, screen: small, expects: /has 4 bytes|not valid JSON/ });
    await first.run(1);
    await keeps(first, 'Parcels.plan.parcels.map(({ file }) => file)');
    await first.get(`caches.open('fourclubs').then(async store => {
        await store.delete(site.core); // as store.js may, on a full device
        for (const name of [site.start[0], site.parcels]) await store.put(name, new Response('half'));
    })`);
    await first.reload();
    await first.run(1);
    await keeps(first, '[site.core, site.start[0], site.parcels]');
    await first.close();
    first.site.close();

    const game = await open({ options: ['--scene', 'StackJump', '--seed', '1', '--log'], driven: true, browser: first.browser, screen: small });
    while (!game.log.includes('sound FX SFX_win_panel_whoosh')) {
        await game.tap(80, 50);
        await game.run(1);
    }
});

const refused = /^Failed to load resource/; // what the console says of a server that is gone
const asksForChanges = ({ headers }) => headers['cache-control'] === 'max-age=0';

await test('with the laptop closed she plays on and has all her things, also after "yes" to quitting', async open => {
    const folder = await mkdtemp(join(tmpdir(), 'fourclubs-tablet-'));
    const visit = async expects => open({
        options: ['--scene', 'SportClubLocation', '--store', 'preferences.db'], driven: true, screen: small, isAtHome: true,
        script: rows({ SpotClubLocationTutorial: 1, SetDollInLocationTutorial: 1 }), browser: await Browser.start(folder), expects,
    });
    const findDolls = async game => new Map(await game.get(rows())).get('LocationOnSceneAvatarsSkins_SPORT_CLUB');
    const first = await visit();
    await first.run(3);
    const dolls = await findDolls(first);
    assert(dolls);
    await first.until('Parcels.hasTurned'); // all has come
    await first.browser.close();
    first.site.close();

    const game = await visit(refused);
    for (const name of ['/Club/UI/Back', '/Clubs/Dance', '/UI/Play/Button']) {
        await game.inView(name);
        await game.get('_PressBack()');
        await game.run(1.5);
    }
    await game.touch('Accept');
    await game.run(0.1);
    await game.until('document.getElementById("play")');
    await game.get('document.getElementById("play").click()');
    await game.until('!document.getElementById("play") && !isStarting');
    await game.inView('/Club/UI/Back');
    assert.equal(await findDolls(game), dolls);
    await game.browser.close();
    await rm(folder, { recursive: true, maxRetries: 5 });
});

await test('what has come by half comes anew', async open => {
    const game = await open({ driven: true, screen: small, isAtHome: true, script: 'window.name ||= 0.1' }), { site } = game; // s, to try again
    const names = await game.get(`['', site.core, site.parcels, site.start[0], site['fourclubs.js'], site['fourclubs.wasm'],
        document.querySelector('[src^=store]').getAttribute('src')]`);
    for (const name of names) {
        const bytes = await readFile(join(site.folder, name || 'index.html'));
        site.answers.set(`/${name}`, (request, response) => {
            site.answers.clear();
            response.setHeader('Cache-Control', 'max-age=31536000').end(bytes.subarray(0, bytes.length / 2));
        });
        await game.send('Network.clearBrowserCache');
        await game.reload();
        assert.equal(site.answers.size, 0);
    }
    game.errors = [];
});

/// From now on the server has another version, in which one text and one parcel are different. Gives the names of its changed files, and
/// that of the text's old one. Whoever still fetches the old parcel is refused.
async function renew(site) {
    const answer = content => (request, response) => response.setHeader('Cache-Control', 'max-age=31536000').end(content);
    let page = await readFile(join(site.folder, 'index.html'), 'utf8');
    const change = async (name, part, other) => {
        const bytes = await readFile(join(site.folder, name));
        bytes.write(other, bytes.indexOf(part));
        const now = name.replace(/\w{16}/, createHash('sha256').update(bytes).digest('hex').slice(0, 16));
        site.answers.set(`/${now}`, answer(bytes));
        site.answers.set(`/${name}`, (request, response) => response.writeHead(404).end());
        page = page.replaceAll(name, now);
        return now;
    };
    const [[before], [plan]] = [/core\.\w+\.bin/, /parcels\.\w+\.json/].map(name => page.match(name));
    const { file } = JSON.parse(await readFile(join(site.folder, plan))).parcels.at(-1), parcel = await change(file, '', 'other');
    const names = { before, now: await change(before, '{ "Camera"', '{ "name"'), plan: await change(plan, file, parcel), parcel };
    site.answers.set('/', answer(page.replace('"version":"', '$&newer')));
    return names;
}

await test('a new version takes the place of the old one at the next start, and fetches only what has changed', async open => {
    const script = rows({ SpotClubLocationTutorial: 1, SetDollInLocationTutorial: 1 }), dolls = 'LocationOnSceneAvatarsSkins_SPORT_CLUB';
    const game = await open({ options: ['--scene', 'SportClubLocation', '--log'], screen: small, script, expects: refused });
    const findDolls = async () => new Map(await game.get(rows())).get(dolls);
    await game.says(new RegExp(`^Store: "${dolls}"`));
    await game.until('navigator.serviceWorker.controller');
    const own = await findDolls(), { before, now, plan } = await renew(game.site);
    game.site.asked = [];

    await game.reload();
    assert.equal(await game.get('site.core'), before);
    await keeps(game, [now]);
    await keepsPage(game, now);
    const logged = game.log.length;
    await game.reload();
    assert.equal(await game.get('site.core'), now);
    await game.says(/Complete TransitionHandlerMain: SportClubLocation/, logged);
    const ofStart = game.site.asked.filter(path => /\.\w{16}\./.test(path) && !path.startsWith('/parcel.'));
    assert.deepEqual(ofStart, [`/${plan}`, `/${now}`]);
    assert.equal(await findDolls(), own);
});

for (const isAtHome of [true, false])
    await test(`a new version waits until all is here that she had before${isAtHome ? ', also at home' : ''}`, async open => {
        const game = await open({ options: ['--scene', 'Map'], driven: true, screen: small, isAtHome, expects: refused }), { site } = game;
        await game.run(1);
        if (!isAtHome) await game.until('navigator.serviceWorker.controller');
        const { before, now, parcel } = await renew(site);
        const playsThen = async core => {
            await game.reload();
            assert.equal(await game.until('!isStarting && site.core'), core);
        };
        for (const name of [now, parcel]) {
            const whole = site.answers.get(`/${name}`);
            site.answers.set(`/${name}`, (request, response) => response.end('half'));
            await playsThen(before);
            for (let looks = 0; !site.asked.includes(`/${name}`); ++looks) {
                assert(looks < 600);
                await sleep(100);
            }
            await playsThen(before);
            site.answers.set(`/${name}`, whole);
        }
        await playsThen(before);
        await keepsPage(game, now);
        await playsThen(now);
        site.close();
        await playsThen(now);
    });

/// Until the site is asked for it. Gives what lets the answer go.
const hold = ({ answers }, path) => new Promise(asked => {
    const give = answers.get(path);
    answers.set(path, (...both) => {
        answers.set(path, give);
        asked(() => give(...both));
    });
});

await test('a new version leaves all there that she still plays, also if she starts once more while it comes', async open => {
    const game = await open({ options: ['--scene', 'Map'], driven: true, screen: small, expects: refused }), { site } = game;
    await game.run(1);
    await game.until('navigator.serviceWorker.controller');
    const { before, now, parcel } = await renew(site), worker = await readFile(join(site.folder, 'worker.js'), 'utf8');
    const parcelIsAsked = hold(site, `/${parcel}`);
    await game.reload();
    const giveParcel = await parcelIsAsked, pageIsAsked = hold(site, '/');
    await game.reload();
    const givePage = await pageIsAsked;
    giveParcel();
    await game.until(`caches.match('./').then(page => page.text()).then(text => text.includes('${now}'))`);
    givePage();
    site.answers.set('/worker.js', (request, response) => response.setHeader('Content-Type', 'text/javascript').end(`${worker}//`));
    await game.get('navigator.serviceWorker.getRegistration().then(worker => worker.update()).then(() => {})');
    await game.until('navigator.serviceWorker.getRegistration().then(({ waiting }) => !!waiting)');
    assert(await game.get(`caches.match('${before}').then(kept => !!kept)`));
});

await test('at home a new version that comes while another one is fetched is not kept without its files', async open => {
    const game = await open({ driven: true, screen: small, isAtHome: true, expects: refused }), { site } = game;
    const { before, now, parcel } = await renew(site), give = site.answers.get(`/${parcel}`), { page } = await game.get("askServer('')");
    const newest = page.replaceAll(now, now.replace(/\w{16}/, '0'.repeat(16))).replace('"version":"', '$&and ');
    site.answers.set(`/${parcel}`, (...both) => {
        site.answers.set('/', (request, response) => response.setHeader('Cache-Control', 'max-age=31536000').end(newest));
        give(...both);
    });
    await game.get('lookForNewer().catch(() => {})'); // as each start does
    site.close();
    await game.reload();
    assert.equal(await game.get('site.core'), before);
});

const savesData = "Object.defineProperty(navigator.connection, 'saveData', { value: true });";

/// She makes something once the device is full, until it is safe there.
async function makesMore(game) {
    const { origin } = new URL(game.site.address), { usage } = await game.send('Storage.getUsageAndQuota', { origin });
    await game.send('Storage.overrideQuotaForOrigin', { origin, quotaSize: usage });
    await game.get("Store.begin().then(() => { Store.set('coins', 1); Store.save(); })");
    await game.until('Store.problem');
    await game.until('!Store.problem');
    await game.send('Network.clearBrowserCache'); // other sites need it, too
}

await test('on a full device a new version makes room for what she makes, and the one that she plays stays', async open => {
    const how = { options: ['--scene', 'Map'], driven: true, screen: small, script: savesData, expects: refused };
    const game = await open(how), { site } = game;
    await game.run(1);
    await game.until('navigator.serviceWorker.controller');
    const { before, parcel } = await renew(site), parcelIsAsked = hold(site, `/${parcel}`);
    await game.reload();
    const giveParcel = await parcelIsAsked;
    await makesMore(game);
    giveParcel();
    await keeps(game, [parcel]);
    site.close();
    await game.reload();
    assert.equal(await game.get('site.core'), before);
});

await test('on a device that the game has filled, what she makes takes the place of what is far from her', async open => {
    const game = await open({ options: ['--scene', 'Map'], driven: true, screen: small, expects: refused });
    await game.run(1);
    await game.until('Parcels.kept.size > 50');
    await makesMore(game);
    game.site.close();
    await game.reload();
    await keeps(game, 'Parcels.plan.scenes.Map.first.map(k => Parcels.plan.parcels[k].file)');
});

for (const isAtHome of [true, false])
    await test(`a tablet that is asked to save data gets a new version, too${isAtHome ? ', also at home' : ''}`, async open => {
        const how = { driven: true, screen: small, expects: refused }, { site } = await open(how);
        const worker = await readFile(join(site.folder, 'worker.js'), 'utf8');
        site.answers.set('/worker.js', (request, response) => response.setHeader('Content-Type', 'text/javascript').end(savesData + worker));
        const game = await open({ ...how, options: ['--scene', 'Map'], isAtHome, script: savesData });
        await game.run(1);
        if (!isAtHome) await game.until('navigator.serviceWorker.controller');
        const { now } = await renew(site);
        await game.reload();
        await keepsPage(game, now);
        await game.reload();
        assert.equal(await game.get('site.core'), now);
    });

await test('an older copy is played where the server takes the newer page for unchanged', async open => {
    const game = await open({ driven: true, screen: small, isAtHome: true, script: 'window.name ||= 0.1', expects: / 404/ });
    const { site } = game, { before, now } = await renew(site), newest = site.answers.get('/');
    await game.reload();
    await keepsPage(game, now);
    site.answers.clear();
    site.answers.set('/', (...both) => (asksForChanges(both[0]) ? newest : handOut(site.folder))(...both)); // it goes by dates
    await game.get(`fetch('${now}', { cache: 'reload' }).then(() => {})`); // is gone from the browser's cache, too
    await game.reload();
    assert.equal(await game.until('!isStarting && site.core'), before);
});

await test('a start that breaks off is tried again once there is a network', async open => {
    const how = { driven: true, screen: small, expects: /ERR_EMPTY_RESPONSE|Failed to fetch/ };
    const first = await open(how), { site } = first, names = await first.get('site');
    for (const name of [names['fourclubs.js'], names['fourclubs.wasm'], names.core]) {
        const askedBy = [];
        site.answers.set(`/${name}`, (request, response) => {
            response.destroy();
            site.answers.set('/', (request, response) => {
                response.destroy();
                if (askedBy.push(request.headers['sec-fetch-mode']) === 3) site.answers.clear();
            });
        });
        const game = await open(how);
        assert.deepEqual(askedBy, ['cors', 'cors', 'cors']); // "navigate" would show her the browser's own page
    }
});

const hurries = 'const { setInterval: every } = window; window.setInterval = (act, time) => every(act, time / 4);'; // the page's clock

await test('a slow start is left alone, also with the computer closed', async open => {
    const compilesSlowly = `const { instantiateStreaming: compile } = WebAssembly;
        WebAssembly.instantiateStreaming = async (...all) => {
            const program = await compile(...all);
            await new Promise(done => setTimeout(done, 8000));
            return program;
        };`;
    const how = { driven: true, screen: small, isAtHome: true, expects: refused }, first = await open(how), { site } = first;
    const wasm = `/${await first.get("site['fourclubs.wasm']")}`, bytes = await readFile(join(site.folder, wasm));
    site.answers.set(wasm, (request, response) => {
        response.writeHead(200, { 'Content-Type': 'application/wasm', 'Cache-Control': 'max-age=31536000' });
        setTimeout(() => response.end(bytes), 8000);
    });
    site.asked = [];
    const game = await open({ ...how, script: hurries + compilesSlowly });
    assert.equal(site.asked.filter(path => path === wasm).length, 1);
    site.close();
    await game.reload();
    assert.equal(await game.get('isFaulty'), false);
});

await test('a computer that falls asleep during the first start is asked for, and once it is awake she plays', async open => {
    const how = { driven: true, screen: small, isAtHome: true, script: hurries, expects: /Failed to|[Aa]borted/ }, game = await open(how), { site } = game;
    for (const last of ['fourclubs.js', 'fourclubs.wasm']) {
        const { answers } = site;
        site.answers = new Map([[`/${await game.get(`site['${last}']`)}`, (request, response) => {
            response.writeHead(200, { 'Content-Length': 1e6 }).write('half');
            site.answers = { get: () => () => {} }; // it neither answers nor breaks off
        }]]);
        await game.send('Network.clearBrowserCache');
        await game.send('Page.navigate', { url: site.address });
        await game.until('/needs the computer/.test(document.body.innerText)');
        site.answers = answers;
        await game.until('!isStarting');
    }
});

await test('a page that begins anew just when the computer falls asleep does so once more', async open => {
    const how = { driven: true, screen: small, isAtHome: true, expects: /has only/ }, { site } = await open(how);
    const page = await readFile(join(site.folder, 'index.html'), 'utf8'), core = `/${page.match(/core\.\w+\.bin/)}`, visits = [];
    site.answers.set(core, (request, response) => response.end('half', () => site.answers.delete(core)));
    site.answers.set('/', ({ headers }, response) => {
        if (headers.accept.includes('text/html') && visits.push('') === 2) return; // it neither answers nor breaks off
        response.setHeader('Cache-Control', 'no-cache').end(page);
    });
    await open(how);
    assert.equal(visits.length, 3);
});

await test('a fault that comes at each start, as from an extension, keeps nobody from playing', async open => {
    const how = { driven: true, screen: small }, first = await open(how), { site } = first, core = await first.get('site.core');
    const bytes = await readFile(join(site.folder, core));
    site.answers.set(`/${core}`, (request, response) => setTimeout(() => response.end(bytes), 3000));
    const game = await open({ ...how, script: "addEventListener('DOMContentLoaded', () => Promise.reject('not its own'))" });
    assert(game.errors.splice(0).every(error => /not its own|Uncaught/.test(error)));
});

for (const [what, script, words] of [
    ['WebGL 2', 'HTMLCanvasElement.prototype.getContext = () => null', /^This browser can't show the game/],
    ['exceptions of WebAssembly', 'delete WebAssembly.Exception', /^This browser can't show the game/],
    ['them in Russia', "delete WebAssembly.Exception; Object.defineProperty(navigator, 'language', { value: 'ru-RU' })", /^Этот браузер/],
])
    await test(`a browser without ${what} says so`, async open => {
        const game = await open({ driven: true, screen: small, script });
        assert.match(await game.get('document.body.innerText'), words);
        game.errors = [];
    });

for (const [where, fault] of Object.entries({
    'a frame': 'HEAPU8.fill(0xab, HEAPU8.length / 8)', // all but the program's own values
    'its last work before the page is hidden': 'abort()',
}))
    await test(`a fault in ${where} leads to the play button`, async open => {
        const game = await open({ screen: small });
        await game.until('!isStarting');
        await game.get(`setTimeout(() => ${fault})`);
        await game.until('document.getElementById("play")');
        await game.get('document.getElementById("play").click()');
        await game.until('!document.getElementById("play") && !isStarting');
        assert(game.errors.splice(0).every(error => /RuntimeError/.test(error)));
    });
