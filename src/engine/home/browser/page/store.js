'use strict';
// What the game remembers: a row of IndexedDB for each value. The game's side of this is PreferenceFile.cpp.
//
// Two pages would each write their list of dolls over the other's. So the database's version tells whose it is: who begins to
// play counts it up. The page that had it before hears of that, saves, ends its game and lets go; only then can the new one
// read. Browsers also have locks for this, but not for pages that come by plain http.

const Store = new class {
    /// What it held at the start, until the game has taken it: keys, each with a number or the bytes of a text. None while the
    /// browser gives no store.
    rows = null;
    /// Why the newest changes are not safe. Empty when they are, or will be in a moment.
    problem = '';
    /// The browser has thrown all away since the start.
    isCleared = false;
    /// The game has ended, or another page plays.
    isLeft = false;

    #database = null; // only while the page is seen: a sleeping one could not let go of it
    #version = 0; // that this page has made
    #changes = new Map(); // all that is not safe yet: key, [value]
    #connecting = null;
    #nextTry = 0;

    /// Before the game starts. It always ends, with or without a store.
    async begin() {
        while (document.hidden) await new Promise(seen => addEventListener('visibilitychange', seen, { once: true }));
        // The game hears this first, from the document, and saves.
        addEventListener('visibilitychange', () => {
            if (!document.hidden) this.#connect();
            else if (!this.#connecting) this.#letGo();
        });
        await this.#connect();
        // Else a full device may take it away. Firefox would ask the child.
        if (!/Firefox/.test(navigator.userAgent)) navigator.storage?.persist?.();
    }
    leave() {
        this.isLeft = true;
        this.#letGo();
    }

    /// A number, the bytes of a text, or nothing for what is deleted.
    set(key, value) {
        this.#changes.set(key, [value]);
    }
    deleteAll() {
        this.isCleared = false;
        this.#changes.clear();
        this.set(IDBKeyRange.lowerBound(''));
    }
    /// All or nothing. It writes whatever is not safe yet, so that nothing lands without what came before it.
    save() {
        if (!this.#database || !this.#changes.size || this.isCleared) return;
        const changes = new Map(this.#changes);
        try {
            const saving = this.#database.transaction('preferences', 'readwrite', { durability: 'relaxed' });
            const rows = saving.objectStore('preferences');
            for (const [key, [value]] of changes) value === undefined ? rows.delete(key) : rows.put(value, key);
            saving.onabort = () => this.#tryLater(saving.error);
            saving.oncomplete = () => {
                this.problem = '';
                for (const [key, change] of changes) if (this.#changes.get(key) === change) this.#changes.delete(key);
            };
            saving.commit?.(); // without waiting for answers: the page may be about to end
        } catch (problem) {
            this.#tryLater(problem); // the browser has just closed it
        }
    }

    // ---- inner workings ----

    #letGo() {
        this.#database?.close(); // once all is saved
        this.#database = null;
    }
    #giveWay() {
        try {
            _EndLoop();
        } finally {
            this.leave(); // also if the game has broken down: the other page waits for it
        }
    }
    #tryLater(problem) {
        this.problem = `the browser's store: ${problem}`;
        if (problem?.name === 'QuotaExceededError') this.#makeRoom().catch(() => {});
        clearTimeout(this.#nextTry);
        this.#nextTry = setTimeout(() => (this.#database ? this.save() : this.#connect()), 2000);
    }
    /// The game's own files can come again, but not while the computer is closed. So they go a few at a time, the last that came
    /// first: those that the next start's version lacks, then its parcels, and at the very end what it begins with.
    async #makeRoom() {
        const files = await caches.open('fourclubs'), all = await files.keys();
        const read = name => files.match(name).then(file => file.text()).catch(() => ''); // it may lack the file, or have damaged it
        const page = await read('./'), next = page + (await read(page.match(/parcels\.\w+\.json/)?.[0]));
        for (const needed of [next, page, '']) {
            const others = all.filter(({ url }) => !needed.includes(url.split('/').pop())).slice(-10);
            for (const file of others) await files.delete(file);
            if (others.length) return;
        }
    }
    #connect() {
        this.#connecting ??= this.#open()
            .catch(problem => {
                this.#letGo();
                problem.name === 'VersionError' ? this.#giveWay() : this.#tryLater(problem);
            })
            .finally(() => (this.#connecting = null));
        return this.#connecting;
    }
    async #open() {
        if (this.#database || (this.isLeft && !this.#changes.size)) return;
        const version = this.#version || (await this.#newestVersion()) + 1;
        const isRaised = await this.#ask(version);
        this.#database.onversionchange = () => this.#giveWay();
        this.#database.onclose = () => {
            this.#database = null;
            this.#connect();
        };
        if (this.#version) this.isCleared ||= isRaised;
        else if (isRaised) this.rows = await this.#readAll();
        else return this.#giveWay(); // another page began at the same moment
        this.#version = version;
        this.problem = '';
        this.save();
        if (document.hidden || this.isLeft) this.#letGo();
    }
    async #newestVersion() {
        await this.#ask();
        const { version } = this.#database;
        this.#letGo();
        return version;
    }
    /// True when it had a lower version before, or was not there.
    async #ask(version) {
        const asked = indexedDB.open('fourclubs', version);
        let isRaised = false;
        asked.onupgradeneeded = ({ oldVersion }) => {
            isRaised = true;
            if (oldVersion === 0) asked.result.createObjectStore('preferences');
        };
        this.#database = await this.#answer(asked);
        return isRaised;
    }
    /// Each by itself: one that the browser has lost would else hold back all.
    async #readAll() {
        const rows = this.#database.transaction('preferences').objectStore('preferences');
        const read = async key => {
            try {
                return [[key, await this.#answer(rows.get(key))]];
            } catch (problem) {
                console.error(`Preferences: "${key}" is lost: ${problem}`);
                return [];
            }
        };
        return (await Promise.all((await this.#answer(rows.getAllKeys())).map(read))).flat();
    }
    #answer(asked) {
        return new Promise((done, fail) => {
            asked.onsuccess = () => done(asked.result);
            asked.onerror = event => {
                event.preventDefault(); // else it ends the whole transaction
                fail(asked.error);
            };
        });
    }
};
