// The app for Android tablets. Its own program runs on Java here, with stand-ins for what it uses of Android: see the folder tablet.

import assert from 'node:assert/strict';
import { execFileSync, spawn } from 'node:child_process';
import { copyFileSync, mkdirSync, mkdtempSync, readFileSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { fileURLToPath } from 'node:url';

import { Browser } from './Browser.mjs';
import { Declarations } from './Declarations.mjs';
import { siteFolder, test } from './Game.mjs';
import { rows } from './Rows.mjs';

const tests = fileURLToPath(new URL('.', import.meta.url)), sources = join(tests, '../../tools/android');
const folder = mkdtempSync(join(tmpdir(), 'fourclubs-android-')), app = join(folder, 'fourclubs.apk');
const run = (command, words, env = {}) =>
    execFileSync(command, words, { cwd: folder, encoding: 'utf8', stdio: ['ignore', 'pipe', 'pipe'], env: { ...process.env, ...env } });
const read = app => run('aapt', ['dump', 'badging', app]);

class Tablet {
    #java = spawn('java', ['-Xverify:all', '-cp', 'stand-ins:program.jar', 'Tablet', app], { cwd: folder, stdio: ['pipe', 'pipe', 'inherit'] });
    #lines = createInterface(this.#java.stdout)[Symbol.asyncIterator]();

    static async start() {
        const tablet = new Tablet();
        [tablet.address] = await tablet.#hear();
        return tablet;
    }
    /// Gives what the program does then. Tablet.java lists the events.
    happen(event) {
        this.#java.stdin.write(`${event}\n`);
        return this.#hear();
    }
    close() {
        this.#java.stdin.end();
    }
    async #hear() {
        const heard = [];
        for (let line; (line = (await this.#lines.next()).value); ) heard.push(line);
        return heard;
    }
}

run(join(sources, 'package'), [siteFolder, app]);
run('enjarify', [app, '-o', 'program.jar'], { PYTHON: '/usr/bin/python3' }); // Debian's
run('javac', ['-d', 'stand-ins', '-sourcepath', join(tests, 'tablet'), join(tests, 'tablet/Tablet.java')]);
const tablet = await Tablet.start();

await test('all that the program names has been there since the oldest Android that it is for', () => {
    const declarations = Declarations.fetch(folder), [, lowest] = read(app).match(/^sdkVersion:'(\d+)'/m), missing = [];
    const isThere = (type, method) => declarations.since(type, method) <= lowest;
    for (const file of ['Game.smali', 'Site.smali']) {
        const text = readFileSync(join(sources, file), 'utf8'), all = pattern => [...text.matchAll(pattern)].map(([, ...found]) => found);
        missing.push(...all(/(L(?:android|java)\/[\w/$]+;)(?:->(\S+))?/g).filter(found => !isThere(...found)));
        const above = all(/^\.(?:super|implements) (\S+)/gm); // whose methods it replaces; nobody would call another one
        missing.push(...all(/^\.method public (\w+\(\S+)/gm).filter(([method]) => !above.some(([type]) => isThere(type, method))));
        for (const [names, sum] of all(/# ([A-Z_]+(?:, [A-Z_]+)+)\n.* (0x\w+)/g)) {
            const flags = names.split(', ').map(name => declarations.value(`android.view.View.SYSTEM_UI_FLAG_${name}`));
            assert.equal(Number(sum), flags.reduce((sum, flag) => sum | flag));
        }
        for (const [action] of all(/"(android\.intent\.action\.\w+)"/g))
            assert.equal(declarations.value(`android.content.Intent.ACTION_${action.split('.').pop()}`), action);
    }
    assert.deepEqual(missing, []);
});

await test('the program does what she and the system want of it', async () => {
    const elsewhere = 'https://elsewhere.example/terms';
    const opens = [
        'sound waits for a touch: false', 'screen stays lit: true', 'scripts: true', 'storage: true',
        'keyboard writes into the page', 'page opens: https://localhost/index.html?whole',
    ];
    for (const [event, ...expected] of [
        ['opened', 'bars: 0x1706', ...opens],
        ['keyboard', 'bars: 0x1706'],
        ['ask https://localhost/index.html?whole', 'text/html'],
        [`ask https://localhost/${readdirSync(siteFolder).find(file => file.endsWith('.wasm'))}`, 'application/wasm'],
        ['ask https://localhost/worker.js', 'nothing'],
        ['ask https://localhost/', 'nothing'],
        ['ask data:text/plain,hello', 'the network'],
        [`ask ${elsewhere}`, 'the network'],
        ['follow https://localhost/index.html?whole', 'false'],
        [`follow ${elsewhere}`, `android.intent.action.VIEW ${elsewhere}`, 'true'],
        ['browser is gone'],
        [`follow ${elsewhere}`, 'true'],
        ['touched'],
        ['back', 'page goes back'],
        ['back', 'app is left'],
        ['away', 'page rests'],
        ['there', 'page goes on'],
        ['killed', 'page is closed', ...opens, 'true'],
        ['away', 'page rests'],
        ['killed', 'page is closed', 'true'],
        ['there', ...opens],
        ['follow quit:now', 'app ends', 'true'],
        ['away', 'page rests'],
        ['closed', 'page is closed'],
    ]) assert.deepEqual([event, ...(await tablet.happen(event))], [event, ...expected]);
});

await test('she plays with what the program answers, and after the system has ended it her doll is there', async open => {
    const [path] = (await tablet.happen('opened')).join().match(/\/index\S+/);
    const how = {
        site: { address: tablet.address + path, close() {} }, driven: true, screen: { width: 800, height: 360, scale: 1 },
        script: rows({ SpotClubLocationTutorial: 1, SetDollInLocationTutorial: 1 }), // she has had her lessons
    };
    const options = ['--seed', '1', '--store', 'preferences.db'], things = join(folder, 'browser');
    const countMias = async game => JSON.stringify(await game.get(rows())).match(/Mia/g)?.length;

    const game = await open({ ...how, options, browser: await Browser.start(things) });
    await game.touch('/UI/Play/Button');
    await game.run(3); // until a hand shows her the club
    for (const name of ['/Clubs/Sport', '/Club/UI/Toggle', 'New', 'Field']) await game.touch(name);
    await game.send('Input.insertText', { text: 'Mia' });
    await game.run(0.5);
    await game.touch('/Club/UI/Creator/Done');
    await game.run(3);
    assert.equal(await countMias(game), 1);
    assert.equal(await game.get('navigator.serviceWorker.getRegistrations().then(all => all.length + Parcels.kept.size)'), 0);
    await game.browser.kill();

    const again = await open({ ...how, options: [...options, '--scene', 'SportClubLocation'], browser: await Browser.start(things) });
    await again.run(3);
    assert.equal(await countMias(again), 1);
    await again.get('navigation.onnavigate = ({ destination }) => (window.goesTo = destination.url); _EndLoop()');
    await again.until('goesTo === "quit:now"');
});

await test('the package is signed, aligned, and says what it should', () => {
    for (const version of [26, 35]) run('apksigner', ['verify', '--min-sdk-version', version, app]);
    run('zipalign', ['-c', '4', app]);
    const said = read(app);
    for (const part of [
        /^package: name='home.fourclubs'/, /^sdkVersion:'26'$/m, /^application: label='Four Clubs' icon='res/m,
        /^launchable-activity: name='home.fourclubs.Game'/m,
    ]) assert.match(said, part);
    assert.deepEqual(said.match(/(?<=^uses-permission: name=').*(?=')/gm), ['android.permission.VIBRATE']);
    assert.match(run('aapt', ['list', app]), /^assets\/licences\.txt$/m);
});

await test('of two commits the later one makes the higher version, with the same name and key', () => {
    const small = join(folder, 'small'), icon = readdirSync(siteFolder).find(file => /^icon\..*png$/.test(file));
    mkdirSync(small);
    copyFileSync(join(siteFolder, icon), join(small, icon));
    const who = { GIT_AUTHOR_NAME: 'a', GIT_AUTHOR_EMAIL: 'a', GIT_COMMITTER_NAME: 'a', GIT_COMMITTER_EMAIL: 'a' };
    const git = { ...who, GIT_DIR: join(folder, 'git'), GIT_WORK_TREE: folder };
    run('git', ['init', '--quiet'], git);
    const [older, newer] = ['2026-12-31T23:59:59Z', '2027-01-01T00:00:00Z'].map(date => {
        run('git', ['commit', '--quiet', '--allow-empty', '--message', date], { ...git, GIT_COMMITTER_DATE: date });
        run(join(sources, 'package'), [small, app], git);
        const [, name, version] = read(app).match(/^package: name='(.*?)' versionCode='(\d+)'/);
        return { version: Number(version), owner: name + run('apksigner', ['verify', '--print-certs', app]) };
    });
    assert(older.version < newer.version && newer.version < 2.1e9, `${older.version}, ${newer.version}`);
    assert.equal(older.owner, newer.owner);
});

tablet.close();
rmSync(folder, { recursive: true });
