// Debian's Chromium without a window, driven in its DevTools protocol through a pipe.

import { spawn } from 'node:child_process';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const switches = [
    '--headless',
    '--remote-debugging-pipe',
    '--use-angle=swiftshader', // draws without a graphics chip
    '--enable-unsafe-swiftshader',
    '--no-first-run',
    '--disable-background-networking',
    '--disable-component-update',
    '--disable-sync',
    '--disable-quic',
    '--disable-dev-shm-usage', // containers have too little of it
    '--mute-audio',
    '--host-resolver-rules=MAP laptop.local 127.0.0.1', // see `isAtHome` in Game.mjs
    '--ignore-certificate-errors', // a test's own servers have none that anybody vouches for
];

export class Browser {
    #last = 0;
    #calls = new Map();
    #listeners = new Map();

    /// Two browsers, one after the other, that are given the same folder are one to the page: it finds all that it has
    /// saved. If not said, the folder is a new one, which goes with the browser.
    static async start(folder) {
        const browser = new Browser();
        browser.ownFolder = folder ? null : await mkdtemp(join(tmpdir(), 'fourclubs-web-'));
        const own = [`--user-data-dir=${folder ?? browser.ownFolder}`];
        if (process.getuid() === 0) own.push('--no-sandbox'); // it refuses to start otherwise
        browser.process = spawn('chromium', [...switches, ...own], {
            stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'],
            detached: true, // with all its processes, so that they can be ended together
        });
        browser.ended = new Promise(done => {
            browser.process.on('error', done).on('exit', () => done(new Error('the browser has ended')));
        });
        browser.ended.then(reason => {
            for (const call of browser.#calls.values()) call.fail(reason);
            browser.#calls.clear();
        });
        browser.#listen();
        await browser.send('Browser.getVersion');
        return browser;
    }

    /// Calls a method of the protocol, in a page's session or for the whole browser.
    send(method, values = {}, session = undefined) {
        return new Promise((done, fail) => {
            const id = ++this.#last;
            this.#calls.set(id, { done, fail, method });
            this.process.stdio[3].write(`${JSON.stringify({ id, method, params: values, sessionId: session })}\0`);
        });
    }

    /// `listener` gets name and values of each event of that session.
    listen(session, listener) {
        this.#listeners.set(session, listener);
    }

    async close() {
        await Promise.race([this.send('Browser.close').catch(() => {}), this.ended]);
        await this.ended;
        await this.#tidy();
    }

    /// As when the system needs its memory: nothing is saved any more.
    async kill() {
        process.kill(-this.process.pid, 'SIGKILL');
        await this.ended;
        await this.#tidy();
    }

    async #tidy() {
        if (this.ownFolder) await rm(this.ownFolder, { recursive: true, force: true, maxRetries: 5 });
    }

    #listen() {
        this.process.stdio[3].on('error', () => {}); // `ended` tells
        let parts = [];
        this.process.stdio[4].on('data', data => {
            for (let end; (end = data.indexOf(0)) >= 0; data = data.subarray(end + 1)) {
                this.#take(JSON.parse(Buffer.concat([...parts, data.subarray(0, end)]).toString()));
                parts = [];
            }
            parts.push(data);
        });
    }

    #take(message) {
        const call = this.#calls.get(message.id);
        if (!call) return this.#listeners.get(message.sessionId)?.(message.method, message.params);
        this.#calls.delete(message.id);
        if (message.error) call.fail(new Error(`${call.method}: ${message.error.message}`));
        else call.done(message.result);
    }
}
