// What a child and her mother do with a phone or a tablet: they turn it, put it away, press "back", type a name.

import assert from 'node:assert/strict';

import { test } from './Game.mjs';
import { Picture } from './Picture.mjs';
import { rows } from './Rows.mjs';

const flat = { width: 640, height: 360, scale: 1 }, upright = { width: 360, height: 640, scale: 1 };
const narrow = { width: 720, height: 270, scale: 1 }, narrowUpright = { width: 270, height: 720, scale: 1 }; // a browser kept its bar
/// Who has had her lessons finds dolls in a club.
const lessons = rows({ SpotClubLocationTutorial: 1, SetDollInLocationTutorial: 1 });
const hold = (game, { width, height, scale }) =>
    game.send('Emulation.setDeviceMetricsOverride', { width, height, deviceScaleFactor: scale, mobile: true });

for (const [what, ...screens] of [['phone', flat, upright], ['longer phone than any backdrop', narrow, narrowUpright]])
    await test(`held upright, a ${what} has the picture on its side, and so are the touches`, async open => {
        const how = { options: ['--scene', 'Map', '--seed', '1'], driven: true }, pictures = [];
        for (const screen of screens) {
            const game = await open({ ...how, screen });
            await game.run(3);
            pictures.push(new Picture(await game.picture()));
            await game.touch('/Clubs/Water');
            await game.inView('/Club/UI/Back');
        }
        const [wanted, shown] = [pictures[0], pictures[1].turn()];
        assert.equal(shown.strangeIn(wanted), 0);
        const corner = wanted.bytes.subarray(0, 3).toString('hex');
        assert.equal(corner === 'a67ef6', screens[0] === narrow, 'the page is seen only beside a picture that ends before it');
    });

/// The phone's button. She waits until she sees what it does.
async function goBack(game) {
    const entry = await game.get('history.state');
    await game.get('history.back()');
    await game.until(`history.state < ${entry}`);
    await game.run(1.5);
}

/// What keeps the screen on. Each is ready a moment after it was asked for.
const lamps = `
    const lamps = [];
    navigator.wakeLock.request = async () => {
        const lamp = { released: false, release: () => (lamp.released = true) };
        await new Promise(done => setTimeout(done, 100));
        lamps.push(lamp);
        return lamp;
    };`;
const isLit = 'lamps.some(({ released }) => !released)';

await test('"back" leads out of a game to the question whether to quit, and "yes" to a play button', async open => {
    const options = ['--scene', 'Soccer', '--club', 'SPORT_CLUB'];
    const game = await open({ options, driven: true, screen: flat, script: lamps });
    await game.inView('/Frame/Exit/Safe/Back');
    await game.until(isLit);
    await game.get('for (const lamp of lamps) lamp.released = true'); // as while it is put away
    for (const finger of [0, 1]) await game.press(300 + 40 * finger, 20, finger);
    for (const finger of [0, 1]) await game.release(finger);
    await game.until(isLit);
    const isAsked = async () => !!(await game.placeOf('Accept'));
    for (const name of ['/Club/UI/Back', '/Clubs/Dance', '/UI/Play/Button']) {
        await goBack(game);
        await game.inView(name);
    }
    for (const wanted of [true, false]) {
        await goBack(game);
        assert.equal(await isAsked(), wanted);
    }
    await game.tap(320, 20);
    await goBack(game);
    await game.touch('Accept');
    await game.run(0.1);
    await game.until('document.getElementById("play") && !history.state'); // one more "back" leaves the page
    await game.until(`!${isLit}`);
});

/// She holds the right arrow until she gets somewhere.
async function run(game, along) {
    const arrow = await game.inView('/UI/Controls/Safe/Right'), before = await game.placeOf('Player');
    await game.press(...arrow);
    for (let looks = 0; (await game.placeOf('Player'))[along] < before[along] + 10; ++looks) {
        assert(looks < 100, 'the match stands still');
        await game.run(0.1);
    }
    await game.release();
}

