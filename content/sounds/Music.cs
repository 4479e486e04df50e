using static Pip.Content.Sounds.Band;
using static Pip.Content.Sounds.Tune;

namespace Pip.Content.Sounds;

/// <summary>The three arrangements of the tune, one row a section.</summary>
static class Music
{
    /// <summary>A stroll: the marimba whistles the tune, and the clarinet comes along and takes over the middle.</summary>
    public static Piece Home => new(beatsPerMinute: 96, swing: .18, loudness: -20, new Room(Wetness: .2, SecondsToSilence: .8),
        [Marimba.Plays(Question.Melody), .. Stroll(Question)],
        [Marimba.Plays(Answer.Melody), Clarinet.Plays(Answer.Counter, .36, pan: .4), .. Stroll(Answer), Shuffle],
        [Clarinet.Plays(Longing.Melody, .75, pan: .2), Marimba.Plays(Longing.Counter, .5, pan: -.2), .. Sway(Longing)],
        [
            Marimba.Plays(Homecoming.Melody), Celesta.Plays(Homecoming.Melody, .16, pan: -.3, octave: 1),
            Clarinet.Plays(Homecoming.Counter, .4, pan: .4), .. Stroll(Homecoming), Shuffle,
        ],
        [Marimba.Plays(Breath.Melody, .75), Clarinet.Plays(Breath.Counter, .5, pan: .4), .. Stroll(Breath)]);

    /// <summary>By the camp fire, while the pack is arranged: slow, and without a beat that would hurry the player.</summary>
    public static Piece Night => new(beatsPerMinute: 80, swing: .06, loudness: -22, new Room(Wetness: .3, SecondsToSilence: 1.4),
        [Celesta.Plays(Question.Melody, .6, octave: 1), .. Lull(Question)],
        [Celesta.Plays(Answer.Melody, .6, octave: 1), Marimba.Plays(Answer.Counter, .35, pan: .4), .. Lull(Answer)],
        [Clarinet.Plays(Longing.Melody, .55, pan: .2, octave: -1), Celesta.Plays(Longing.Counter, .4, octave: 1), .. Lull(Longing)],
        [Celesta.Plays(Homecoming.Melody, .6, octave: 1), Clarinet.Plays(Homecoming.Counter, .3, pan: .4), .. Lull(Homecoming)]);

    /// <summary>A march of toys, with the clarinet in front.</summary>
    public static Piece Battle => new(beatsPerMinute: 120, swing: 0, loudness: -19, new Room(Wetness: .15, SecondsToSilence: .6),
        [Marimba.Plays(Alarm.Melody), Clarinet.Plays(Alarm.Counter, .45, pan: .3, octave: -1), .. March(Alarm)],
        [Clarinet.Plays(Question.Melody, .9), Marimba.Plays(Question.Melody, .45, pan: -.3, octave: 1), .. March(Question)],
        [Clarinet.Plays(Answer.Melody, .9), Marimba.Plays(Answer.Counter, .6, pan: -.3, octave: 1), .. March(Answer)],
        [Marimba.Plays(Longing.Melody, 1.1), Clarinet.Plays(Longing.Counter, .55, pan: .3), .. March(Longing)],
        [
            Clarinet.Plays(Homecoming.Melody, .9), Bell.Plays(Homecoming.Melody, .2, pan: .3, octave: 1),
            Marimba.Plays(Homecoming.Counter, .6, pan: -.3), .. March(Homecoming),
        ],
        [Strings.Plays(Breath.Melody, .9, pan: .2), Marimba.Plays(Breath.Counter, .8, pan: -.3), .. March(Breath)]);

    static Line Shuffle => Shaker.Plays(Bars(". c8 . c8 . c8 . c8", last: ". c8 . c8 . c8 c8 c8"), .13, pan: .6);

    static Line[] Stroll(Phrase phrase) =>
    [
        Bass.Plays(phrase.Accompany("1 - - . 2 - - ."), .6),
        Strings.Plays(phrase.Accompany(". . 345 . . . 345 45"), .2, pan: -.5),
        Wood.Plays(Bars(". . c5 . . . f5 .", last: ". . c5 . . f5 c5 c5"), .2, pan: .5),
    ];

    static Line[] Sway(Phrase phrase) =>
    [
        Bass.Plays(phrase.Accompany("1 - - - 2 - - -"), .55),
        Strings.Plays(phrase.Accompany(". 3 4 5 . 3 4 5"), .26, pan: -.5),
    ];

    static Line[] Lull(Phrase phrase) =>
    [
        Bass.Plays(phrase.Accompany("1 - - - 2 - - -"), .38),
        Strings.Plays(phrase.Accompany(". 3 5 - . 4 5 -"), .24, pan: -.5),
    ];

    static Line[] March(Phrase phrase) =>
    [
        Bass.Plays(phrase.Accompany("1 . 1 1 2 . 1 ."), .65),
        Strings.Plays(phrase.Accompany(". 345 . 345 . 345 . 345"), .24, pan: -.5),
        Drum.Plays(Bars("f2 . . f2 f2 . . .", last: "f2 . . f2 c3 c3 a2 a2"), .55),
        Wood.Plays(Bars(". . c5 . . . c5 f5", last: ". . c5 . f5 f5 c5 c5"), .4, pan: .4),
        Cloth.Plays(Bars(". . f6 . . . f6 .", last: ". . f6 . . f6 f6 f6"), .3, pan: -.2),
        Shaker.Plays(Bars("c8 c8 c8 c8 c8 c8 c8 c8", last: "c8 c8 c8 c8 . . . ."), .15, pan: .6),
    ];

    static string Bars(string usual, string last) => string.Join(" | ", usual, usual, usual, last);
}
