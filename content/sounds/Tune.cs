namespace Pip.Content.Sounds;

/// <summary>Pip's tune, which all the music plays: a question, its answer, a longing middle and a homecoming.</summary>
/// <remarks>Each phrase is three rows: melody, countermelody, chords.</remarks>
static class Tune
{
    public static readonly Phrase Question = new(
        "f4 a4 c5 - .  d5 c5 a4 | bb4 - d5 - g4  -  -  . | e4 g4 bb4 - .  c5 bb4 g4 | a4 - f4 a4 g4 -  -  .",
        "a3 -  -  - c4 -  -  -  | d4  - -  - bb3 c4 d4 . | c4 -  -   - e4 -  -   -  | f4 - c4 -  e4 d4 c4 bb3",
        "F                      | Gm                     | C7                       | F          C");

    public static readonly Phrase Answer = new(
        "f4 a4 c5 - .  d5 c5 a4 | bb4 - d5 - f5 -   -  .  | d5  bb4 g4 - .  a4 bb4 e4 | g4  - f4 - - -  .  .",
        "a3 -  -  - c4 -  f4 -  | d4  - -  - .  bb3 c4 d4 | bb3 -   d4 - c4 -  -   -  | bb3 - a3 - . c4 d4 e4",
        "F                      | Bb                      | Gm           C7           | C7    F    F    F");

    public static readonly Phrase Longing = new(
        "f5 - -  e5 d5 - a4 - | e5 - -  d5 c5 - a4 - | d5 - -  c5 b4 - g4 b4 | c5 - -  - .  bb4 a4 g4",
        "d4 - f4 -  a4 - f4 - | c4 - e4 -  a4 - e4 - | f4 - d4 -  g4 - f4 -  | e4 - g4 - e4 -   c4 -",
        "Dm                   | Am                   | Bb         G7         | C         C7");

    public static readonly Phrase Homecoming = new(
        "f4 a4 c5 - .  d5 eb5 c5 | d5  - f5 - db5 - -   .   | c5  a4 f4 - .   g4 bb4 e4 | f4 - -  -   -  - . .",
        "a3 -  -  - c4 -  a3  -  | bb3 - d4 - f4  - db4 bb3 | a3  -  c4 - bb3 -  -   -  | a3 - c4 bb3 a3 - . .",
        "F          F7           | Bb         Bbm           | F/C         C7            | F");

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
