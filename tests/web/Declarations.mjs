// What Android has, and since which version, by declarations that others have made of it.

import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

const types = { V: 'void', Z: 'boolean', I: 'number', 'Ljava/lang/String;': 'string', 'Ljava/lang/Object;': 'any' };
/// Of the assembler's "Landroid/view/View$OnClickListener;" and the like.
const classOf = type => type.slice(1, -1).replace(/[/$]/g, '.');
const typeOf = type => types[type] ?? classOf(type);

export class Declarations {
    #since = new Map(); // "android.app.Activity", "android.app.Activity.recreate(): void" → version
    #values = new Map(); // "android.content.Intent.ACTION_VIEW" → value
    #parents = new Map();

    /// Comes into this folder.
    static fetch(folder) {
        const options = { cwd: folder, encoding: 'utf8' };
        const packed = execFileSync('npm', ['pack', '--loglevel=error', '@nativescript/types-android@9.1.1'], options).trim();
        const file = 'package/lib/android/android-platform-21-37-merged.d.ts';
        execFileSync('tar', ['xzf', packed, file], options);
        return new Declarations(readFileSync(join(folder, file), 'utf8'));
    }

    constructor(text) {
        const path = [];
        let since = 0;
        for (const line of text.split('\n').map(line => line.trim())) {
            const [, name, above] = line.match(/^(?:declare |export |abstract )*(?:module|class|interface) (\w+)(.*)\{$/) ?? [];
            const [, member, taken, given] = line.match(/^public (?:static |abstract )*(\w+)(?:\((.*)\))?(?:: (.*))?;$/) ?? [];
            const owner = path.join('.');
            if (name) {
                path.push(name);
                if (!/ module /.test(` ${line}`)) {
                    this.#since.set(path.join('.'), since);
                    this.#parents.set(path.join('.'), above.match(/\w+(\.\w+)+/g) ?? []);
                }
            } else if (line === '}') path.pop();
            else if (taken !== undefined) {
                const takes = taken.split(/, (?=\w+\??: )/).map(one => one.replace(/^\w+\??: /, '').replace(' | null', ''));
                this.#since.set(`${owner}.${member}(${takes}): ${given?.replace(' | null', '') ?? 'void'}`, since);
            } else if (member) this.#values.set(`${owner}.${member}`, given);
            const [, told] = line.match(/@since (\d+)/) ?? [];
            if (told) since = Number(told);
            else if (!/^\*/.test(line)) since = 0;
        }
    }

    /// Of a class, or of its method in the assembler's words, such as "finish()V". Infinity: there is none.
    since(type, method) {
        const name = classOf(type);
        if (!method) return this.#since.get(name) ?? Infinity;
        const [, called, taken, given] = method.match(/^(.*)\((.*)\)(.*)$/);
        const takes = (taken.match(/L[^;]+;|\w/g) ?? []).map(typeOf);
        const found = this.#find(name, `${called.replace('<init>', 'constructor')}(${takes}): ${typeOf(given)}`);
        return Math.max(found, this.since(type));
    }
    value(name) {
        return JSON.parse(this.#values.get(name));
    }

    #find(name, method) {
        const own = this.#since.get(`${name}.${method}`);
        if (own !== undefined || method.startsWith('constructor')) return own ?? Infinity;
        return Math.min(...(this.#parents.get(name) ?? []).map(parent => this.#find(parent, method)));
    }
}
