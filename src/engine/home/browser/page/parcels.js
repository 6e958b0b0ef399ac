'use strict';
// For Parcels.cpp, PackFile.cpp and Core.cpp. The game's pictures and sounds come in parcels. What a scene begins with comes
// before all else; then, one after the other, what it needs later, and what the scenes need that can follow on it.
//
// The plan comes from tools/web/site:
//     parcels   { file, size, files } each; `files`, if there are any, are [path, start, size, seconds of a sound]
//     pixels    path of a picture pack → [start in the pack, parcel, start there], one after the other
//     scenes    name → { first, later, next }: parcels, parcels, and the scenes that can follow, the nearest first

const Parcels = {
    atOnce: 4, // fetched side by side while a scene waits
    patience: 10000, // ms without a single byte; then it is asked for anew, and the scene is given up
    pause: 1000, // ms after a failure
    most: 40e6, // bytes that scenes left behind may keep in memory; the browser's cache has the others, too

    here: new Map(), // parcel → its bytes, or its files' paths
    running: new Map(), // parcel → { control, isForNow, came, stirredAt }
    ahead: [], // wanted by the scenes that can follow, the nearest first
    kept: new Set(), // names of files that are on the device
    strange: new Set(), // what had something else in it, or nothing
    missed: new Set(),
    usedAt: new Map(),
    lateSounds: new Map(), // path → [parcel, seconds]
    outOfReach: '',
    isCutOff: false,
    device: null, // the store of worker.js; none over plain http
    knowsDevice: false,
    isFull: false,
    cameLately: 0, // parcels, since the start's files were asked for
    hasTurned: false,
    wasAnyMissed: false,
    hasMissedCome: false,
    stirredAt: 0, // when a byte has come, or a scene was asked for

    /// The game's program may come later than they do.
    async begin(site, program) {
        this.program = program;
        // A phone that has changed its network may wait on the old one for minutes.
        const isSilent = ({ isForNow, stirredAt }) => isForNow && performance.now() - stirredAt > this.patience;
        setInterval(() => this.interrupt(isSilent), this.pause);
        addEventListener('visibilitychange', () => (this.stirredAt = performance.now()), true); // nothing comes to a phone that sleeps
        const get = async name => {
            const answer = await fetch(site[name]);
            if (!answer.ok) throw new Error(`${site[name]}: ${answer.status}`);
            return answer;
        };
        const core = get('core').then(answer => answer.arrayBuffer());
        this.plan = JSON.parse(await (await get('parcels')).text()); // of json() that fails Chromium doesn't tell the page
        this.places = new Map();
        for (const [path, list] of Object.entries(this.plan.pixels)) {
            const places = new Map();
            for (let i = 0; i < list.length; i += 3) places.set(list[i], [list[i + 1], list[i + 2]]);
            this.places.set(path, places);
        }
        this.plan.parcels.forEach((parcel, k) => this.expectFiles(parcel, k));
        this.always = site.start.map(name => this.plan.parcels.findIndex(({ file }) => file === name));
        this.first = this.always;
        this.later = [];
        this.goOn();
        this.core = new Uint8Array(await core);
        if (this.core.length !== site.sizes[site.core]) throw new Error(`${site.core} has only ${this.core.length} bytes`);
        while (!this.first.every(k => this.here.has(k))) await new Promise(done => (this.onCome = done));
        this.onCome = null;
    },

    /// Where worker.js finds all without a network.
    async lookOnDevice() {
        this.knowsDevice = true;
        if (site.isWhole || !navigator.serviceWorker) return; // which comes only over https and from localhost
        try {
            await navigator.serviceWorker.register('worker.js');
            this.device = await caches.open('fourclubs');
            this.kept = new Set((await this.device.keys()).map(({ url }) => url.split('/').pop()));
        } catch (fault) {
            console.warn(`the device can't keep the game: ${fault.message}`);
        }
    },

    // ---- what the game asks ----

    expect(scene) {
        const wish = this.plan.scenes[scene];
        if (!wish) return;
        this.outOfReach = '';
        this.stirredAt = performance.now();
        this.first = wish.first;
        this.later = wish.later;
        const { scenes } = this.plan, order = new Set([scene]);
        for (const name of order) for (const next of scenes[name].next) order.add(next);
        for (const name of Object.keys(scenes)) order.add(name);
        const needed = ['first', 'later'].flatMap(when => [...order].flatMap(name => scenes[name][when]));
        this.ahead = [...new Set([...needed, ...this.plan.parcels.keys()])];
        this.interrupt(({ isForNow }, k) => !isForNow || !wish.first.includes(k));
        this.forgetOld();
        this.goOn();
    },
    /// From 0 to 1; below 0: it can't come.
    partFor(scene) {
        const wish = this.plan.scenes[scene];
        if (!wish) return 1;
        let came = 0, size = 0;
        for (const k of wish.first) {
            size += this.plan.parcels[k].size;
            came += this.here.has(k) ? this.plan.parcels[k].size : Math.min(this.running.get(k)?.came ?? 0, this.plan.parcels[k].size - 1);
        }
        if (came === size) return 1;
        if (performance.now() - this.stirredAt < this.patience) return came / size;
        this.outOfReach = scene;
        return -1;
    },
    /// False while it is on its way.
    copyPart(path, start, length, to) {
        const [parcel, at] = this.places.get(path).get(start), bytes = this.here.get(parcel);
        this.usedAt.set(parcel, performance.now());
        if (bytes) HEAPU8.set(bytes.subarray(at, at + length), to);
        else this.miss(parcel);
        this.wasAnyMissed ||= !bytes;
        return !!bytes;
    },
    /// 0 when it is here.
    lengthOfLate(path) {
        const late = this.lateSounds.get(path);
        if (!late) return 0;
        this.miss(late[0]);
        return late[1];
    },
    /// Once.
    tell(news) {
        const told = this[news];
        this[news] = false;
        return told;
    },

    // ---- fetching ----

    miss(parcel) {
        if (this.missed.has(parcel)) return;
        this.missed.add(parcel);
        this.interrupt(({ isForNow }) => !isForNow);
        this.goOn();
    },
    goOn() {
        const lacks = k => !this.here.has(k) && !this.running.has(k);
        for (const k of this.first.filter(lacks)) if (this.running.size < this.atOnce) this.fetch(k, true);
        if (this.running.size) return;
        const own = [...this.missed, ...this.later].filter(lacks);
        const hasMenu = !this.first.every(k => this.always.includes(k)); // else that comes before all else
        if (!own.length && hasMenu && !this.knowsDevice) return this.lookOnDevice().then(() => this.goOn());
        const isAtRest = this.isFull || site.isWhole || navigator.connection?.saveData; // it takes only what she plays
        const ahead = isAtRest ? [] : this.ahead.filter(k => !this.kept.has(this.plan.parcels[k].file));
        const wanted = [...own, ...ahead];
        const next = wanted.find(k => !this.strange.has(k)) ?? wanted[0];
        if (site.isPlain && hasMenu && !own.length && this.cameLately >= (next === undefined ? 1 : 20)) this.keepStart();
        if (next !== undefined) this.fetch(next, own.includes(next));
        else if (site.isPlain && hasMenu && !isAtRest && !this.hasTurned) this.turn();
    },
    async fetch(k, isForNow) {
        const { file } = this.plan.parcels[k], control = new AbortController();
        const one = { control, isForNow, came: 0, stirredAt: performance.now() };
        this.running.set(k, one);
        try {
            const answer = await fetch(file, { signal: control.signal, cache: this.strange.has(k) ? 'reload' : 'force-cache' });
            // Some servers send a page when they lack a file.
            if (!answer.ok || /html/.test(answer.headers.get('Content-Type'))) throw new Error(`${file}: ${answer.status}`);
            if (isForNow) this.take(k, await this.read(k, answer, one));
            else await this.keep(file, answer);
            this.isCutOff = false;
            this.strange.delete(k);
            ++this.cameLately;
        } catch (fault) {
            if (!control.signal.aborted) {
                if (!(fault instanceof TypeError)) await this.mistrust(k); // else it's the network
                if (!this.isCutOff) console.warn(`${fault.message}; it is tried until it comes`);
                this.isCutOff = true;
                await new Promise(done => setTimeout(done, this.pause));
            }
        }
        this.running.delete(k);
        this.goOn();
    },
    // Over plain http the browser's own cache has it all. Where that is small, it drops what nobody has asked for lately.

    /// All is asked for once more, the nearest last: that stays.
    turn() {
        this.hasTurned = true;
        this.kept.clear();
        this.ahead.reverse();
        this.goOn();
    },
    /// Large files go first: just those of the start. In a private window Firefox drops the page, too.
    async keepStart() {
        this.cameLately = -Infinity; // one after the other
        await bring(site).then(() => fetch('', { cache: 'force-cache' })).catch(() => {});
        this.cameLately = 0;
    },
    async read(k, answer, one) {
        const { file, size } = this.plan.parcels[k], bytes = new Uint8Array(size), reader = answer.body.getReader();
        for (let part; !(part = await reader.read()).done; one.came += part.value.length) {
            bytes.set(part.value, one.came);
            this.stirredAt = one.stirredAt = performance.now();
            silence = 0; // see index.html
        }
        if (one.came !== size) throw new Error(`${file} has ${one.came} bytes, not ${size}`);
        await this.program; // which has the folders for it
        return bytes;
    },
    /// The next one must come from the server.
    async mistrust(k) {
        this.strange.add(k);
        const device = await window.caches?.open('fourclubs').catch(() => null);
        await device?.delete(this.plan.parcels[k].file);
    },
    async keep(file, answer) {
        try {
            if (this.device) await this.device.put(file, answer); // hardly touches the page's memory
            else await answer.arrayBuffer(); // now the browser's own cache has it
            this.kept.add(file);
        } catch (fault) {
            if (fault.name !== 'QuotaExceededError') throw fault;
            this.isFull = true;
        }
    },
    interrupt(which) {
        for (const [k, one] of this.running) if (which(one, k)) one.control.abort();
    },

    // ---- what is here ----

    take(k, bytes) {
        const { files } = this.plan.parcels[k];
        this.here.set(k, files ? files.map(([path]) => path) : bytes);
        this.usedAt.set(k, performance.now());
        for (const [path, start, size] of files ?? []) {
            FS.mkdirTree(path.slice(0, path.lastIndexOf('/')));
            FS.writeFile(path, bytes.slice(start, start + size), { canOwn: true });
            this.lateSounds.delete(path);
        }
        if (this.missed.delete(k)) this.hasMissedCome = true;
        this.onCome?.();
    },
    expectFiles({ files }, k) {
        for (const [path, , , seconds] of files ?? []) if (seconds) this.lateSounds.set(path, [k, seconds]);
    },
    /// The longest unused first, but nothing that the present scene needs.
    forgetOld() {
        const old = [...this.here.keys()].filter(k => !this.first.includes(k) && !this.later.includes(k) && !this.always.includes(k));
        let size = old.reduce((sum, k) => sum + this.plan.parcels[k].size, 0);
        for (const k of old.sort((a, b) => this.usedAt.get(a) - this.usedAt.get(b))) {
            if (size <= this.most) return;
            size -= this.plan.parcels[k].size;
            if (this.plan.parcels[k].files) this.here.get(k).forEach(path => FS.unlink(path));
            this.expectFiles(this.plan.parcels[k], k);
            this.here.delete(k);
        }
    },
};