await test('turned in the middle of soccer, she runs on', async open => {
    const game = await open({ options: ['--scene', 'Soccer', '--seed', '1'], driven: true, screen: flat });
    await game.run(9);
    for (const [screen, along] of [[flat, 'x'], [upright, 'y'], [flat, 'x']]) {
        await hold(game, screen);
        await run(game, along);
    }
});

await test('she types a name with the phone\'s keyboard', async open => {
    const options = ['--scene', 'SportClubLocation', '--store', 'preferences.db'];
    const game = await open({ options, driven: true, screen: flat, script: lessons });
    await game.touch('/Club/UI/Toggle');
    await game.touch('New');
    await game.touch('Field');
    const focused = 'document.activeElement.id';
    assert.equal(await game.get(focused), 'field');
    await game.send('Input.insertText', { text: 'Mixx' });
    await game.get('field.value = "", field.dispatchEvent(new Event("input"))'); // as a suggestion does
    await game.send('Input.insertText', { text: '😀'.repeat(5) }); // the game has no such letter
    const word = { text: 'Schneewittchen', selectionStart: 14, selectionEnd: 14 }; // longer than any name
    for (const how of ['Input.imeSetComposition', 'Input.insertText']) { // so Android's keyboards write it
        await game.send(how, word);
        await game.run(0.2);
    }
    await game.touch('/Club/UI/Creator/Done');
    assert.notEqual(await game.get(focused), 'field');
    await game.run(3);
    assert.match(JSON.stringify(await game.get(rows())), /Schneewitt\b/);
});

await test('a touch that the system takes away taps nothing', async open => {
    const game = await open({ driven: true, screen: flat }), play = '/UI/Play/Button';
    for (const screen of [flat, upright]) {
        await hold(game, screen);
        await game.press(...(await game.inView(play)));
        await game.send('Input.dispatchTouchEvent', { type: 'touchCancel', touchPoints: [] });
        await game.run(2);
        assert(await game.placeOf(play));
    }
});

await test('put away for minutes, a match and its music rest, and go on', async open => {
    const script = 'let away = 0; const { now } = performance; performance.now = () => now.call(performance) + away;';
    const game = await open({ options: ['--scene', 'Soccer', '--log'], screen: flat, script });
    await game.says(/^sound FX sfx_countdown/);
    await game.tap(320, 20);
    await game.until('AL.currentCtx.audioCtx.state === "running"');
    const { targetId } = await game.browser.send('Target.createTarget', { url: 'about:blank' });
    await game.until('document.hidden && AL.currentCtx.audioCtx.state === "suspended"');
    await game.get('away = 200000'); // more than a match has
    const before = game.log.length;
    await game.browser.send('Target.closeTarget', { targetId });
    await game.browser.send('Target.activateTarget', { targetId: game.target });
    await game.until('AL.currentCtx.audioCtx.state === "running"');
    await run(game, 'x');
    assert(!game.log.slice(before).some(line => /^sound MUSIC/.test(line)));
});

/// A script that lets the browser say it runs there.
const on = (device, language) => `
    const own = { userAgent: 'Mozilla/5.0 (${device})', language: '${language}', languages: ['${language}'] };
    if (/ Mac /.test(own.userAgent)) own.standalone = false;
    for (const name in own) Object.defineProperty(navigator, name, { value: own[name] });
    navigator.vibrate = times => (window.felt = [...times]);
    Element.prototype.requestFullscreen = async () => (window.isFilled = true);`;

await test('a small finger that slides by 6 mm still taps, as on a desktop', async open => {
    const script = on('Linux; Android 13; Pixel 7', 'en-US'), way = 38; // of 160 pixels an inch
    const game = await open({ options: ['--scene', 'SportClubLocation'], driven: true, screen: flat, script });
    await game.touch('/Club/UI/Toggle');
    const [x, y] = await game.inView('New');
    await game.press(x, y);
    for (let moved = 1; moved <= way; ++moved) {
        await game.move(x + moved, y);
        await game.run(0.03);
    }
    await game.release();
    await game.inView('Field');
});

