#!/bin/sh
# Makes a zip of the game for another computer, which needs neither .NET nor this folder: tools/pack.sh linux|windows|macos
exec dotnet run --file "$(dirname "$0")/pack.cs" -- "$@"
