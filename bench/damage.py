#!/usr/bin/env python3
"""bench/damage.py [PATTERN]: damages each kind of saved value in turn, in several ways, and opens its scene.

The game must go on without an error, name the key in a warning and keep the text as "KEY.damaged", and no
other value may be lost. A value that was not read meanwhile must be as it was; such ones are listed.
"""
import json, os, re, sqlite3, subprocess, sys, tempfile
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

program = os.environ.get("FOURCLUBS", Path(__file__).resolve().parent.parent / "build/fast/fourclubs")


def record(**fields):
    return json.dumps(fields, separators=(",", ":"))


picture = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg=="
dolls = record(CharactersSkins=[
    {"_id": id, "_name": "Ana", "_skinSlots": [{"_slot": 0, "SkinName": "body/light"}]} for id in (0, 1)])
scores = record(Scores=[{"OwnerName": "Yuna", "Result": result, "<GUID>k__BackingField": "g"} for result in (9, 7)])
videos = record(_clips=[{
    "_id": id, "_dataActions": [{"Id": 1, "Position": {"x": 0, "y": 0}, "State": True, "Time": 0}], "_dollData": [],
    "_clipSpriteString": "", "_clipTime": 5} for id in (0, 1)])

# The scene that reads it, and a sound value of each kind.
kinds = {
    "MainMenu": {"CurrentLanguage": 10, "KOZMainVolume": 0.5, "kozgroupvolumeFX": 0.5, "kozgroupmutedMUSIC": 0,
                 "vibroEnabled": 1, "typesadsavailable": 0},
    "SportClubLocation": {
        "ResourceCount-Diamonds": 500, "ResourcePrevCount-Diamonds": 490,
        "ResourceGUID-Diamonds": "01234567-0123-0123-0123-0123456789ab",
        "SpotClubLocationTutorial": 1, "SetDollInLocationTutorial": 1, "WaterClubLocationTutorial": 1,
        "Characters_first_time_creatorSportClubLocation": 1, "CharacterAvailability_Yuna": 1,
        "LocationCharactersSkins_SPORT_CLUB": dolls, "LocationOnSceneAvatarsSkins_SPORT_CLUB": dolls,
        "LocationOnSceneMastersSkins_SPORT_CLUB": record(Masters=["Yuna"])},
    "WaterClubLocation": {"ActivitiesData_WATER_CLUB": record(
        ActivitiesData=[{"takerIndex": 1, "skin": "shoes/blue_sandal", "itemType": 7, "takerType": 76}])},
    "RurerEdarLocation": {"DanceClubPhoto": picture},
    "DrawClubLocation": {"POSTERS_HOLDER": record(Posters=[{"ID": id, "Base64": picture} for id in (0, 1)])},
    "Soccer": {"Soccer_Difficulty": 0.5},
    "StackJump": {"STACK_JUMP_RECORD": 12, "STACK_JUMP_TUTORIAL": 1, "StackJump_Score": scores},
    "ShowroomEndPanels": {"DiamondsAccrualEffect_shows": 3},
    "WaterSlide": {"WaterSlide_tracks": 1},
    "Snake": {"SnakeCount": 6},
    "MusicVideo": {"DanceVideos": videos},
    "RurerEdar_ConnectPair": {"ConnectPair_Tutorial": 1},
    "ColorsInOrder2": {"ColorsInOrder2Difficulty": 8},
    "NumbersPainting_SelectPicture": {
        "NumbersPainting_Tutorial": 1, "VUB_NumberColoring_Image_0": picture},
    "NumbersPainting": {"VUB_NumberColoring_Layers_0": "", "VUB_NumberColoring_IsCompleted_0": 0,
                        "NumbersPainting_Booster_Count_Bomb": 2},
}
# Where the value is read only later, the automatic player plays so many seconds.
played = {"ShowroomEndPanels": 20, "Soccer": 15, "StackJump": 120, "Snake": 60, "MusicVideo": 30, "NumbersPainting": 10}
copy_of_dolls = "LocationOnSceneAvatarsSkins_SPORT_CLUB"  # it follows the dolls themselves
sound = {key: value for values in kinds.values() for key, value in values.items()}


def damages(value):
    yield from ("\x01g@rb{age\"", "", "[1,{}]", -(2**40), 1e30)
    if isinstance(value, str) and len(value) > 10:
        yield value[: len(value) * 2 // 3]
    if str(value).startswith("{"):
        yield from (re.sub(r":\d+", f":{number}", value) for number in (2**31 - 1, -7, '"x"'))
        yield re.sub(r'"(Yuna|body/light|shoes/blue_sandal|iVBOR)', '"x', value)


def play(scene, values):
    with tempfile.TemporaryDirectory() as folder:
        store = sqlite3.connect(f"{folder}/store.db")
        store.execute("create table preferences(key text primary key, value)")
        store.executemany("insert into preferences values(?, ?)", values.items())
        store.commit()
        how = ["--play-alone", "--seconds", str(played[scene])] if scene in played else ["--seconds", "2"]
        game = subprocess.run(
            [program, "--scene", scene, "--store", f"{folder}/store.db", "--offscreen", "--stay", "--seed", "1", *how],
            capture_output=True, text=True, errors="replace", timeout=300)
        return game, dict(store.execute("select key, value from preferences"))


def judge(scene, key, damaged, usual):
    game, after = play(scene, sound | {key: damaged})
    if game.returncode or re.search("^(error|exception)", game.stderr, re.M):
        return f"FAULT: status {game.returncode}, {game.stderr[:300]}"
    others = sound.keys() - {key, copy_of_dolls}
    if lost := [other for other in others if usual.get(other) == sound[other] != after.get(other)]:
        return f"FAULT: also changed {lost}"
    kept = after.get(f"{key}.damaged")
    if kept is not None and f'"{key}"' in game.stderr:
        return "kept" if kept == damaged or not isinstance(damaged, str) else f"FAULT: kept as {kept!r}"
    if key == copy_of_dolls and after.get(key) == usual.get(key):
        return "written anew"
    if key.endswith("_Score") and '"Result":2147483647' not in after[key]:
        return "a list like any other, and played on"
    if after.get(key) == damaged:
        return "left, with a warning" if "warning" in game.stderr else "left"
    return f"FAULT: became {after.get(key)!r:.80} without a word"


faults = 0
with ThreadPoolExecutor(3) as pool:
    for scene, values in kinds.items():
        keys = [key for key in values if re.search(sys.argv[1] if sys.argv[1:] else "", key)]
        usual = play(scene, sound)[1] if keys else {}
        if mistaken := [key for key in usual if key.endswith(".damaged")]:
            print(scene, "takes sound values for damaged:", mistaken)
        for key in keys:
            cases = [damaged for damaged in damages(values[key]) if damaged != values[key]]
            results = list(pool.map(lambda damaged: judge(scene, key, damaged, usual), cases))
            print(f"{key}: {results.count('kept')} of {len(cases)} kept", flush=True)
            for damaged, result in zip(cases, results):
                faults += result.startswith("FAULT")
                if result != "kept":
                    print(f"    {damaged!r:.60}: {result}")
sys.exit(faults > 0)
