/** Chord shapes that lessons teach, in the key of A. The chord library also contains these shapes. */
import { readChordTable } from './chord_notation';

/**
 * Each block starts with a chord type and a kind of voicing. Its lines have a position, an
 * inversion after a slash if the root isn't the bass, and the frets from the low to the high E
 * string. An x is a muted string, a minus marks an optional note, and a comma separates voicings
 * of the same entry. The position is a shape for CAGED and the bass string for other kinds. In
 * "C/1 9 12 11 9 10 9", fret 9 on the low E string is C♯, the third of A, as the first inversion
 * requires. A shape that the library lacks at this position belongs in `lessonShapes`.
 */
export const taughtShapes = readChordTable(`
maj caged
C x 12 11 9 10 9, x 12 11 -9 10 12
C/1 9 12 11 9 10 9
C/2 12 12 11 9 10 9
A x 0 2 2 2 0, x 12 11 14 14 12
A/1 x 4 2 2 2 0
A/2 0 0 2 2 2 0
G 5 4 2 2 2 5
G/1 x 4 2 2 2 5
G/2 x x 2 2 2 5
E 5 7 7 6 5 5
E/1 x 4 7 6 5 5
E/2 x 7 7 6 5 5
D x x 7 9 10 9
D/1 9 7 7 9 10 9
D/2 x 7 7 9 10 9

maj6 caged
C x 12 11 11 10 12
A x 0 4 2 2 0
G 5 4 2 2 2 2, 5 4 4 2 2 2, 5 4 2 2 5 2, 5 4 4 -2 5 5
E 5 9 7 6 5 5
D x x 7 9 7 9

maj7 caged
C x 12 11 9 9 9
A x 0 2 1 2 0
G 5 4 2 2 2 4
E 5 7 6 6 5 5
D x x 7 9 9 9

maj9 caged
C x 12 9 9 9 9
A x 12 11 13 12 x
G 5 2 2 2 2 4
E 5 4 6 4 x x
D x x 7 6 9 7

maj13 caged
C x 12 9 11 9 9
A x 0 2 1 2 2
G 5 4 4 4 5 4
E 5 7 6 6 7 x
D x x 7 11 9 9

add9 caged
C x 12 11 9 12 9
A x 0 2 4 2 0
G 5 2 2 2 2 5
E 5 7 9 6 5 5

maj69 caged
C x 12 11 11 12 x
A x 0 4 4 2 0
G 5 2 2 2 2 2
E 5 7 x 6 7 7
D x x 7 6 7 7

maj7Sharp11 caged
C x 12 11 9 9 11
D x x 7 8 9 9

maj9Sharp11 caged
A x 12 11 13 12 11
G 5 4 x 4 4 4
E 5 6 6 6 5 7

maj13Sharp11 caged
C x 12 11 11 12 11
A x 0 1 1 2 2
G 5 4 4 4 4 4
E 5 6 6 6 7 x
D x x 7 8 7 9

min caged
C x 12 10 9 10 x
C/1 x x 10 9 10 12
C/2 12 12 10 9 x x
A x 0 2 2 1 0
A/1 x 3 2 2 1 0
A/2 0 0 2 2 1 0
G 5 3 2 2 5 5
G/1 x 3 2 2 5 5
G/2 x x 2 5 5 5
E 5 7 7 5 5 5
E/1 8 7 7 5 5 5
E/2 x 7 7 5 5 5
D x x 7 9 10 8
D/1 8 7 7 9 10 x
D/2 x 7 7 9 10 8

min6 caged
C x 12 10 11 10 12
A x 0 4 2 1 0
G 5 3 2 2 5 2
E 5 9 7 5 5 5
D x x 7 9 7 8

min7 caged
C x 12 10 12 10 12
A x 0 2 0 1 0
G 5 3 5 5 5 3
E 5 7 5 5 5 5
D x x 7 9 8 8

min9 caged
C x 12 10 12 12 x
G 5 3 5 4 x x
E 5 7 5 5 5 7
D x x 7 5 8 7

min11 caged
C x 12 10 12 12 10
A x 0 0 0 1 0
G 5 3 5 4 3 3
E 5 5 5 5 5 7
D x x 7 7 8 8

min13 caged
C x 12 10 11 12 10
A x 0 0 0 1 2
G 5 3 4 5 3 3
E 5 5 5 5 7 x
D x x 7 11 8 8

minAdd9 caged
C x 12 10 9 12 x
A x 0 2 4 1 0
G 5 3 2 4 x x
E 5 7 7 5 5 7

min69 caged
C x 12 10 11 12 x
A x 0 4 4 1 0
G 5 3 4 4 5 x
E 5 7 x 5 7 7

sus2 caged
C x 12 9 9 10 x
A x 0 2 2 0 0
G 5 2 2 2 x x
E 5 7 9 x x x
D x x 7 9 10 7

sus4 caged
C x 12 12 9 10 x
A x 0 2 2 3 0
G 5 5 2 2 x x
E 5 7 7 7 5 5
D x x 7 9 10 10

fifth caged
A x 0 2 2 x x
E 5 7 7 x x x
D x x 7 9 10 x

dom7 caged
C x 12 11 12 10 x
A x 0 2 0 2 0
G 5 4 2 2 2 3
E 5 7 5 6 5 5
D x x 7 9 8 9

dom9 caged
C x 12 11 12 12 x
G 5 4 5 4 5 x
E 5 7 5 6 5 7
D x x 7 6 8 7

dom11 caged
C x 12 11 12 10 10
A x 0 0 0 2 0
G 5 5 5 2 2 5
E 5 5 5 6 5 5
D x x 7 7 8 9

dom13 caged
C x 12 11 11 8 x
A x 0 2 0 2 2
G 5 4 5 2 2 2
E 5 7 5 6 7 x
D x x 7 11 8 9

dom7Sus4 caged
C x 12 12 12 10 10
A x 0 2 0 3 0
G 5 5 5 2 3 x
E 5 7 5 7 5 5
D x x 7 9 8 10

dom9Sus4 caged
C x 12 12 12 12 10
A x 0 0 0 0 0
G 5 5 5 4 3 3
E 5 7 5 7 5 7
D x x 7 7 8 7

dom13Sus4 caged
C x 12 12 11 8 x
A x 0 2 0 3 2
G 5 5 5 2 3 2
E 5 7 5 7 7 5
D x x 7 11 8 10

dim caged
C x 12 10 8 10 8
A x 0 1 2 1 x
A/1 x 15 13 14 13 -11, x x 10 14 13 11
G 5 3 1 5 x x
E 5 6 7 5 x x
D x x 7 8 10 8

dim7 caged
C x 12 10 11 10 11
A x 12 13 11 13 x
G 5 x 4 5 4 x
E 5 6 7 5 7 5
D x x 7 8 7 8

min7Flat5 caged
C x 12 10 8 8 8
A x 0 1 0 1 3
G 5 x 5 5 4 3
E 5 6 5 5 8 5
D x x 7 8 8 8

dom7Flat5 caged
C x 12 11 8 8 x
A x 0 1 0 2 3
G 5 6 5 2 2 x
E 5 6 5 6 8 5
D x x 7 8 8 9

dom7Flat9 caged
C x 12 11 12 11 x
A x 0 x 3 2 3
G 5 4 5 3 x x
E 5 x 5 6 5 6
D x x 7 6 8 6

dom13Flat9 caged
C x 12 8 11 8 9
A x 12 11 12 11 14
G 5 x 5 3 2 2
E 5 7 5 6 7 6

dom7Flat5Flat9 caged
C x 12 11 12 11 11
G 5 4 x 3 4 3

dom7Flat5Sharp9 caged
C x 12 11 8 8 8
A x 12 11 12 13 11
G 5 4 5 5 4 x
E 5 6 5 6 8 8

aug caged
C x 12 11 10 10 9
A x 0 3 2 2 1
G 5 4 3 2 2 x
E 5 8 7 6 6 x
D x x 7 10 10 9

dom7Sharp5 caged
C x 12 11 10 8 x
A x 0 3 0 2 1
G 5 x 3 6 6 3
E 5 8 5 6 8 5
D x x 7 10 8 9

dom7Sharp9 caged
C x 12 11 9 8 8
A x 12 11 12 13 x
G 5 4 5 5 x x
E 5 7 5 6 5 8
D x x 7 6 8 8

dom13Sharp9 caged
C x 12 11 11 8 8
G 5 4 4 5 x 3
E 5 x 5 6 7 8

dom7Sharp5Flat9 caged
C x 12 8 10 8 9
A x 12 11 12 11 13
E 5 x 5 6 6 6

dom7Sharp5Sharp9 caged
C x 12 11 10 8 8
A x 12 11 12 13 13
G 5 3 5 6 6 x
E 5 x 5 6 6 8

minMaj7 caged
C x 12 10 9 9 x
A x 0 2 1 1 0
G 5 3 2 1 x x
E 5 7 6 5 5 5
D x x 7 9 9 8

minMaj9 caged
C x 12 10 13 12 12
G 5 3 6 4 x x
E 5 7 6 5 5 7
D x x 7 5 9 7

minMaj11 caged
C x 12 10 13 12 10
A x 0 0 1 1 0
G 5 3 6 4 3 x
E 5 5 6 5 5 5
D x x 7 7 9 8

minMaj13 caged
A x 0 0 1 1 2
G 5 x 4 5 5 4
E 5 7 6 5 7 5
D x x 7 11 9 8
D/3 x 11 7 9 7 8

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

dim triad
E 17 15 13 x x x
A x 12 10 8 x x
D x x 7 5 4 x
G x x x 14 13 11
E/1 8 6 7 x x x
A/1 x 15 13 14 x x
D/1 x x 10 8 10 x
G/1 x x x 5 4 5
E/2 11 12 10 x x x
A/2 x 6 7 5 x x
D/2 x x 13 14 13 x
G/2 x x x 8 10 8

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

maj7 shell
E 5 4 6 x x x, 5 x 6 6 x x
A x 12 11 13 x x, x 12 x 13 14 x
D x x 7 6 9 x, x x 7 x 9 9
G x x x 2 2 4

min7 shell
E 5 3 5 x x x, 5 x 5 5 x x
A x 12 10 12 x x, x 12 x 12 13 x
D x x 7 5 8 x, x x 7 x 8 8
G x x x 2 1 3

dom7 shell
E 5 4 5 x x x, 5 x 5 6 x x
A x 12 11 12 x x, x 12 x 12 14 x
D x x 7 6 8 x, x x 7 x 8 9
G x x x 2 2 3

maj7 drop2
E 5 7 6 6 x x
A x 12 14 13 14 x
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

min7 drop2
E 5 7 5 5 x x
A x 12 14 12 13 x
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

dom7 drop2
E 5 7 5 6 x x
A x 12 14 12 14 x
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

min7Flat5 drop2
E 5 6 5 5 x x
A x 12 13 12 13 x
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

maj7 drop3
E 5 x 6 6 5 x
A x 12 x 13 14 12
E/1 9 x 7 9 9 x
A/1 x 4 x 2 5 4
E/2 12 x 11 13 10 x
A/2 x 7 x 6 9 5
E/3 4 x 2 2 2 x
A/3 x 11 x 9 10 9

min7 drop3
E 5 x 5 5 5 x
A x 12 x 12 13 12
E/1 8 x 7 9 8 x
A/1 x 3 x 2 5 3
E/2 12 x 10 12 10 x
A/2 x 7 x 5 8 5
E/3 3 x 2 2 1 x
A/3 x 10 x 9 10 8

dom7 drop3
E 5 x 5 6 5 x
A x 12 x 12 14 12
E/1 9 x 7 9 8 x
A/1 x 4 x 2 5 3
E/2 12 x 11 12 10 x
A/2 x 7 x 6 8 5
E/3 3 x 2 2 2 x
A/3 x 10 x 9 10 9

min7Flat5 drop3
E 5 x 5 5 4 x
A x 12 x 12 13 11
E/1 8 x 7 8 8 x
A/1 x 3 x 2 4 3
E/2 11 x 10 12 10 x
A/2 x 6 x 5 8 5
E/3 3 x 1 2 1 x
A/3 x 10 x 8 10 8

dim7 drop3
E 5 x 4 5 4 x
A x 12 x 11 13 11
E/1 8 x 7 8 7 x
A/1 x 3 x 2 4 2
E/2 11 x 10 11 10 x
A/2 x 6 x 5 7 5
E/3 2 x 1 2 1 x
A/3 x 9 x 8 10 8
`);

/**
 * Chord shapes that lessons teach, but that the chord library doesn't contain. They omit an important tone, need the
 * thumb, or are at a position where the library has no voicing of the chord.
 */
export const lessonShapes = readChordTable(`
add9 caged
D x x 7 6 5 7

minAdd9 caged
D x x 7 5 5 7

min69 caged
D x x 7 5 7 7

maj9Sharp11 caged
C x 12 11 9 9 11
D x x 7 8 9 9

dom13Sharp9 caged
A x 12 11 12 13 14

dom7Flat5Flat9 caged
E 5 x 5 6 4 6

dom7Sharp5Flat9 caged
G 5 4 5 3 6 x
`);
