// What the browser keeps of the game: it is played without a network, and one version takes another's place as a whole.

import assert from 'node:assert/strict';
import { createHash } from 'node:crypto';

import { test } from './Game.mjs';
import { rows } from './Rows.mjs';

const small = { width: 160, height: 90, scale: 1 };

/// Until the device has these files of the game.
const keeps = (game, files) =>
    game.until(`caches.open('fourclubs').then(store => store.keys()).then(kept => {
        const names = new Set(kept.map(({ url }) => url.split('/').pop()));
        return ${Array.isArray(files) ? JSON.stringify(files) : files}.every(file => names.has(file));
    })`);

await test('once all has come, she plays a game for the first time without a network', async open => {
    const first = await open({ options: ['--scene', 'Map'], driven: true, screen: small });
    await first.run(1);
    await keeps(first, 'Parcels.plan.parcels.map(({ file }) => file)');
    await first.close();
    first.site.close();

    const game = await open({ options: ['--scene', 'StackJump', '--seed', '1', '--log'], driven: true, browser: first.browser, screen: small });
    while (!game.log.includes('sound FX SFX_win_panel_whoosh')) {
        await game.tap(80, 50);
        await game.run(1);
    }
});

/// From now on the server has another version, in which one text is different. Gives the changed file's old and new name.
async function renew(site) {
    const read = async name => Buffer.from(await (await fetch(site.address + name)).arrayBuffer());
    const page = (await read('')).toString(), [before] = page.match(/core\.\w+\.bin/);
    const core = await read(before);
    core.write('{ "name"', core.indexOf('{ "Camera"'));
    const now = `core.${createHash('sha256').update(core).digest('hex').slice(0, 16)}.bin`;
    site.answers.set('/', (request, response) => response.end(page.replaceAll(before, now)));
    site.answers.set(`/${now}`, (request, response) => response.end(core));
    site.answers.set(`/${before}`, (request, response) => response.writeHead(404).end());
    return [before, now];
}

await test('a new version takes the place of the old one at the next start, and fetches only what has changed', async open => {
    const script = rows({ SpotClubLocationTutorial: 1, SetDollInLocationTutorial: 1 }), dolls = 'LocationOnSceneAvatarsSkins_SPORT_CLUB';
    const game = await open({ options: ['--scene', 'SportClubLocation', '--log'], screen: small, script });
    const findDolls = async () => new Map(await game.get(rows())).get(dolls);
    await game.says(new RegExp(`^Store: "${dolls}"`));
    await game.until('navigator.serviceWorker.controller');
    const own = await findDolls(), [before, now] = await renew(game.site);
    game.site.asked = [];

    await game.reload();
    assert.equal(await game.get('site.core'), before);
    await keeps(game, [now]);
    await game.until(`caches.match('./').then(page => page.text()).then(text => text.includes('${now}'))`);
    const logged = game.log.length;
    await game.reload();
    assert.equal(await game.get('site.core'), now);
    await game.says(/Complete TransitionHandlerMain: SportClubLocation/, logged);
    const ofStart = game.site.asked.filter(path => /\.\w{16}\./.test(path) && !path.startsWith('/parcel.'));
    assert.deepEqual(ofStart, [`/${now}`]);
    assert.equal(await findDolls(), own);
});

await test('a start that breaks off is tried again', async open => {
    const how = { driven: true, screen: small }, first = await open(how), { site } = first, names = await first.get('site');
    for (const name of [names['fourclubs.js'], names['fourclubs.wasm'], names.core]) {
        site.answers.set(`/${name}`, (request, response) => {
            site.answers.delete(`/${name}`);
            response.destroy();
        });
        const game = await open(how);
        assert(!site.answers.has(`/${name}`));
        game.errors = game.errors.filter(error => !/ERR_EMPTY_RESPONSE|Failed to fetch/.test(error));
    }
});
