/*
 * Holds the music as text: each phrase is built once from three strings that run side by side. The
 * two voices are in the notation that Line.Notes reads, where "c5 - ." is a note of two steps and
 * then a rest, and extra spaces that align the columns count for nothing. Line.Notes throws if a
 * bar has other than eight steps. Four bars match a section of Piece, which moves on 32 steps a
 * section whatever its lines hold, so a fifth bar would sound over the next section. The third row
 * names one to four chords a bar instead of steps.
 */
namespace Pip.Content.Sounds;

/// <summary>
/// Pip's tune, which all the music plays: a question, its answer, a longing middle and a homecoming. On the way it meets others:
/// a skipping one for the road, two for the fire at night, and two for the fight.
/// </summary>
/// <remarks>Each phrase is three rows: melody, countermelody, chords.</remarks>
static class Tune
{
    /// <summary>
    /// Ends open, on g4 over C. While the melody holds that g4, the countermelody walks down e4 d4
    /// c4 bb3, which ends one step above the a3 with which the phrases that begin on F open theirs.
    /// </summary>
    public static readonly Phrase Question = new(
        "f4 a4 c5 - .  d5 c5 a4 | bb4 - d5 - g4  -  -  . | e4 g4 bb4 - .  c5 bb4 g4 | a4 - f4 a4 g4 -  -  .",
        "a3 -  -  - c4 -  -  -  | d4  - -  - bb3 c4 d4 . | c4 -  -   - e4 -  -   -  | f4 - c4 -  e4 d4 c4 bb3",
        "F                      | Gm                     | C7                       | F          C");

    /// <summary>
    /// The melody repeats Question up to the d5 of bar 2, so a change to the tune's opening belongs
    /// in both. They part where f5 stands in place of g4, and this one closes on f4 over F. In the
    /// last bar the C7 covers the two steps of g4, and the three F the rest.
    /// </summary>
    public static readonly Phrase Answer = new(
        "f4 a4 c5 - .  d5 c5 a4 | bb4 - d5 - f5 -   -  .  | d5  bb4 g4 - .  a4 bb4 e4 | g4  - f4 - - -  .  .",
        "a3 -  -  - c4 -  f4 -  | d4  - -  - .  bb3 c4 d4 | bb3 -   d4 - c4 -  -   -  | bb3 - a3 - . c4 d4 e4",
        "F                      | Bb                      | Gm           C7           | C7    F    F    F");

    /// <summary>
    /// The b4 in bar 3 is no forgotten flat: B natural is the third of G7. The bb4 in bar 4 is the
    /// seventh of C7, which pulls back towards F.
    /// </summary>
    public static readonly Phrase Longing = new(
        "f5 - -  e5 d5 - a4 - | e5 - -  d5 c5 - a4 - | d5 - -  c5 b4 - g4 b4 | c5 - -  - .  bb4 a4 g4",
        "d4 - f4 -  a4 - f4 - | c4 - e4 -  a4 - e4 - | f4 - d4 -  g4 - f4 -  | e4 - g4 - e4 -   c4 -",
        "Dm                   | Am                   | Bb         G7         | C         C7");

    /// <summary>
    /// The foreign notes belong to the chords: eb5 is the seventh of F7, and db5 with the db4 below
    /// it makes Bb minor. Change a chord here and its notes must follow. F/C is an F chord over a C
    /// in the bass.
    /// </summary>
    public static readonly Phrase Homecoming = new(
        "f4 a4 c5 - .  d5 eb5 c5 | d5  - f5 - db5 - -   .   | c5  a4 f4 - .   g4 bb4 e4 | f4 - -  -   -  - . .",
        "a3 -  -  - c4 -  a3  -  | bb3 - d4 - f4  - db4 bb3 | a3  -  c4 - bb3 -  -   -  | a3 - c4 bb3 a3 - . .",
        "F          F7           | Bb         Bbm           | F/C         C7            | F");

    /// <summary>Hopping from stone to stone.</summary>
    public static readonly Phrase Skipping = new(
        "c5 .  c5 a4 . c5 f5 - | e5 . e5 c5 .  bb4 g4 - | f5 . f5 d5 . a4 d5 - | d5  bb4 d5 f5 e5 c5 d5 e5",
        "a3 -  -  -  c4 - -  - | g3 - -  -  c4 -   -  - | a3 - -  -  d4 - f4 - | bb3 -   d4 -  c4 -  g4 -",
        "F                      | C7                      | Dm                   | Bb          C");

    /// <summary>
    /// Bar 3 shows how two chords share a bar: d5 bb4 g4 spell Gm in its first half, e4 g4 bb4 c5
    /// spell C7 in its second. Both voices rest for the last two steps.
    /// </summary>
    public static readonly Phrase Landing = new(
        "f5 . e5 c5 . a4 c5 - | e5 . d5 c5 . a4 e4 - | d5  - bb4 g4 e4 g4 bb4 c5 | a4 - f4 -   -  - . .",
        "a3 - c4 -  f4 - -  - | c4 - -  -  e4 - -  - | bb3 - d4  -  c4 - e4  -  | f4 - c4 bb3 a3 - . .",
        "F                    | Am                   | Gm           C7          | F");

