#!/usr/bin/env bash
# bench/upsets.sh [SCENE...]: each scene goes to the background and back, and its window changes in mid-play.
# Says what went wrong; the pictures after each change are left in build/upsets.
cd "$(dirname "$0")/.." || exit 1
export program=${FOURCLUBS:-build/fast/fourclubs} folder=build/upsets
mkdir -p $folder

upset() {
    "$program" --scene "$1" --stay --offscreen --seed 1 --size 1280x720 \
        --pause 3 --resize 9=1024x768 --picture "9.5=$folder/$1.narrow.png" \
        --pause 10 --resize 10.5=1560x720 --picture "12=$folder/$1.wide.png" 2>&1 | sed "s/^/$1: /"
    # the same again and again, under a careless hand
    local upsets=() sizes=(1024x768 2340x1080 1280x720)
    for ((at = 2; at < 120; at += 7)); do upsets+=(--pause "$at" --resize "$((at + 3))=${sizes[at % 3]}"); done
    "$program" --scene "$1" --stay --offscreen --seed 1 --play-alone --seconds 120 "${upsets[@]}" 2>&1 | sed "s/^/$1: /"
    ((PIPESTATUS[0] == 0)) || echo "$1: ended badly"
}
export -f upset

scenes=${*:-$(basename -s .json content/scenes/* | grep -vE 'Showroom|Init|Loading|Sheet|Soon|VideoPlayer')}
xargs -n1 -P3 bash -c 'upset "$0"' <<<"$scenes"