const devices = [
    // browser, language, its name in the log, whether it shakes, and asks for the whole screen
    ['Linux; Android 13; Pixel 7', 'ru-RU', 'Russian', true],
    ['Linux; Android 13; Pixel 7', 'hi-IN', 'Hindi', true], // which has no number
    ['iPhone; CPU iPhone OS 17_0 like Mac OS X', 'de-DE', 'German', false],
    ['Macintosh; Intel Mac OS X 10_15_7', 'es-ES', 'Spanish', false], // an iPad
];
for (const [device, language, name, shakes] of devices)
    await test(`${device}, ${language}`, async open => {
        const game = await open({ options: ['--log'], driven: true, screen: flat, script: on(device, language) });
        await game.says(new RegExp(`Device language is ${name}`));
        await game.touch('/UI/Music');
        assert.deepEqual(await game.get('window.felt ?? null'), shakes ? [20] : null);
        assert.equal(await game.get('!!window.isFilled'), shakes);
        assert.equal(!!(await game.placeOf('/UI/Vibro')), shakes);
    });

const doors = { // and what can be done where it is
    SportClubLocation: ['/Club/UI/Back', '/Club/UI/Toggle', 'New'],
    IceCreamCreation: ['/Frame/Exit/Safe/Back', '/Cloud', '/Tools/Cones/Waffle/Hint'],
};
for (const [scene, [door, thing, answer]] of Object.entries(doors))
    await test(`a door behind which something is missing leads back: ${scene}`, async open => {
        const home = () => Object.defineProperty(navigator, 'serviceWorker', { value: undefined }); // as over http
        const expects = /ERR_CONNECTION_REFUSED|ERR_CONTENT_LENGTH_MISMATCH|can't come now/;
        const game = await open({ options: ['--scene', scene, '--log'], screen: flat, script: `(${home})(); ${lessons}`, expects });
        await game.send('Network.enable');
        await game.send('Network.setCacheDisabled', { cacheDisabled: true });
        const opened = new RegExp(`Complete Transition\\w+: ${scene}`);
        await game.says(opened);
        game.site.close();
        const before = game.log.length;
        await game.touch(door);
        await game.says(opened, before);
        await game.touch(thing);
        await game.inView(answer);
    });

const notch = 47, nearest = 24; // of the page's pixels: to a button's middle
const buttons = {
    MainMenu: ['/UI/Language', '/UI/Sounds', '/UI/Music'],
    SportClubLocation: ['/Club/UI/Back', '/Club/UI/Toggle'],
    FittingScene: ['/UI/Closet/Kinds/Dress', '/UI/Closet/Counter', '/UI/Done'],
    Soccer: ['/Frame/Exit/Safe/Back', '/UI/Controls/Safe/Left', '/UI/Controls/Safe/Kick'],
    DanceBattle: ['/Frame/Exit/Safe/Back', 'Heart', 'Swirl'],
    MusicVideo: ['/Frame/Exit/Safe/Back', '/Stories/New'],
};
for (const [scene, names] of Object.entries(buttons))
    await test(`a notch on either side covers no button: ${scene}`, async open => {
        const game = await open({ options: ['--scene', scene], driven: true, screen: flat });
        for (const { left, right } of [{ left: notch, right: 0 }, { left: 0, right: notch }]) {
            await game.send('Emulation.setSafeAreaInsetsOverride', { insets: { left, right, top: 0, bottom: 0 } });
            for (const name of names) {
                const [x] = await game.inView(name);
                assert(x > left + nearest && x < flat.width - right - nearest, `${name} is at ${x}, the notch at ${left || flat.width - right}`);
            }
        }
    });
