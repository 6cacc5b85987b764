/** The chords of the library in the notation of chord_notation.ts, written by scripts/make_chords.ts. */
export const chordTable = `
maj triad
E 5 4 2 x x x
A x 12 11 9 x x
D x x 7 6 5 x
G x x x 2 2 0
E/1 9 7 7 x x x
A/1 x 4 2 2 x x
D/1 x x 11 9 10 x
G/1 x x x 6 5 5
E/2 12 12 11 x x x
A/2 x 7 7 6 x x
D/2 x x 2 2 2 x
G/2 x x x 9 10 9

maj spreadTriad
E 5 x x x 5 9, 5 x x 6 5 x, 5 x x 9 x 9, 5 x 2 6 x x, 5 x 2 x 2 x, 5 7 x x x 9, 5 4 x x 5 x, 5 7 x 6 x x
A x 0 x x 2 0, x 12 x 9 x 9, x 12 11 x x 12, x 0 2 x 2 x
D x x 7 x 5 9, x x 7 9 x 9
E/1 9 x x x 5 5, 9 x x 9 10 x, 9 x x 9 x 5, 9 x 7 9 x x, 9 x 7 x 5 x, 9 7 x x x 5, 9 7 x x 10 x, 9 12 x 9 x x
A/1 x 4 x x 5 5, x 4 x 2 5 x, x 4 x 2 x 0, x 4 2 x x 5, x 4 7 x 5 x
D/1 x x 11 x 10 12, x x 11 14 x 12
E/2 12 x x x 10 9, 0 x x 2 2 x, 12 x 11 14 x x, 12 x 11 x 10 x, 12 12 x x x 9, 0 0 x x 2 x, 0 4 x 2 x x
A/2 x 7 x x 10 9, x 7 x 6 10 x, x 7 x 6 x 5, x 7 7 x x 9, x 7 11 x 10 x
D/2 x x 2 x 2 5, x x 2 6 x 5

maj6 shell
E 5 4 4 x x x, 5 x 4 6 x x
A x 12 11 11 x x, x 12 x 11 14 x
D x x 7 6 7 x, x x 7 x 7 9
G x x x 2 2 2

maj6 drop2
E 5 7 4 6 x x
A x 12 14 11 14 x
D x x 7 9 7 9
E/1 9 9 7 9 x x
A/1 x 4 4 2 5 x
D/1 x x 11 11 10 12
E/2 12 12 11 11 x x
A/2 x 7 7 6 7 x
D/2 x x 2 2 2 2
E/3 2 4 2 2 x x
A/3 x 9 11 9 10 x
D/3 x x 4 6 5 5

maj6 drop3
E 5 x 4 6 5 x
A x 12 x 11 14 12
E/1 9 x 7 9 7 x
A/1 x 4 x 2 5 2
E/2 12 x 11 11 10 x
A/2 x 7 x 6 7 5
E/3 2 x 2 2 2 x
A/3 x 9 x 9 10 9

maj6 drop24
E 5 7 x 6 7 x
A x 0 2 x 2 2
E/1 9 9 x 9 10 x
A/1 x 4 4 x 5 5
E/2 12 12 x 11 14 x
A/2 x 7 7 x 7 9
E/3 2 4 x 2 5 x
A/3 x 9 11 x 10 12

maj7 shell
E 5 4 6 x x x, 5 x 6 6 x x
A x 12 11 13 x x, x 12 x 13 14 x
D x x 7 6 9 x, x x 7 x 9 9
G x x x 2 2 4

maj7 drop2
E 5 7 6 6 x x
A x 0 2 1 2 x
D x x 7 9 9 9
E/1 9 11 7 9 x x
A/1 x 4 6 2 5 x
D/1 x x 11 13 10 12
E/2 12 12 11 13 x x
A/2 x 7 7 6 9 x
D/2 x x 2 2 2 4
E/3 4 4 2 2 x x
A/3 x 11 11 9 10 x
D/3 x x 6 6 5 5

maj7 drop3
E 5 x 6 6 5 x
A x 12 x 13 14 12
E/1 9 x 7 9 9 x
A/1 x 4 x 2 5 4
E/2 12 x 11 13 10 x
A/2 x 7 x 6 9 5
E/3 4 x 2 2 2 x
A/3 x 11 x 9 10 9

maj7 drop24
E 5 7 x 6 9 x
A x 0 2 x 2 4
E/1 9 11 x 9 10 x
A/1 x 4 6 x 5 5
E/2 0 0 x 1 2 x
A/2 x 7 7 x 9 9
E/3 4 4 x 2 5 x
A/3 x 11 11 x 10 12

min triad
E 5 3 2 x x x
A x 12 10 9 x x
D x x 7 5 5 x
G x x x 2 1 0
E/1 8 7 7 x x x
A/1 x 3 2 2 x x
D/1 x x 10 9 10 x
G/1 x x x 5 5 5
E/2 12 12 10 x x x
A/2 x 7 7 5 x x
D/2 x x 2 2 1 x
G/2 x x x 9 10 8

min spreadTriad
E 5 x x x 5 8, 5 x x 5 5 x, 5 x x 9 x 8, 5 x 2 5 x x, 5 x 2 x 1 x, 5 7 x x x 8, 5 3 x x 5 x, 5 7 x 5 x x
A x 0 x x 1 0, x 12 x 9 13 x, x 12 x 9 x 8, x 12 10 x x 12, x 0 2 x 1 x
D x x 7 x 5 8, x x 7 9 x 8
E/1 8 x x x 5 5, 8 x x 9 10 x, 8 x x 9 x 5, 8 x 7 9 x x, 8 x 7 x 5 x, 8 7 x x x 5, 8 7 x x 10 x, 8 12 x 9 x x
A/1 x 3 x x 5 5, x 3 x 2 5 x, x 3 x 2 x 0, x 3 2 x x 5, x 3 7 x 5 x
D/1 x x 10 x 10 12, x x 10 14 x 12
E/2 12 x x x 10 8, 0 x x 2 1 x, 12 x 10 14 x x, 12 x 10 x 10 x, 12 12 x x x 8, 0 0 x x 1 x, 0 3 x 2 x x
A/2 x 7 x x 10 8, x 7 x 5 x 5, x 7 7 x x 8, x 7 10 x 10 x
D/2 x x 2 x 1 5, x x 2 5 x 5

min6 shell
E 5 3 4 x x x, 5 x 4 5 x x
A x 12 10 11 x x, x 12 x 11 13 x
D x x 7 5 7 x, x x 7 x 7 8
G x x x 2 1 2

min6 drop2
E 5 7 4 5 x x
A x 12 14 11 13 x
D x x 7 9 7 8
E/1 8 9 7 9 x x
A/1 x 3 4 2 5 x
D/1 x x 10 11 10 12
E/2 12 12 10 11 x x
A/2 x 7 7 5 7 x
D/2 x x 2 2 1 2
E/3 2 3 2 2 x x
A/3 x 9 10 9 10 x
D/3 x x 4 5 5 5

min6 drop3
E 5 x 4 5 5 x
A x 12 x 11 13 12
E/1 8 x 7 9 7 x
A/1 x 3 x 2 5 2
E/2 12 x 10 11 10 x
A/2 x 7 x 5 7 5
E/3 2 x 2 2 1 x
A/3 x 9 x 9 10 8

min6 drop24
E 5 7 x 5 7 x
A x 0 2 x 1 2
E/1 8 9 x 9 10 x
A/1 x 3 4 x 5 5
E/2 12 12 x 11 13 x
A/2 x 7 7 x 7 8
E/3 2 3 x 2 5 x
A/3 x 9 10 x 10 12

min7 shell
E 5 3 5 x x x, 5 x 5 5 x x
A x 12 10 12 x x, x 12 x 12 13 x
D x x 7 5 8 x, x x 7 x 8 8
G x x x 2 1 3

min7 drop2
E 5 7 5 5 x x
A x 0 2 0 1 x
D x x 7 9 8 8
E/1 8 10 7 9 x x
A/1 x 3 5 2 5 x
D/1 x x 10 12 10 12
E/2 12 12 10 12 x x
A/2 x 7 7 5 8 x
D/2 x x 2 2 1 3
E/3 3 3 2 2 x x
A/3 x 10 10 9 10 x
D/3 x x 5 5 5 5

min7 drop3
E 5 x 5 5 5 x
A x 12 x 12 13 12
E/1 8 x 7 9 8 x
A/1 x 3 x 2 5 3
E/2 12 x 10 12 10 x
A/2 x 7 x 5 8 5
E/3 3 x 2 2 1 x
A/3 x 10 x 9 10 8

min7 drop24
E 5 7 x 5 8 x
A x 0 2 x 1 3
E/1 8 10 x 9 10 x
A/1 x 3 5 x 5 5
E/2 0 0 x 0 1 x
A/2 x 7 7 x 8 8
E/3 3 3 x 2 5 x
A/3 x 10 10 x 10 12

dom7 shell
E 5 4 5 x x x, 5 x 5 6 x x
A x 12 11 12 x x, x 12 x 12 14 x
D x x 7 6 8 x, x x 7 x 8 9
G x x x 2 2 3

dom7 drop2
E 5 7 5 6 x x
A x 0 2 0 2 x
D x x 7 9 8 9
E/1 9 10 7 9 x x
A/1 x 4 5 2 5 x
D/1 x x 11 12 10 12
E/2 12 12 11 12 x x
A/2 x 7 7 6 8 x
D/2 x x 2 2 2 3
E/3 3 4 2 2 x x
A/3 x 10 11 9 10 x
D/3 x x 5 6 5 5

dom7 drop3
E 5 x 5 6 5 x
A x 12 x 12 14 12
E/1 9 x 7 9 8 x
A/1 x 4 x 2 5 3
E/2 12 x 11 12 10 x
A/2 x 7 x 6 8 5
E/3 3 x 2 2 2 x
A/3 x 10 x 9 10 9

dom7 drop24
E 5 7 x 6 8 x
A x 0 2 x 2 3
E/1 9 10 x 9 10 x
A/1 x 4 5 x 5 5
E/2 0 0 x 0 2 x
A/2 x 7 7 x 8 9
E/3 3 4 x 2 5 x
A/3 x 10 11 x 10 12

dom7Sus4 shell
E 5 5 5 x x x, 5 x 5 7 x x
A x 12 12 12 x x, x 12 x 12 15 x
D x x 7 7 8 x, x x 7 x 8 10
G x x x 2 3 3

dom7Sus4 drop2
E 5 7 5 7 x x
A x 0 2 0 3 x
D x x 7 9 8 10
E/1 10 10 7 9 x x
A/1 x 5 5 2 5 x
D/1 x x 12 12 10 12
E/2 12 12 12 12 x x
A/2 x 7 7 7 8 x
D/2 x x 2 2 3 3
E/3 3 5 2 2 x x
A/3 x 10 12 9 10 x
D/3 x x 5 7 5 5

dom7Sus4 drop3
E 5 x 5 7 5 x
A x 12 x 12 15 12
E/1 10 x 7 9 8 x
A/1 x 5 x 2 5 3
E/2 12 x 12 12 10 x
A/2 x 7 x 7 8 5
E/3 3 x 2 2 3 x
A/3 x 10 x 9 10 10

dom7Sus4 drop24
E 5 7 x 7 8 x
A x 0 2 x 3 3
E/1 10 10 x 9 10 x
A/1 x 5 5 x 5 5
E/2 0 0 x 0 3 x
A/2 x 7 7 x 8 10
E/3 3 5 x 2 5 x
A/3 x 10 12 x 10 12

dim triad
E 5 3 1 x x x
A x 12 10 8 x x
D x x 7 5 4 x
G x x x 14 13 11
E/1 8 6 7 x x x
A/1 x 3 1 2 x x
D/1 x x 10 8 10 x
G/1 x x x 5 4 5
E/2 11 12 10 x x x
A/2 x 6 7 5 x x
D/2 x x 1 2 1 x
G/2 x x x 8 10 8

dim spreadTriad
E 5 x x x 4 8, 5 x x 5 4 x, 5 x x 8 x 8, 5 x 1 5 x x, 5 x 1 x 1 x, 5 6 x x x 8, 5 3 x x 4 x, 5 6 x 5 x x
A x 12 x x 13 11, x 12 x 8 x 8, x 12 10 x x 11, x 0 1 x 1 x
D x x 7 x 4 8, x x 7 8 x 8
E/1 8 x x x 4 5, 8 x x 8 10 x, 8 x x 8 x 5, 8 x 7 8 x x, 8 x 7 x 4 x, 8 6 x x x 5, 8 6 x x 10 x, 8 12 x 8 x x
A/1 x 3 x x 4 5, x 3 x 2 4 x, x 15 x 14 x 11, x 3 1 x x 5, x 3 7 x 4 x
D/1 x x 10 x 10 11, x x 10 14 x 11
E/2 11 x x x 10 8, 11 x x 14 13 x, 11 x 10 14 x x, 11 x 10 x 10 x, 11 12 x x x 8, 11 12 x x 13 x, 11 15 x 14 x x
A/2 x 6 x x 10 8, x 6 x 5 x 5, x 6 7 x x 8, x 6 10 x 10 x
D/2 x x 1 x 1 5, x x 1 5 x 5

dim7 drop2
E 5 6 4 5 x x
A x 12 13 11 13 x
D x x 7 8 7 8
E/1 8 9 7 8 x x
A/1 x 3 4 2 4 x
D/1 x x 10 11 10 11
E/2 11 12 10 11 x x
A/2 x 6 7 5 7 x
D/2 x x 1 2 1 2
E/3 2 3 1 2 x x
A/3 x 9 10 8 10 x
D/3 x x 4 5 4 5

dim7 drop3
E 5 x 4 5 4 x
A x 12 x 11 13 11
E/1 8 x 7 8 7 x
A/1 x 3 x 2 4 2
E/2 11 x 10 11 10 x
A/2 x 6 x 5 7 5
E/3 2 x 1 2 1 x
A/3 x 9 x 8 10 8

dim7 drop24
E 5 6 x 5 7 x
A x 0 1 x 1 2
E/1 8 9 x 8 10 x
A/1 x 3 4 x 4 5
E/2 11 12 x 11 13 x
A/2 x 6 7 x 7 8
E/3 2 3 x 2 4 x
A/3 x 9 10 x 10 11

min7Flat5 drop2
E 5 6 5 5 x x
A x 0 1 0 1 x
D x x 7 8 8 8
E/1 8 10 7 8 x x
A/1 x 3 5 2 4 x
D/1 x x 10 12 10 11
E/2 11 12 10 12 x x
A/2 x 6 7 5 8 x
D/2 x x 1 2 1 3
E/3 3 3 1 2 x x
A/3 x 10 10 8 10 x
D/3 x x 5 5 4 5

min7Flat5 drop3
E 5 x 5 5 4 x
A x 12 x 12 13 11
E/1 8 x 7 8 8 x
A/1 x 3 x 2 4 3
E/2 11 x 10 12 10 x
A/2 x 6 x 5 8 5
E/3 3 x 1 2 1 x
A/3 x 10 x 8 10 8

min7Flat5 drop24
E 5 6 x 5 8 x
A x 0 1 x 1 3
E/1 8 10 x 8 10 x
A/1 x 3 5 x 4 5
E/2 11 12 x 12 13 x
A/2 x 6 7 x 8 8
E/3 3 3 x 2 4 x
A/3 x 10 10 x 10 11

dom7Flat5 drop2
E 5 6 5 6 x x
A x 0 1 0 2 x
D x x 7 8 8 9
E/1 9 10 7 8 x x
A/1 x 4 5 2 4 x
D/1 x x 11 12 10 11
E/2 11 12 11 12 x x
A/2 x 6 7 6 8 x
D/2 x x 1 2 2 3
E/3 3 4 1 2 x x
A/3 x 10 11 8 10 x
D/3 x x 5 6 4 5

dom7Flat5 drop3
E 5 x 5 6 4 x
A x 12 x 12 14 11
E/1 9 x 7 8 8 x
A/1 x 4 x 2 4 3
E/2 11 x 11 12 10 x
A/2 x 6 x 6 8 5
E/3 3 x 1 2 2 x
A/3 x 10 x 8 10 9

dom7Flat5 drop24
E 5 6 x 6 8 x
A x 0 1 x 2 3
E/1 9 10 x 8 10 x
A/1 x 4 5 x 4 5
E/2 11 12 x 12 14 x
A/2 x 6 7 x 8 9
E/3 3 4 x 2 4 x
A/3 x 10 11 x 10 11

aug triad
E 5 4 3 x x x
A x 12 11 10 x x
D x x 7 6 6 x
G x x x 2 2 1
E/1 9 8 7 x x x
A/1 x 4 3 2 x x
D/1 x x 11 10 10 x
G/1 x x x 6 6 5
E/2 13 12 11 x x x
A/2 x 8 7 6 x x
D/2 x x 3 2 2 x
G/2 x x x 10 10 9

aug spreadTriad
E 5 x x x 2 1, 5 x x 6 6 x, 5 x 3 6 x x, 5 x 3 x 2 x, 5 4 x x x 1, 5 4 x x 6 x, 5 8 x 6 x x
A x 0 x x 2 1, x 12 x 10 14 x, x 12 x 10 x 9, x 12 11 x x 13, x 0 3 x 2 x
D x x 7 x 6 9, x x 7 10 x 9
E/1 9 x x x 6 5, 9 x x 10 10 x, 9 x 7 10 x x, 9 x 7 x 6 x, 9 8 x x x 5, 9 8 x x 10 x, 9 12 x 10 x x
A/1 x 4 x x 6 5, x 4 x 2 6 x, x 4 x 2 x 1, x 4 3 x x 5, x 4 7 x 6 x
D/1 x x 11 x 10 13, x x 11 14 x 13
E/2 1 x x x 2 5, 1 x x 2 2 x, 13 x 11 14 x x, 13 x 11 x 10 x, 1 4 x x x 5, 13 12 x x 14 x, 1 0 x x 2 x, 1 4 x 2 x x
A/2 x 8 x x 10 9, x 8 x 6 10 x, x 8 x 6 x 5, x 8 7 x x 9, x 8 11 x 10 x
D/2 x x 3 x 2 5, x x 3 6 x 5

dom7Sharp5 drop2
E 5 8 5 6 x x
A x 0 3 0 2 x
D x x 7 10 8 9
E/1 9 10 7 10 x x
A/1 x 4 5 2 6 x
D/1 x x 11 12 10 13
E/2 13 12 11 12 x x
A/2 x 8 7 6 8 x
D/2 x x 3 2 2 3
E/3 3 4 3 2 x x
A/3 x 10 11 10 10 x
D/3 x x 5 6 6 5

dom7Sharp5 drop3
E 5 x 5 6 6 x
A x 12 x 12 14 13
E/1 9 x 7 10 8 x
A/1 x 4 x 2 6 3
E/2 13 x 11 12 10 x
A/2 x 8 x 6 8 5
E/3 3 x 3 2 2 x
A/3 x 10 x 10 10 9

dom7Sharp5 drop24
E 5 8 x 6 8 x
A x 0 3 x 2 3
E/1 9 10 x 10 10 x
A/1 x 4 5 x 6 5
E/2 1 0 x 0 2 x
A/2 x 8 7 x 8 9
E/3 3 4 x 2 6 x
A/3 x 10 11 x 10 13

minMaj7 shell
E 5 3 6 x x x, 5 x 6 5 x x
A x 12 10 13 x x, x 12 x 13 13 x
D x x 7 5 9 x, x x 7 x 9 8
G x x x 2 1 4

minMaj7 drop2
E 5 7 6 5 x x
A x 0 2 1 1 x
D x x 7 9 9 8
E/1 8 11 7 9 x x
A/1 x 3 6 2 5 x
D/1 x x 10 13 10 12
E/2 12 12 10 13 x x
A/2 x 7 7 5 9 x
D/2 x x 2 2 1 4
E/3 4 3 2 2 x x
A/3 x 11 10 9 10 x
D/3 x x 6 5 5 5

minMaj7 drop3
E 5 x 6 5 5 x
A x 12 x 13 13 12
E/1 8 x 7 9 9 x
A/1 x 3 x 2 5 4
E/2 12 x 10 13 10 x
A/2 x 7 x 5 9 5
E/3 4 x 2 2 1 x
A/3 x 11 x 9 10 8

minMaj7 drop24
E 5 7 x 5 9 x
A x 0 2 x 1 4
E/1 8 11 x 9 10 x
A/1 x 3 6 x 5 5
E/2 0 0 x 1 1 x
A/2 x 7 7 x 9 8
E/3 4 3 x 2 5 x
A/3 x 11 10 x 10 12
`;
