// Hands out the game's site as `./play --phones` does, and tells a test what was asked for.

import { access, readdir, readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import { join } from 'node:path';

import { handOut } from '../../tools/web/HandOut.js';

export class Site {
    /// Paths of all that was asked for.
    asked = [];
    /// Path → function (request, response): answers in place of a file.
    answers = new Map();

    static async open(folder) {
        await access(join(folder, 'index.html'));
        const site = Object.assign(new Site(), { folder }), answer = handOut(folder);
        site.server = createServer((request, response) => {
            const [path] = request.url.split('?');
            site.asked.push(path);
            (site.answers.get(path) ?? answer)(request, response);
        });
        await new Promise(done => site.server.listen(0, '127.0.0.1', done));
        site.address = `http://localhost:${site.server.address().port}/`;
        return site;
    }

    /// Path → text: what the game's content has in place of its own files, or beside them. See Core.cpp.
    async replace(texts) {
        const name = (await readdir(this.folder)).find(file => /^core\.\w+\.bin$/.test(file));
        const core = await readFile(join(this.folder, name)), end = core.indexOf('\n\n') + 1, lines = [], parts = [];
        for (const [path, text] of Object.entries(texts)) {
            parts.push(Buffer.from(text));
            lines.push(`game/${path}\t${parts.at(-1).length}\t0\n`);
        }
        const changed = Buffer.concat([core.subarray(0, end), Buffer.from(lines.join('')), core.subarray(end), ...parts]);
        const page = await readFile(join(this.folder, 'index.html'), 'utf8');
        const [own, now] = [core, changed].map(({ length }) => `"${name}":${length}`);
        this.answers.set('/', (request, response) => response.end(page.replace(own, now)));
        this.answers.set(`/${name}`, (request, response) => response.end(changed));
    }

    close() {
        this.server.closeAllConnections();
        this.server.close();
    }
}
