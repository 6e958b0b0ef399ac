#!/usr/bin/env python3
"""Measures every baked sound: bench/sounds.py [--all] [FOLDER]. Run it from the project folder."""
import array, concurrent.futures, glob, math, re, subprocess, sys, tempfile

NEAR = 441  # samples on each side of a seam that it is compared with
BATCH = 40  # files for one run of ffmpeg, which is slow to start
# Loudness as broadcasters measure it (LUFS), without the lows that a tablet does not play:
# of speech, loops and long pieces as a whole, of what strikes and rings out in its loudest 0.4 s.
METER = "adelay=400:all=1,apad=pad_dur=0.4,highpass=200:poles=1,ebur128@{}=framelog=info,anullsink"


def members(folder):
    """The name and the text of each member of the folder's files."""
    for file in glob.glob(f"content/{folder}/*.json"):
        text = open(file).read()
        indent = re.search(r'^( +)"', text, re.M)[1]
        parts = re.split(f'^{indent}"([^"]+)":', text, flags=re.M)
        yield from zip(parts[1::2], parts[2::2])


def sounds(folder):
    for name, text in [*members("sounds"), *members("music")]:
        level = re.search(r'"level": ([\d.]+)', text)
        tune = '"chords"' in text
        loops = '"loop": false' not in text if tune else '"repeats"' in text
        kind = "effects" if not tune else "tunes" if loops else "notes"  # notes: all music that is played once
        yield {"file": f"{folder}/NonLanguage/{name}.ogg", "name": name, "kind": kind, "loops": loops,
               "level": float(level[1]) if level else 1}
    for file in glob.glob(f"{folder}/MultiLanguage/*/*.ogg"):
        kind, name = file[:-4].split("/")[-2:]
        yield {"file": file, "name": name, "kind": kind, "loops": False, "level": 1}


def measure(rows):
    with tempfile.TemporaryDirectory() as work:
        command = ["ffmpeg", "-nostdin", "-nostats"]
        for i, row in enumerate(rows):
            command += ["-i", row["file"], "-filter_complex", f"[{i}]asplit[out{i}][m{i}];[m{i}]" + METER.format(i),
                        "-map", f"[out{i}]", "-f", "f32le", f"{work}/{i}"]
        log = subprocess.run(command, capture_output=True, check=True, text=True).stderr
        for i, row in enumerate(rows):
            rate, layout = re.search(rf"Stream #{i}:0: Audio: vorbis, (\d+) Hz, (\w+)", log).groups()
            samples = array.array("f", open(f"{work}/{i}", "rb").read())
            left = samples[::2] if layout == "stereo" else samples
            seam = left[-NEAR:] + left[:NEAR]
            steps = [abs(b - a) for a, b in zip(seam, seam[1:])]
            step = steps.pop(len(steps) // 2)
            seconds = len(left) / int(rate)
            readings = re.findall(rf"\[ebur128@{i} @.* M: *(\S+) .* I: *(\S+)", log)
            short = row["kind"] in ("effects", "notes") and not row["loops"] and seconds < 6
            lufs = max(float(moment) for moment, _ in readings) if short else float(readings[-1][1])
            silence = sum(next(k for k, x in enumerate(end) if abs(x) > 0.002) for end in (left, reversed(left)))
            # What the text's own "level" asks for is taken out. A click is a step larger than all near it.
            row.update(lufs=lufs - 20 * math.log10(row["level"]), peak=max(max(samples), -min(samples)),
                       seconds=seconds, silence=silence / int(rate),
                       seam=step / max(*steps, 0.002), ends=max(abs(left[0]), abs(left[-1])))


rows = list(sounds(next((word for word in sys.argv[1:] if word != "--all"), "build/content/sounds")))
with concurrent.futures.ThreadPoolExecutor() as pool:
    list(pool.map(measure, (rows[i:i + BATCH] for i in range(0, len(rows), BATCH))))
rows.sort(key=lambda row: (row["kind"], row["lufs"]))
if "--all" in sys.argv:
    for row in rows:
        print("{kind:8} {lufs:6.1f} LUFS  level {level:.2f}  peak {peak:.2f} {seconds:6.2f} s  silent ends {silence:.2f} s ".format(**row),
              f"seam {row['seam']:.3f}" if row["loops"] else f"ends {row['ends']:.3f}", row["name"])
print("kind     count  LUFS: least    5 % median   95 %   most   peak  loops  seam (over 1 clicks)  first or last sample")
for kind in sorted({row["kind"] for row in rows}):
    these = [row for row in rows if row["kind"] == kind]
    lufs, seams = [row["lufs"] for row in these], [row["seam"] for row in these if row["loops"]]
    print(f"{kind:8} {len(these):5}      ", *(f"{lufs[round(at * (len(lufs) - 1))]:6.1f}" for at in (0, 0.05, 0.5, 0.95, 1)),
          f"{max(row['peak'] for row in these):6.2f} {len(seams):6} {max(seams, default=0):21.2f}",
          f"{max((row['ends'] for row in these if not row['loops']), default=0):21.3f}")
