// What ./play --phones promises: it hands out the site and nothing else, keeps nobody waiting, and finds the home network.

import assert from 'node:assert/strict';
import { mkdirSync, mkdtempSync, readdirSync, rmSync, symlinkSync, utimesSync, writeFileSync } from 'node:fs';
import { get } from 'node:http';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { brotliCompressSync, gzipSync } from 'node:zlib';

import { serve } from '../../tools/web/HandOut.js';
import { findPlace } from '../../tools/web/HomeNetwork.js';

const folder = mkdtempSync(join(tmpdir(), 'fourclubs-phones-')), site = join(folder, 'site');
const page = Buffer.from('<!doctype html>'), parcel = 'parcel.0123456789abcdef.bin';
mkdirSync(join(site, 'folder'), { recursive: true });
for (const [name, content] of Object.entries({
    'site/index.html': page,
    'site/index.html.br': brotliCompressSync(page),
    'site/index.html.gz': gzipSync(page),
    'site/worker.js': '',
    [`site/${parcel}`]: Buffer.alloc(20e6), // more than a connection holds by itself
    'site/fourclubs.apk': 'an app',
    'site/.hidden': 'a secret',
    'site/folder/file.txt': 'a secret',
    'secret.txt': 'a secret',
})) writeFileSync(join(folder, name), content);
symlinkSync('../secret.txt', join(site, 'link.txt'));
symlinkSync('..', join(site, 'up'));

const server = await serve(site, '127.0.0.1', 0), { port } = server.address();
const ask = (path, options = {}) => new Promise((done, fail) => {
    get({ port, path, agent: false, ...options }, async answer => {
        const parts = [];
        for await (const part of answer) parts.push(part);
        done({ status: answer.statusCode, headers: answer.headers, body: Buffer.concat(parts) });
    }).on('error', fail);
});

await test('nothing but the site is found', async () => {
    for (const path of [
        '/secret.txt', '/../secret.txt', '/%2e%2e/secret.txt', '/..%2fsecret.txt', '/folder/../../secret.txt', join(folder, 'secret.txt'),
        '/link.txt', '/up/secret.txt', '/.hidden', '/%2ehidden', '/folder', '/folder/', '/folder/file.txt', '/.', '/..', '//',
        '/index.html%00', `/${'a'.repeat(300)}`, `/${'a'.repeat(10_000)}`,
    ]) {
        const { status, body } = await ask(path);
        assert.deepEqual([path, status, `${body}`], [path, 404, '']);
    }
});

await test('each browser gets the form that it unpacks, and keeps what tells its content by its name', async () => {
    const nothing = Buffer.alloc(0), untilNewer = 'max-age=2147483647', forGood = `immutable, ${untilNewer}`;
    for (const [method, path, accepted, ...expected] of [
        ['GET',  '/',             '',                  200, undefined, page,                     untilNewer],
        ['GET',  '/index.html?a', 'gzip, deflate',     200, 'gzip',    gzipSync(page),           untilNewer],
        ['GET',  '/',             'gzip, deflate, br', 200, 'br',      brotliCompressSync(page), untilNewer],
        ['GET',  '/worker.js',    '',                  200, undefined, nothing,                  'no-cache'],
        ['HEAD', `/${parcel}`,    'gzip, deflate, br', 200, undefined, nothing,                  forGood],
        ['POST', '/',             '',                  405, undefined, nothing,                  undefined],
        ['PUT',  '/new.html',     '',                  405, undefined, nothing,                  undefined],
    ]) {
        const { status, headers, body } = await ask(path, { method, headers: { 'Accept-Encoding': accepted } });
        const got = [status, headers['content-encoding'], body, headers['cache-control']];
        assert.deepEqual([method, path, accepted, ...got], [method, path, accepted, ...expected]);
    }
});

await test('Android knows the app for what it is, and never gets an older one that the browser has kept', async () => {
    const { headers, body } = await ask('/fourclubs.apk'), expected = ['application/vnd.android.package-archive', 'no-cache', 'an app'];
    assert.deepEqual([headers['content-type'], headers['cache-control'], `${body}`], expected);
});

