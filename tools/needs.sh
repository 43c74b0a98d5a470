#!/bin/sh
# Looks for what the system has to bring: what every build needs, and each PROGRAM=PACKAGE that is named.
# Installs what is missing where that can be done, else says what it is.
set -eu
missing=

if ! command -v dotnet >/dev/null; then
    echo "The .NET 10 SDK is missing: https://dotnet.microsoft.com/download" >&2
    exit 1
fi
if [ "$(uname)" = Linux ]; then
    /sbin/ldconfig -p | grep -q libicuuc || missing="$missing ^libicu[0-9]*$"
    /sbin/ldconfig -p | grep -q -e libXext.so.6 -e libwayland-client.so.0 || missing="$missing libxext6"
fi
for pair; do
    command -v "${pair%=*}" >/dev/null || missing="$missing ${pair#*=}"
done
[ -n "$missing" ] || exit 0

if [ "$(id -u)" = 0 ] && command -v apt-get >/dev/null; then
    echo "Installing$missing ..." >&2
    apt-get update -qq
    DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >/dev/null
else
    echo "This machine lacks$missing. On Debian or Ubuntu: sudo apt-get install$missing" >&2
    exit 1
fi
