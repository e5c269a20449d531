# What ./play, ./check and the tools share: `build FOLDER TARGET [CMAKE OPTION...]` brings the build in build/FOLDER up
# to date, first installing what is missing. Its words go to stderr, so that a tool's own output stays clean.

project=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)

build() {
    (cd "$project" && check_path && install_packages && configure_and_build "$@") >&2 || exit 1
}

# Ninja and CMake lose their way where a path has one of these, and would compile everything anew each time.
check_path() {
    [[ $project != *[]\'\"\`\&\;\#\*\?\<\>\|\^\\[]* ]] && return
    echo "The game can't be built in $project: please move it to a folder without quotes or other special characters."
    return 1
}

# The Debian packages of tools/packages.txt. Where none is missing, nothing is asked of apt or the network.
install_packages() {
    if ! command -v dpkg-query apt-get >/dev/null; then
        echo "This game is built with Debian's packages, and this system has no apt-get."
        return 1
    fi
    local missing as_root=()
    missing=$(comm -23 <(sort tools/packages.txt) \
        <(dpkg-query --show --showformat '${db:Status-Status} ${Package}\n' | sed -n 's/^installed //p' | sort))
    [ -z "$missing" ] && return
    if [ "$(id -u)" != 0 ]; then
        as_root=(sudo)
        if ! command -v sudo >/dev/null; then
            echo "Packages are missing, and only root can install them: apt-get install" $missing
            return 1
        fi
    fi
    local log size
    log=$(mktemp)
    "${as_root[@]}" apt-get update >"$log" 2>&1
    size=$(apt-get install -qq --print-uris --no-install-recommends $missing 2>/dev/null |
        awk '{ bytes += $3 } END { printf "%.0f", bytes / 1e6 + 0.5 }')
    echo "Installing what the game is built with, which fetches $size MB:" $missing
    if "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -qq --no-install-recommends \
        -o DPkg::Lock::Timeout=300 $missing >>"$log" 2>&1; then
        rm "$log"
        return
    fi
    cat "$log"
    rm "$log"
    echo "These packages could not be installed:" $missing
    return 1
}

configure_and_build() {
    local folder=build/$1 target=$2 home
    shift 2
    # In a copied or moved checkout lies a build of the first one's sources.
    home=$(sed -n 's/^CMAKE_HOME_DIRECTORY:INTERNAL=//p' "$folder/CMakeCache.txt" 2>/dev/null)
    [ "$home" -ef . ] || rm -rf "$folder"
    [ -f "$folder/build.ninja" ] || cmake -S . -B "$folder" -G Ninja "$@" && ninja -C "$folder" "$target"
}
