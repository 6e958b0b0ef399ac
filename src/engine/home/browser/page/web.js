'use strict';
// For WebRequest.cpp.

const Web = {
    silentTime: 30, // s without a single byte until a request is given up
    running: new Map(),

    /// The game knows the request by `state`, and hears at once of all that comes. Headers are lines.
    async get(state, url, headers) {
        const control = new AbortController(), parts = [];
        this.running.set(state, control);
        let size = 0, problem = '', timer;
        const beGivenUpLater = () => {
            clearTimeout(timer);
            timer = setTimeout(() => control.abort(new Error('the server is silent')), this.silentTime * 1000);
        };
        try {
            if (!/^https?:/i.test(url)) throw new Error('this is no URL of the web');
            beGivenUpLater();
            const answer = await fetch(url, {
                headers: headers.split('\n').filter(Boolean).map(line => line.match(/(.*?): (.*)/).slice(1)),
                signal: control.signal,
                cache: 'no-store',
                credentials: 'omit',
                referrerPolicy: 'no-referrer',
            });
            const lines = [...answer.headers].map(([name, value]) => `${name}: ${value}\n`);
            _OnWebAnswer(state, answer.status, allocateUTF8(lines.join('')));
            const whole = Number(answer.headers.get('Content-Length'));
            const reader = answer.body?.getReader();
            for (let part; reader && !(part = await reader.read()).done; ) {
                beGivenUpLater();
                parts.push(part.value);
                size += part.value.length;
                if (whole) _OnWebProgress(state, Math.min(size / whole, 1)); // packed, it may be less than comes out
            }
            if (!answer.ok) problem = `HTTP ${answer.status} ${answer.statusText}`;
        } catch (fault) {
            problem = fault.message;
        }
        clearTimeout(timer);
        this.running.delete(state);
        const bytes = _malloc(size);
        parts.reduce((place, part) => (HEAPU8.set(part, place), place + part.length), bytes);
        _OnWebEnd(state, allocateUTF8(problem), bytes, size);
    },
    abort(state) {
        this.running.get(state)?.abort();
    },
};
