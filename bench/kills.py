#!/usr/bin/env python3
"""bench/kills.py [KILLS [SEED]]: kills the game again and again while it plays alone, always on one store.

After each kill the store must hold every value that the log told before the last frame that was shown, or a
newer one. Each start must be free of warnings and errors. The store is left in build/kills.
"""
import collections, os, random, re, shutil, sqlite3, subprocess, sys, time
from pathlib import Path

project = Path(__file__).resolve().parent.parent
program = os.environ.get("FOURCLUBS", project / "build/fast/fourclubs")
folder = Path(os.environ.get("FOLDER", project / "build/kills"))
store = folder / "store.db"
longest_life = 4  # s on the wall from when its scene begins to load; in that time it plays for minutes
diamonds = "ResourceCount-Diamonds"
lessons = ["SpotClubLocationTutorial", "SetDollInLocationTutorial", "WaterClubLocationTutorial"]

scenes = sorted(file.stem for file in (project / "content/scenes").glob("*.json"))
clubs = [scene for scene in scenes if scene.endswith("Location")]
games = [scene for scene in scenes if not re.search("Location|Showroom|Init|Loading|Sheet|Soon|VideoPlayer", scene)]


def as_logged(value):
    text = str(value)
    return f"({len(text.encode())} letters)" if len(text.encode()) > 40 or "\n" in text else text


def is_same(logged, value):
    return abs(float(logged) - value) < 1e-5 if isinstance(value, float) else logged == as_logged(value)


def read_store():
    """From a copy: the next game shall find the files as the kill left them."""
    for file in folder.glob("copy.db*"):
        file.unlink()
    for ending in ("", "-wal"):
        if os.path.exists(f"{store}{ending}"):
            shutil.copy(f"{store}{ending}", folder / f"copy.db{ending}")
    copy = sqlite3.connect(folder / "copy.db")
    assert copy.execute("pragma integrity_check").fetchone() == ("ok",)
    values = dict(copy.execute("select key, value from preferences"))
    copy.close()
    return values


def play_until_killed(scene, seed, life):
    with open(folder / "log", "w") as log:
        game = subprocess.Popen(
            [program, "--scene", scene, "--store", store, "--seed", str(seed), "--offscreen", "--play-alone",
             "--stay", "--log", "--seconds", "1000000"], stderr=log)
        while game.poll() is None and "Load target scene" not in (folder / "log").read_text(errors="replace"):
            time.sleep(0.02)
        time.sleep(life)
        game.kill()
    lines = (folder / "log").read_text(errors="replace").split("\n")[:-1]
    return lines if game.wait() == -9 else lines + [f"error: it ended by itself, status {game.returncode}"]


def allowed_values(before, lines):
    """For each key: what was last shown, and all that was written after that."""
    allowed = collections.defaultdict(lambda: ["(gone)"], {key: [as_logged(v)] for key, v in before.items()})
    for line in lines:
        if change := re.match(r'Store: "(.*?)" = (.*)', line):
            key, value = change.groups()
            if key == diamonds:
                counts["payments" if int(value) < int(allowed[key][-1]) else "gains"] += 1
            elif allowed[key][-1] == "(gone)" and re.match("Content Item|CharacterAvailability", key):
                counts["things bought"] += 1
            counts["values saved"] += 1
            allowed[key].append(value)
        elif line == "Store: shown":
            for values in allowed.values():
                del values[:-1]
    return allowed


kills = int(sys.argv[1]) if len(sys.argv) > 1 else 200
chance = random.Random(int(sys.argv[2]) if len(sys.argv) > 2 else 1)
counts = collections.Counter()
shutil.rmtree(folder, ignore_errors=True)
folder.mkdir(parents=True)
new = sqlite3.connect(store)  # a rich child who has had her lessons
new.execute("create table preferences(key text primary key, value)")
new.executemany("insert into preferences values(?, ?)", [(diamonds, 20000)] + [(key, 1) for key in lessons])
new.commit()
new.close()

saved = read_store()
for kill in range(kills):
    scene = chance.choice(games if kill % 2 else clubs)
    lines = play_until_killed(scene, chance.randrange(10**6), chance.uniform(0, longest_life))
    allowed, saved = allowed_values(saved, lines), read_store()
    faults = [line for line in lines if re.match("warning|error|exception", line)]
    for key in allowed.keys() | saved.keys():
        found = saved.get(key, "(gone)")
        if not any(value == found or value != "(gone)" and is_same(value, found) for value in allowed[key]):
            faults.append(f'"{key}" is {as_logged(found)}, but {allowed[key][0]} was shown')
    for fault in faults:
        print(f"kill {kill}, {scene}: {fault}", flush=True)
    counts.update({"kills": 1, "faults": len(faults)})
    if counts["kills"] % 20 == 0:
        print(dict(counts), len(saved), "keys", flush=True)
sys.exit(counts["faults"] > 0)