await test('50 at once get theirs beside those who never end a question, never take the answer, or ask on and on', async () => {
    const before = process.cpuUsage(), question = `GET /${parcel} HTTP/1.1\r\nHost: a\r\n\r\n`;
    for (const questions of [question, ...Array(20).fill(question.repeat(3000)), ...Array(200).fill('GET / HTTP/1.1\r\nHost: ')]) {
        const endless = connect({ port, host: '127.0.0.1', localAddress: '127.0.0.2' }).on('error', () => {});
        await new Promise(done => endless.write(questions, done));
    }
    const headers = { 'Accept-Encoding': `a${' '.repeat(15_000)}b` };
    const answers = await Promise.all(Array.from({ length: 50 }, () => ask('/', { headers })));
    assert(answers.every(({ body }) => body.equals(page)));
    assert(process.cpuUsage(before).user < 5e6, 'many questions, or a header full of spaces, take long');
    assert(readdirSync('/proc/self/fd').length < 600, 'files are open for answers that nobody takes yet');
    await assert.rejects(ask('/', { host: '127.0.0.1', localAddress: '127.0.0.2' }), 'a device keeps more than 100 connections');
});

await test('a taken port is told', () => assert.rejects(serve(site, '127.0.0.1', port), { message: RegExp(`Port ${port} is taken`) }));

await test('the address is one that a tablet at home can reach', () => {
    const wifi = { wlan0: ['device', 'phy80211'] }, cable = { eth0: ['device'] };
    for (const [i, [links, addresses, expected]] of [
        [wifi, { lo: '127.0.0.1', wlan0: '192.168.1.23' }, '192.168.1.23'],
        [cable, { eth0: '192.0.2.2', 'eth0:1': '10.0.0.7' }, '10.0.0.7'],
        [{ ...cable, ...wifi }, { eth0: '172.16.0.2', wlan0: '172.31.0.2' }, '172.31.0.2'],
        [{ ...cable, br0: ['lower_eth0'] }, { br0: '192.168.1.23' }, '192.168.1.23'],
        // in a VPN, with virtual machines
        [{ ...cable, tun0: [], docker0: ['lower_veth1'], veth1: [] }, { tun0: '10.8.0.2', docker0: '172.17.0.1', eth0: '10.0.0.7' }, '10.0.0.7'],
        [{ docker0: [] }, { docker0: '172.17.0.1' }, undefined],
        // open to the whole world
        [cable, { eth0: '172.32.0.1' }, undefined],
    ].entries()) {
        for (const [name, parts] of Object.entries({ lo: [], ...links }))
            for (const part of ['', ...parts]) mkdirSync(join(folder, `${i}`, name, part), { recursive: true });
        const interfaces = Object.entries(addresses).map(([name, address]) => [name, [{ family: 'IPv4', address }]]);
        const place = findPlace(Object.fromEntries(interfaces), join(folder, `${i}`));
        assert.equal(place?.address, expected, `${place?.address} of ${JSON.stringify(addresses)}`);
    }
});

await test('who plays an older version gets its files for a month after the next one came', async () => {
    process.env.XDG_CACHE_HOME = folder;
    const { Site } = await import('../../tools/web/Site.js'), statuses = [];
    const texts = ['replaced last year', 'made last year', 'new', 'newer'], names = texts.map(text => new Site(site).add('parcel.bin', text));
    for (const text of texts) {
        const version = new Site(site);
        version.add('parcel.bin', text);
        await version.write();
        if (text === texts[1]) for (const file of readdirSync(site)) utimesSync(join(site, file), 0, 0);
    }
    for (const name of names) statuses.push((await ask(`/${name}`, { headers: { 'Accept-Encoding': 'gzip, deflate' } })).status);
    assert.deepEqual(statuses, [404, 200, 200, 200]);
});

server.closeAllConnections();
server.close();
rmSync(folder, { recursive: true });
