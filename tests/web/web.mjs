// What the game gets from other servers.

import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { createServer } from 'node:https';

import { test } from './Game.mjs';

/// Sends half of each film, and the rest once `goOn` is called. Only the path /open may be read by pages of others.
async function startServer() {
    const words = 'req -x509 -newkey rsa:2048 -noenc -subj /CN=films -keyout -'.split(' ');
    const pass = execFileSync('openssl', words, { stdio: ['ignore', 'pipe', 'ignore'] });
    const server = createServer({ key: pass, cert: pass }, (request, response) => {
        const isOpen = request.url.startsWith('/open/');
        response.writeHead(200, { 'Content-Length': 8, ...(isOpen && { 'Access-Control-Allow-Origin': '*' }) });
        response.write('half');
        server.goOn = () => response.end('full');
    });
    await new Promise(done => server.listen(0, '127.0.0.1', done));
    server.unref();
    server.root = `https://127.0.0.1:${server.address().port}`;
    return server;
}

await test('films are downloaded once there is a network, and are there only when complete', async open => {
    const server = await startServer();
    const scene = {
        Camera: { Camera: {} },
        Films: { DownloadAndCacheVideos: { root: server.root, urlVideo: ['/closed/a.webm', '/open/b.webm'] } },
    };
    const texts = { 'content/scenes/ShowroomEffects.json': JSON.stringify(scene) };
    const game = await open({ options: ['--scene', 'ShowroomVideo', '--log'], texts, expects: /CORS|ERR_FAILED|Failed to fetch/ });
    await game.says(/Complete TransitionHandlerMain: ShowroomVideo/);
    const network = offline =>
        game.send('Network.emulateNetworkConditions', { offline, latency: 0, downloadThroughput: -1, uploadThroughput: -1 });
    await network(true);
    await game.tap(38, 38); // back
    await game.says(/Complete TransitionHandlerMain: ShowroomEffects/);
    await game.run(1);
    assert.equal(server.goOn, undefined);

    await network(false);
    await game.says(/VideoClip Failed to fetch/); // what its server doesn't allow a page
    const folder = `/home/web/.local/share/fourclubs/VideoCache`;
    await game.until('Web.running.size');
    await game.run(0.5);
    assert.deepEqual(await game.get(`FS.readdir('${folder}')`), ['.', '..']);
    server.goOn();
    await game.until(`FS.readdir('${folder}').includes('b.webm')`);
    assert.equal((await game.file(`${folder}/b.webm`)).toString(), 'halffull');
    server.closeAllConnections();
});
