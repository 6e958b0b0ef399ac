# For scripts to source.

[[ $(pwd -P) != *['][#;$"\|<>*?']* ]] ||
    { echo "Rename the folder $(pwd -P): CMake can't build in one with any of"' [ ] # ; $ " \ | < > * ?' >&2; exit 1; }

# An account without a home folder of its own, as in a container, keeps its caches here.
[ -w "${HOME:-}" ] || export HOME=$PWD/build/home

# Ends a script that can't write in the project.
not_ours() {
    echo "Some of this folder belongs to another account, such as root. Make a clone of your own, or let it run this:" \
        "chown -R $(id -u) ${PWD@Q}" >&2
    exit 1
}

# `take_turns FILE OTHER`: of the scripts that name the same file, one at a time goes on from here, until it ends. The next one
# says that it waits for OTHER.
take_turns() {
    { mkdir -p "${1%/*}" && exec 9>"$1"; } 2>/dev/null || not_ours
    flock --nonblock 9 && return
    echo "Waiting for $2." >&2
    flock 9
}

# `with_progress TELL COMMAND...` runs the command; meanwhile a terminal shows what the function TELL prints, on one line
# that is wiped at the end. Anywhere else it shows nothing.
with_progress() {
    local tell=$1 teller status=0
    shift
    [ -t 2 ] && [ "${TERM:-}" != dumb ] || { "$@"; return; }
    # The terminal is told not to wrap, or a narrow one would fill with lines.
    while kill -0 $$ 2>/dev/null; do
        printf '\r\e[?7l%s\e[K\e[?7h' "$("$tell" 2>/dev/null)" >&2
        sleep 0.3
    done &
    teller=$!
    "$@" || status=$?
    kill "$teller" 2>/dev/null || true
    wait "$teller" 2>/dev/null || true
    printf '\r\e[K' >&2
    return "$status"
}

# `what_failed LOG` shows what went wrong. The lines of CMake and Ninja on their own work, and the long compiler calls, say
# nothing to a reader, but for a name that Ninja doesn't know.
what_failed() {
    awk 'sub(/^ninja: error: unknown/, "Unknown") { print; next }
         /^(\[[0-9]+\/[0-9]+\]|ninja: |-- )/ { next } /^FAILED: / { getline; next } { gsub("\\.\\./\\.\\./", ""); print }' "$1" |
        head -n 80 >&2 || true
}
