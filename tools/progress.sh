# For scripts to source.

# `take_turns FILE OTHER`: of the scripts that name the same file, one at a time goes on from here, until it ends. The next one
# says that it waits for OTHER.
take_turns() {
    exec 9>"$1"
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
