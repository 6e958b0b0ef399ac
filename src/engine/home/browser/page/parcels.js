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
    patience: 10000, // ms without a single byte; then the scene is given up
    pause: 1000, // ms after a failure
    most: 40e6, // bytes that scenes left behind may keep in memory; the browser's cache has the others, too

    here: new Map(), // parcel → its bytes, or its files' paths
    running: new Map(), // parcel → { came, control }
    kept: new Set(), // fetched in advance, for the browser's cache alone
    missed: new Set(),
    usedAt: new Map(),
    lateSounds: new Map(), // path → [parcel, seconds]
    outOfReach: '',
    isCutOff: false,
    hasBegun: false,
    isKept: false,
    wasAnyMissed: false,
    hasMissedCome: false,
    stirredAt: 0, // when a byte has come, or a scene was asked for

    async begin(site) {
        this.takeNewVersion();
        const get = async name => {
            const answer = await fetch(site[name]);
            if (!answer.ok) throw new Error(`${site[name]}: ${answer.status}`);
            return answer;
        };
        const core = get('core').then(answer => answer.arrayBuffer());
        this.plan = await (await get('parcels')).json();
        this.places = new Map();
        for (const [path, list] of Object.entries(this.plan.pixels)) {
            const places = new Map();
            for (let i = 0; i < list.length; i += 3) places.set(list[i], [list[i + 1], list[i + 2]]);
            this.places.set(path, places);
        }
        this.plan.parcels.forEach((parcel, k) => this.expectFiles(parcel, k));
        const starts = this.plan.starts.flatMap(scene => this.plan.scenes[scene].first); // nobody could wait for them later
        this.first = [...new Set(starts)];
        this.later = [];
        this.goOn();
        this.core = new Uint8Array(await core);
        while (!this.first.every(k => this.here.has(k))) await new Promise(done => (this.onCome = done));
        this.onCome = null;
        this.hasBegun = true;
    },

    // ---- the device; see worker.js ----

    /// If one has come while the game was last played. Else its worker would wait until no page is open.
    async takeNewVersion() {
        const { serviceWorker } = navigator;
        if (!serviceWorker) return; // only over https and from localhost
        const hadOne = !!serviceWorker.controller;
        serviceWorker.addEventListener('controllerchange', () => {
            if (hadOne && !this.hasBegun) return location.reload();
            this.kept.clear(); // it has to see them once
            this.goOn();
        });
        (await serviceWorker.getRegistration())?.waiting?.postMessage('begin');
    },
    /// Once nothing else is wanted.
    keepOnDevice() {
        if (this.isKept) return;
        this.isKept = true;
        navigator.serviceWorker?.register('worker.js').catch(fault => console.warn(`the game can't be kept on this device: ${fault.message}`));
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
        const needed = [...order].flatMap(name => [...scenes[name].first, ...scenes[name].later]);
        this.ahead = [...new Set([...needed, ...this.plan.parcels.keys()])];
        for (const [k, { control }] of this.running) if (!wish.first.includes(k)) control.abort();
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
        this.goOn();
    },
    goOn() {
        const lacks = k => !this.here.has(k) && !this.running.has(k);
        for (const k of this.first.filter(lacks)) if (this.running.size < this.atOnce) this.fetch(k, true);
        if (this.running.size) return;
        const own = [...this.missed, ...this.later].find(lacks);
        if (own !== undefined) return this.fetch(own, true);
        if (!this.ahead) return;
        this.keepOnDevice();
        const ahead = this.ahead.find(k => !this.kept.has(k));
        if (ahead !== undefined) this.fetch(ahead, false);
    },
    async fetch(k, isForNow) {
        const { file, size } = this.plan.parcels[k], one = { came: 0, control: new AbortController() };
        this.running.set(k, one);
        try {
            const answer = await fetch(file, { signal: one.control.signal, cache: 'force-cache' });
            if (!answer.ok) throw new Error(`${file}: ${answer.status}`);
            const bytes = isForNow && new Uint8Array(size), reader = answer.body.getReader();
            for (let part; !(part = await reader.read()).done; one.came += part.value.length) {
                if (bytes) bytes.set(part.value, one.came);
                this.stirredAt = performance.now();
            }
            if (one.came !== size) throw new Error(`${file} has ${one.came} bytes, not ${size}`);
            this.isCutOff = false;
            this.kept.add(k);
            if (bytes) this.take(k, bytes);
            this.running.delete(k);
        } catch (fault) {
            if (!one.control.signal.aborted) {
                if (!this.isCutOff) console.warn(`${fault.message}; it is tried until it comes`);
                this.isCutOff = true;
                await new Promise(done => setTimeout(done, this.pause));
            }
            this.running.delete(k);
        }
        this.goOn();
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
        const old = [...this.here.keys()].filter(k => !this.first.includes(k) && !this.later.includes(k) && !this.plan.always.includes(k));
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
