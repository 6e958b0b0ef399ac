#!/usr/bin/env node
// bench/kills.mjs [KILLS [SEED]]: as kills.py, but in Chromium. While the game plays alone, its page or the whole browser is
// killed in the middle of a save, again and again on one store. Takes the site of `tools/build web`.
//
// Each save gets a row more: its number, and a sum of all that the store must hold then. After a kill the sum must be right,
// and the number not less than that of the last save that the browser had called done.

import { rm } from 'node:fs/promises';
import { setTimeout as sleep } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

import { Browser } from '../tests/web/Browser.mjs';
import { Game } from '../tests/web/Game.mjs';
import { rows } from '../tests/web/Rows.mjs';
import { Site } from '../tests/web/Site.mjs';

const project = fileURLToPath(new URL('..', import.meta.url));
const folder = `${project}build/kills-web`;
const mostSaves = 6; // before a kill
const longestSave = 8; // ms
const seal = 'seal', sealUnit = 2 ** 32;

const [kills = 60, seed = 1] = process.argv.slice(2).map(Number);
let state = seed;
const chance = below => (state = (state * 48271) % 2147483647) % below;

const clubs = ['SportClubLocation', 'WaterClubLocation', 'RurerEdarLocation', 'DrawClubLocation'];
const lessons = ['SpotClubLocationTutorial', 'SetDollInLocationTutorial', 'WaterClubLocationTutorial'];
const richChild = { 'ResourceCount-Diamonds': 20000, ...Object.fromEntries(lessons.map(lesson => [lesson, 1])) };

/// Of a number or text; the whole store's sum is that of its rows.
function sumOf(key, value) {
    let sum = 17;
    for (const letter of `${key}=${value}`) sum = (Math.imul(sum, 31) + letter.codePointAt(0)) >>> 0;
    return sum;
}

/// Runs in the page: `sums` of what the store holds, and the number of the last save.
function sealSaves(sums, number, sumOf, seal, sealUnit) {
    const { put, delete: remove } = IDBObjectStore.prototype, { commit } = IDBTransaction.prototype;
    const bytes = new TextDecoder();
    IDBObjectStore.prototype.put = function (value, key) {
        sums.set(key, sumOf(key, typeof value === 'number' ? value : bytes.decode(value)));
        return put.call(this, value, key);
    };
    IDBObjectStore.prototype.delete = function (key) {
        sums.delete(key);
        return remove.call(this, key);
    };
    IDBTransaction.prototype.commit = function () {
        const own = ++number, whole = [...sums.values()].reduce((all, sum) => (all + sum) % sealUnit, 0);
        put.call(this.objectStore('preferences'), own * sealUnit + whole, seal);
        this.addEventListener('complete', () => console.debug(`saved ${own}`));
        commit.call(this);
        console.debug(`saving ${own}`);
    };
}

const site = await Site.open(process.env.FOURCLUBS_SITE ?? `${project}build/web/site`);
site.answers.set('/rows', (request, response) => response.end('a page without the game'));
await rm(folder, { recursive: true, force: true });
let browser = await Browser.start(folder);

async function readRows(added) {
    const { targetId } = await browser.send('Target.createTarget', { url: `${site.address}rows` });
    const { sessionId } = await browser.send('Target.attachToTarget', { targetId, flatten: true });
    const page = Object.assign(new Game(browser, site), { target: targetId, session: sessionId });
    await page.until('location.pathname === "/rows"');
    const found = new Map(await page.get(rows(added)));
    await page.close();
    return found;
}

async function playUntilKilled(club, sums, number, killsBrowser) {
    const game = new Game(browser, site);
    await game.open({
        driven: true,
        options: ['--scene', club, '--store', 'kills', '--seed', `${chance(1e6)}`, '--offscreen', '--play-alone', '--stay'],
        script: `(${sealSaves})(new Map(${JSON.stringify([...sums])}), ${number}, ${sumOf}, '${seal}', ${sealUnit});`,
    });
    await game.get('setInterval(() => playFrames(10))');
    await game.says(new RegExp(`^saving ${number + 1 + chance(mostSaves)}$`));
    await sleep(chance(longestSave));
    const errors = [...game.errors];
    if (killsBrowser) {
        await browser.kill();
        browser = await Browser.start(folder);
    } else {
        const { processInfo } = await browser.send('SystemInfo.getProcessInfo');
        for (const { type, id } of processInfo) if (type === 'renderer') process.kill(id, 'SIGKILL'); // the others are spare ones
        await game.says(/^the page has crashed/);
        await game.close();
    }
    const numbers = word => game.log.map(line => Number(line.match(`^${word} (\\d+)$`)?.[1] ?? 0));
    return { errors, begun: Math.max(...numbers('saving')), done: Math.max(number, ...numbers('saved')) };
}

let saved = await readRows(richChild), number = 0, inMiddle = 0, faults = 0;
for (let kill = 1; kill <= kills; ++kill) {
    const club = clubs[chance(clubs.length)];
    saved.delete(seal);
    const sums = new Map([...saved].map(([key, value]) => [key, sumOf(key, value)]));
    const { errors, begun, done } = await playUntilKilled(club, sums, number, kill % 2 === 0);
    saved = await readRows();
    const sealed = saved.get(seal) ?? 0, found = Math.floor(sealed / sealUnit);
    const whole = [...saved].reduce((all, [key, value]) => (key === seal ? all : (all + sumOf(key, value)) % sealUnit), 0);
    if (found < done) errors.push(`save ${done} was done, but the store is that of ${found}`);
    if (found && whole !== sealed % sealUnit) errors.push(`save ${found} is half there`);
    for (const error of errors) console.log(`kill ${kill}, ${club}: ${error}`);
    faults += errors.length;
    inMiddle += begun > done;
    number = found;
    if (kill % 10 === 0 || kill === kills)
        console.log({ kills: kill, 'in the middle of a save': inMiddle, saves: number, keys: saved.size, faults });
}
await browser.close();
site.close();
process.exitCode = faults ? 1 : 0;