    /// <summary>Where the road opens on a wide view.</summary>
    public static readonly Phrase View = new(
        "d5 - -   - f5 - d5 - | c5 - -  - a4 - -  - | bb4 - -  a4 g4  - bb4 - | c5 - -  - -   - .  .",
        "f4 - bb4 - f4 - d4 - | a4 - f4 - c4 - f4 - | g4  - d4 -  bb3 - d4  - | e4 - g4 - bb4 - g4 e4",
        "Bb                   | F                    | Gm                      | C7");

    /// <summary>
    /// In bar 1 both voices sink by a semitone, d to db, as Bb turns minor. The f#4 is the third of
    /// D7 and leads to the Gm after it; Line reads it as 5 + 1 - 9 = -3 semitones from a4, about
    /// 370 hertz.
    /// </summary>
    public static readonly Phrase Descent = new(
        "f5  - d5 - db5 - f5 - | c5 - a4 - f#4 - a4 - | bb4 a4 g4  - e4 g4 bb4 - | a4 - -  - f4 - . .",
        "bb3 - d4 - db4 - -  - | a3 - c4 - c4  - d4 - | d4  -  bb3 - c4 -  e4  - | f4 - e4 - c4 - . .",
        "Bb         Bbm         | F          D7         | Gm           C7          | F");

    /// <summary>Faces around the fire.</summary>
    public static readonly Phrase Embers = new(
        "a4 - -  - d5 - -  - | f5 - -  - d5 - -   - | c5 - -  - a4 - f4 - | g4 - -  - -  - .  .",
        "f4 - a4 - -  - f4 - | d4 - f4 - -  - bb3 - | a3 - c4 - f4 - -  - | e4 - g4 - c5 - g4 e4",
        "Dm                  | Bb                   | F                   | C");

    /// <summary>Then everybody looks up.</summary>
    public static readonly Phrase Stars = new(
        "d5  - f5 - -  - - - | c5 - e5 - -  - - - | bb4 - d5 - -   - g4 a4 | bb4 - a4 - g4 - f4 -",
        "bb3 - -  - d4 - - - | a3 - -  - c4 - - - | g3  - -  - bb3 - -  -  | a3  - -  - c4 - -  -",
        "Bb                  | Am                 | Gm                     | F          C7");

    /// <summary>
    /// The rests between the repeated d5 keep each to one step; a "-" there would make it two. The
    /// c#5 is the third of A7, on which the phrase ends unresolved, leaning towards D minor.
    /// </summary>
    public static readonly Phrase Charge = new(
        "d5 . d5 . a4 . d5 . | f5 e5 d5 a4 f4 a4 d5 . | g4 . bb4 . d5 . bb4 . | a4 c#5 e5 - .  e5 c#5 a4",
        "a4 - -  - f4 - -  - | a4 -  -  -  f4 -  -  - | d4 - -   - g4 - -   - | e4 -   -  - a4 -  g4  -",
        "Dm                  | Dm                     | Gm                    | A7");

    /// <summary>
    /// Bar 2 is bar 1 a whole tone higher in both voices and in the chord, so a change to one
    /// should be carried over to the other.
    /// </summary>
    public static readonly Phrase Clash = new(
        "bb4 d5 f5 - d5  bb4 d5 . | c5 e5 g5 - e5 c5 e5 . | f5 e5 d5 c5 a4 c5 d5 . | d5 . a4 . d5 - . .",
        "f4  -  -  - bb3 -   -  - | g4 -  -  - c4 -  -  - | a4 -  -  -  f4 -  -  - | f4 . d4 . a3 - . .",
        "Bb                       | C                     | Dm                     | Dm");

    /// <summary>A breath before the tune comes round again: two players toss its first notes to and fro.</summary>
    public static readonly Phrase Breath = new(
        "d4 f4 a4 - .  .  .  . | d4 f4 bb4 - .  .  .   . | d4 g4 bb4 - .  .   .  . | c5 - . .  .  . .  .",
        ".  .  .  . a4 f4 d4 - | .  .  .   . f4 d4 bb3 - | .  .  .   . d4 bb3 g3 - | .  . . c4 d4 - e4 -",
        "Dm                    | Bb                      | Gm                      | C         C7");

    /// <summary>The call to arms, in the minor.</summary>
    public static readonly Phrase Alarm = new(
        "d4 f4 a4 - . a4 a4 . | d4 f4 bb4 - .  bb4 bb4 . | d4 g4 bb4 - .  d5 c5 bb4 | c5 . c5 . c5 bb4 a4 g4",
        "d4 -  -  - - -  .  . | d4 -  -   - f4 -   .   . | d4 -  -   - g4 -  -  -   | e4 . e4 . e4 -   c4 -",
        "Dm                   | Bb                       | Gm                       | C         C7");
}
