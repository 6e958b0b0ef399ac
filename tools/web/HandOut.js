'use strict';
// Answers browsers with the files of a site, and with nothing else that lies in or near its folder.

const { once } = require('node:events');
const { createReadStream } = require('node:fs');
const { lstat } = require('node:fs/promises');
const { createServer } = require('node:http');
const path = require('node:path');
const { pipeline } = require('node:stream/promises');

const kinds = {
    '.apk': 'application/vnd.android.package-archive',
    '.html': 'text/html; charset=utf-8',
    '.js': 'text/javascript; charset=utf-8',
    '.json': 'application/json',
    '.png': 'image/png',
    '.txt': 'text/plain; charset=utf-8',
    '.wasm': 'application/wasm',
    '.webp': 'image/webp',
};
const forms = { br: '.br', gzip: '.gz', identity: '' }; // the smallest first
const plain = /^\/(\w[\w.-]*)?$/; // a site has no folders
const hashed = /\.[0-9a-f]{16}\.\w+$/; // see Site.js
const longest = 'max-age=2147483647'; // 68 years: a tablet whose battery was empty begins in 1970

/// The smallest form that the browser unpacks.
async function find(file, accepted) {
    for (const [encoding, ending] of Object.entries(forms)) {
        if (ending && !accepted.includes(encoding)) continue;
        const found = await lstat(file + ending).catch(() => null);
        if (found?.isFile()) return { file: file + ending, size: found.size, encoding };
    }
}

/// For a web server: a function (request, response).
exports.handOut = folder => async (request, response) => {
    if (!response.socket) await once(response, 'socket'); // others were asked for before it on this connection
    if (!['GET', 'HEAD'].includes(request.method)) return response.writeHead(405, { Allow: 'GET, HEAD' }).end();
    const [asked, name = 'index.html'] = request.url.split('?')[0].match(plain) ?? [];
    const accepted = request.headers['accept-encoding']?.match(/[^\s,]+/g) ?? [];
    const found = asked && (await find(path.join(folder, name), accepted));
    if (!found) return response.writeHead(404).end();
    response.writeHead(200, {
        'Content-Type': kinds[path.extname(name)] ?? 'application/octet-stream',
        'Content-Length': found.size,
        // Over plain http nothing else keeps the page. It looks for a newer one itself: see page.js.
        'Cache-Control': hashed.test(name) ? `immutable, ${longest}` : name === 'index.html' ? longest : 'no-cache',
        Vary: 'Accept-Encoding',
        ...(found.encoding !== 'identity' && { 'Content-Encoding': found.encoding }),
    });
    if (request.method === 'HEAD') return response.end();
    await pipeline(createReadStream(found.file), response).catch(() => {}); // who leaves early needs no more
};

/// One device keeps 100 at most. A browser has six; thousands that take no answer would use up the memory.
function limitConnections(server) {
    const counts = new Map(); // by address
    server.on('connection', socket => {
        const device = socket.remoteAddress, count = (counts.get(device) ?? 0) + 1;
        if (count > 100) return socket.destroy();
        counts.set(device, count);
        socket.on('close', () => counts.set(device, counts.get(device) - 1));
    });
}

/// Takes no other port: a child's dolls belong to the address, and the port is part of it.
exports.serve = (folder, address, port) => new Promise((done, fail) => {
    const server = createServer(exports.handOut(folder)).listen(port, address, () => done(server));
    limitConnections(server);
    server.maxRequestsPerSocket = 100; // browsers then go on with a new connection
    server.on('dropRequest', (request, socket) => socket.destroy());
    server.on('error', fault => fail(fault.code !== 'EADDRINUSE' ? fault :
        new Error(`Port ${port} is taken, perhaps by another ./play of this kind. End what uses it, and start this again.`)));
});
