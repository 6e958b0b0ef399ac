// Hands out the files of a folder, as any web server would.

import { createReadStream } from 'node:fs';
import { access, readFile, stat } from 'node:fs/promises';
import { createServer } from 'node:http';
import { extname, join, normalize } from 'node:path';

const kinds = {
    '.html': 'text/html; charset=utf-8',
    '.js': 'text/javascript; charset=utf-8',
    '.json': 'application/json',
    '.wasm': 'application/wasm',
};

/// The file with the game's texts, and these in place of its own or beside them; see Core.cpp.
function withTexts(core, texts) {
    const end = core.indexOf('\n\n') + 1, some = Object.entries(texts).map(([path, text]) => [path, Buffer.from(text)]);
    const lines = some.map(([path, text]) => `game/${path}\t${text.length}\t0\n`);
    return Buffer.concat([core.subarray(0, end), Buffer.from(lines.join('')), core.subarray(end), ...some.map(([, text]) => text)]);
}

export class Site {
    /// Paths of all that was asked for.
    asked = [];
    /// Path → function (request, response): answers in place of a file.
    answers = new Map();
    /// Path → text: what the content has in place of its own files.
    texts = {};

    static async open(folder) {
        await access(join(folder, 'index.html'));
        const site = new Site();
        site.server = createServer((request, response) => site.#answer(folder, request, response));
        await new Promise(done => site.server.listen(0, '127.0.0.1', done));
        site.address = `http://localhost:${site.server.address().port}/`;
        return site;
    }

    close() {
        this.server.closeAllConnections();
        this.server.close();
    }

    async #answer(folder, request, response) {
        const path = normalize(decodeURIComponent(new URL(request.url, this.address).pathname));
        this.asked.push(path);
        if (this.answers.has(path)) return this.answers.get(path)(request, response);
        const file = join(folder, path.endsWith('/') ? `${path}index.html` : path);
        const found = await stat(file).catch(() => null);
        if (!found?.isFile()) return response.writeHead(404).end();
        if (/^\/core\./.test(path)) return response.end(withTexts(await readFile(file), this.texts));
        response.writeHead(200, {
            'Content-Type': kinds[extname(file)] ?? 'application/octet-stream',
            'Content-Length': found.size,
        });
        createReadStream(file).pipe(response);
    }
}
