#!/bin/sh
# Mixes the sound of the intro from the game's own sounds. Needs sox with its Ogg format.
set -eu
cd "$(dirname "$0")"/../../assets
work=$(mktemp -d)
trap 'rm -r "$work"' EXIT

# at SECONDS VOLUME EFFECT: heard at that moment of the film
at() { sox -v "$2" "sounds/effects/$3.ogg" -r 44100 -c 2 "$work/$1-$3.wav" pad "$1"; }

sox -v 0.55 sounds/music/home_ambient.ogg -r 44100 -c 2 "$work/music.wav" trim 0 10.2 fade t 1.5 10.2 2 pad 2.8
at 0.7 0.8 portal_opens
at 1.9 0.9 ship_flies_by
at 5.95 0.8 letter_back
at 7.5 0.8 prize_appears_1
at 8 0.8 prize_appears_2
at 8.5 0.8 prize_appears_3
at 9 0.8 prize_appears_4
at 9.4 0.9 zubo_cheers
at 9.9 0.8 level_up
sox -m -v 1 "$work"/*.wav -C 4 videos/intro_movie.ogg trim 0 13 fade t 0 13 0.6 norm -2
