/*
 * Arranges the phrases of Tune into three pieces: a stroll, a quiet night and a march. Each row is
 * one section, in which the instruments play a phrase's melody and counter, and a helper such as
 * Stroll or March adds the backing. The helpers turn bass and chord patterns into notes through
 * Phrase.Accompany and write their percussion with Bars. Both give bars parted by " | ", so a
 * section's lines run side by side only if they have equally many. The pieces are properties, so
 * each reading builds them anew, and a chord without a voicing throws at that moment.
 */
using static Pip.Content.Sounds.Band;
using static Pip.Content.Sounds.Tune;

namespace Pip.Content.Sounds;

/// <summary>The three arrangements of the tune, one row a section.</summary>
static class Music
{
    /// <summary>A stroll: the marimba whistles the tune, the strings know a skipping one, and the clarinet looks ahead.</summary>
    public static Piece Home => new(beatsPerMinute: 96, swing: .18, loudness: -20, new Room(Wetness: .2, SecondsToSilence: .8),
        [Marimba.Plays(Question.Melody), .. Stroll(Question)],
        [Marimba.Plays(Answer.Melody), Clarinet.Plays(Answer.Counter, .36, pan: .4), .. Stroll(Answer), Shuffle],
        [Strings.Plays(Skipping.Melody, .8, pan: .2, octave: 1), Marimba.Plays(Skipping.Counter, .4, pan: -.3), .. Amble(Skipping)],
        [
            Strings.Plays(Landing.Melody, .8, pan: .2, octave: 1), Celesta.Plays(Landing.Melody, .22, pan: -.3, octave: 1),
            Clarinet.Plays(Landing.Counter, .3, pan: .4), .. Amble(Landing),
        ],
        [Clarinet.Plays(Longing.Melody, .75, pan: .2), Marimba.Plays(Longing.Counter, .5, pan: -.2), .. Sway(Longing)],
        [
            Marimba.Plays(Homecoming.Melody), Celesta.Plays(Homecoming.Melody, .16, pan: -.3, octave: 1),
            Clarinet.Plays(Homecoming.Counter, .4, pan: .4), .. Stroll(Homecoming), Shuffle,
        ],
        [Clarinet.Plays(View.Melody, .7, pan: .2), Celesta.Plays(View.Counter, .35, pan: -.3, octave: 1), .. Sway(View)],
        [Clarinet.Plays(Descent.Melody, .7, pan: .2), Marimba.Plays(Descent.Counter, .5, pan: -.2), .. Sway(Descent), Shuffle],
        [Celesta.Plays(Question.Melody, .7, octave: 1), Strings.Plays(Question.Counter, .6, pan: .3, octave: 1), .. Amble(Question)],
        [Marimba.Plays(Skipping.Melody), Clarinet.Plays(Skipping.Counter, .4, pan: .4), .. Stroll(Skipping), Shuffle],
        [
            Marimba.Plays(Landing.Melody), Bell.Plays(Landing.Melody, .16, pan: -.3, octave: 1),
            Clarinet.Plays(Landing.Counter, .4, pan: .4), .. Stroll(Landing), Shuffle,
        ],
        [Marimba.Plays(Breath.Melody, .75), Clarinet.Plays(Breath.Counter, .5, pan: .4), .. Sway(Breath)]);

    /// <summary>By the camp fire, while the pack is arranged: slow, and without a beat that would hurry the player.</summary>
    public static Piece Night => new(beatsPerMinute: 80, swing: .06, loudness: -21, new Room(Wetness: .3, SecondsToSilence: 1.4),
        [Celesta.Plays(Question.Melody, .6, octave: 1), .. Lull(Question)],
        [Celesta.Plays(Answer.Melody, .6, octave: 1), Marimba.Plays(Answer.Counter, .35, pan: .4), .. Lull(Answer)],
        [Strings.Plays(Embers.Melody, .7, pan: .2), Clarinet.Plays(Embers.Counter, .25, pan: -.3), .. Glow(Embers)],
        [Clarinet.Plays(Longing.Melody, .55, pan: .2, octave: -1), Celesta.Plays(Longing.Counter, .4, octave: 1), .. Lull(Longing)],
        [Celesta.Plays(Homecoming.Melody, .6, octave: 1), Clarinet.Plays(Homecoming.Counter, .3, pan: .4), .. Lull(Homecoming)],
        [Celesta.Plays(Stars.Melody, .55, pan: .2, octave: 1), Bell.Plays(Stars.Counter, .12, pan: -.4, octave: 2), .. Glow(Stars)],
        [Marimba.Plays(Embers.Melody, .6, pan: .2), Celesta.Plays(Embers.Counter, .3, pan: -.3, octave: 1), .. Glow(Embers)],
        [Clarinet.Plays(View.Melody, .45, pan: .2, octave: -1), Celesta.Plays(View.Counter, .4, octave: 1), .. Lull(View)],
        [Strings.Plays(Stars.Melody, .6, pan: .2), Celesta.Plays(Stars.Counter, .3, pan: -.3, octave: 1), .. Glow(Stars)],
        [Celesta.Plays(Descent.Melody, .55, octave: 1), Marimba.Plays(Descent.Counter, .35, pan: .4), .. Lull(Descent)]);

    /// <summary>A march of toys, with the clarinet in front.</summary>
    public static Piece Battle => new(beatsPerMinute: 120, swing: 0, loudness: -20, new Room(Wetness: .15, SecondsToSilence: .6),
        [Marimba.Plays(Alarm.Melody), Clarinet.Plays(Alarm.Counter, .45, pan: .3, octave: -1), .. March(Alarm)],
        [Clarinet.Plays(Question.Melody, .9), Marimba.Plays(Question.Melody, .45, pan: -.3, octave: 1), .. March(Question)],
        [Clarinet.Plays(Answer.Melody, .9), Marimba.Plays(Answer.Counter, .6, pan: -.3, octave: 1), .. March(Answer)],
        [Marimba.Plays(Charge.Melody, 1.1), Clarinet.Plays(Charge.Counter, .45, pan: .3), .. Gallop(Charge)],
        [
            Marimba.Plays(Clash.Melody, 1.1), Strings.Plays(Clash.Melody, .5, pan: -.3, octave: 1),
            Clarinet.Plays(Clash.Counter, .45, pan: .3), .. Gallop(Clash),
        ],
        [Marimba.Plays(Longing.Melody, 1.1), Clarinet.Plays(Longing.Counter, .55, pan: .3), .. March(Longing)],
        [
            Clarinet.Plays(Homecoming.Melody, .9), Bell.Plays(Homecoming.Melody, .2, pan: .3, octave: 1),
            Marimba.Plays(Homecoming.Counter, .6, pan: -.3), .. March(Homecoming),
        ],
        [Strings.Plays(Breath.Melody, .9, pan: .2), Marimba.Plays(Breath.Counter, .8, pan: -.3), .. Prowl(Breath)],
        [Strings.Plays(Alarm.Melody, .9, pan: .2, octave: 1), Marimba.Plays(Alarm.Counter, .7, pan: -.3), .. Prowl(Alarm)],
        [Clarinet.Plays(Charge.Melody, .85), Marimba.Plays(Charge.Melody, .6, pan: -.3, octave: 1), .. Gallop(Charge)],
        [Clarinet.Plays(Clash.Melody, .85), Bell.Plays(Clash.Melody, .18, pan: .3, octave: 1), .. Gallop(Clash)],
        [Marimba.Plays(Skipping.Melody, 1.1), Clarinet.Plays(Skipping.Counter, .5, pan: .3), .. March(Skipping)],
        [
            Clarinet.Plays(Landing.Melody, .9), Strings.Plays(Landing.Melody, .5, pan: -.3, octave: 1),
            Marimba.Plays(Landing.Counter, .6, pan: .3), .. March(Landing),
        ],
        [Clarinet.Plays(View.Melody, .9), Marimba.Plays(View.Counter, .8, pan: -.3, octave: 1), .. Gallop(View)],
        [
            Clarinet.Plays(Descent.Melody, .9), Bell.Plays(Descent.Melody, .18, pan: .3, octave: 1),
            Marimba.Plays(Descent.Counter, .7, pan: -.3), .. March(Descent),
        ]);

    /// <summary>
    /// Strikes on the even steps, between the beats, with one more on step 7 of the last bar.
    /// Sections add it beside their backing to make a phrase livelier. Next to Sway, which shakes
    /// on steps 1 and 5, the two interleave and meet only on step 7 of the last bar.
    /// </summary>
    static Line Shuffle => Shaker.Plays(Bars(". c8 . c8 . c8 . c8", last: ". c8 . c8 . c8 c8 c8"), .2, pan: .6);

    /// <summary>
    /// Over the chord F, the bass gives "f2 - - . c3 - - ." and the strings play a3+c4+f4 on steps
    /// 3 and 7, then only c4+f4 on step 8, a light push into the next bar. Wood and hat change in
    /// the last bar to lead into the next section.
    /// </summary>
    static Line[] Stroll(Phrase phrase) =>
    [
        Bass.Plays(phrase.Accompany("1 - - . 2 - - ."), .6),
        Strings.Plays(phrase.Accompany(". . 345 . . . 345 45"), .2, pan: -.5),
        Wood.Plays(Bars(". . c5 . . . f5 .", last: ". . c5 . . f5 c5 c5"), .2, pan: .5),
        Hat.Plays(Bars(". . a8 . . . a8 .", last: ". . a8 . . . a8 a8"), .24, pan: .3),
    ];

    /// <summary>Lighter on its feet than the stroll: the chords skip, too.</summary>
    static Line[] Amble(Phrase phrase) =>
    [
        Bass.Plays(phrase.Accompany("1 . . 1 2 . . ."), .55),
        Strings.Plays(phrase.Accompany(". 45 . 345 . 45 . 345"), .18, pan: -.5),
        Hat.Plays(Bars("a8 . a8 a8 . a8 a8 .", last: "a8 . a8 a8 . a8 a8 a8"), .2, pan: .4),
    ];

    /// <summary>
    /// Smoother than the stroll: the bass holds each note for half a bar, and the strings break the
    /// chord instead of striking it. Over Gm they climb through g3, bb3 and d4 twice, each time
    /// after a rest that leaves the bass note alone. Only the shaker marks the time, together with
    /// the bass on steps 1 and 5.
    /// </summary>
    static Line[] Sway(Phrase phrase) =>
    [
        Bass.Plays(phrase.Accompany("1 - - - 2 - - -"), .55),
        Strings.Plays(phrase.Accompany(". 3 4 5 . 3 4 5"), .26, pan: -.5),
        Shaker.Plays(Bars("c8 . . . c8 . . .", last: "c8 . . . c8 . c8 ."), .17, pan: .6),
    ];

    /// <summary>
    /// The bass moves as in Sway but at .38 instead of .55, and the strings hold the top note of
    /// the chord at the end of each half bar. Over Am they play ". a3 e4 - . c4 e4 -". No wood,
    /// drum or hat joins in, which keeps the night free of a hard beat.
    /// </summary>
    static Line[] Lull(Phrase phrase) =>
    [
        Bass.Plays(phrase.Accompany("1 - - - 2 - - -"), .38),
        Strings.Plays(phrase.Accompany(". 3 5 - . 4 5 -"), .24, pan: -.5),
        Leaves,
    ];

    /// <summary>Broken chords that flicker.</summary>
    static Line[] Glow(Phrase phrase) =>
    [
        Bass.Plays(phrase.Accompany("1 - - - - - - -"), .38),
        Strings.Plays(phrase.Accompany(". 3 4 5 4 3 4 5"), .2, pan: -.5, octave: 1),
        Leaves,
    ];

    /// <summary>
    /// The only percussion of the night, for Lull and Glow both end with it. It stays silent
    /// through the first half of each bar, so no stroke falls on the first beat, and in the last
    /// bar its second stroke comes one step early, on 7 instead of 8.
    /// </summary>
    static Line Leaves => Shaker.Plays(Bars(". . . . c8 . . c8", last: ". . . . c8 . c8 ."), .5, pan: .6);

    /// <summary>
    /// Bass and drum mark the beat while the strings answer on each even step. Over F alone the
    /// bass is "f2 . f2 f2 c3 . f2 ."; in a bar of F and Bb its second half becomes "bb2 . bb2 .",
    /// because Accompany swaps the 2 on step 5 for the new chord's own bass. The open hat sounds on
    /// step 7, where the closed one rests. In the last bar both hats are silent through the second
    /// half, which leaves room for the drum's run.
    /// </summary>
    static Line[] March(Phrase phrase) =>
    [
        Bass.Plays(phrase.Accompany("1 . 1 1 2 . 1 ."), .65),
        Strings.Plays(phrase.Accompany(". 345 . 345 . 345 . 345"), .24, pan: -.5),
        Drum.Plays(Bars("f2 . . f2 f2 . . .", last: "f2 . . f2 c3 c3 a2 a2"), .55),
        Wood.Plays(Bars(". . c5 . . . c5 f5", last: ". . c5 . f5 f5 c5 c5"), .4, pan: .4),
        Cloth.Plays(Bars(". . f6 . . . f6 .", last: ". . f6 . . f6 f6 f6"), .3, pan: -.2),
        Hat.Plays(Bars("a8 a8 . a8 a8 a8 . a8", last: "a8 a8 . a8 . . . ."), .25, pan: .6),
        OpenHat.Plays(Bars(". . . . . . a8 .", last: ". . . . . . . ."), .08, pan: .6),
    ];

    /// <summary>
    /// The bass runs long, short, short and stays on the chord's first note, as the pattern has no
    /// 2. Strings and drum strike together on steps 1, 3, 4, 6 and 7, and the cloth falls on step
    /// 5, which they both leave free. In the last bar the drum fills that gap too, with four
    /// strokes in a row, so the phrase ends in a rush.
    /// </summary>
    static Line[] Gallop(Phrase phrase) =>
    [
        Bass.Plays(phrase.Accompany("1 . 1 1 1 . 1 1"), .6),
        Strings.Plays(phrase.Accompany("345 . 45 345 . 45 345 ."), .22, pan: -.5),
        Drum.Plays(Bars("f2 . f2 f2 . f2 c3 .", last: "f2 . f2 f2 c3 c3 c3 c3"), .5),
        Cloth.Plays(Bars(". . . . f6 . . .", last: ". . . . f6 . f6 f6"), .4, pan: -.2),
        Hat.Plays(Bars("a8 . a8 a8 a8 . a8 a8", last: "a8 . a8 a8 a8 a8 a8 a8"), .25, pan: .6),
    ];

    /// <summary>On tiptoe, before it breaks loose again.</summary>
    static Line[] Prowl(Phrase phrase) =>
    [
        Bass.Plays(phrase.Accompany("1 . . . 2 . 1 ."), .6),
        Wood.Plays(Bars("c5 . . f5 . . c5 .", last: "c5 . . f5 c5 c5 f5 f5"), .3, pan: .4),
        Drum.Plays(Bars("f2 . . . . . . .", last: "f2 . . . c3 a2 c3 a2"), .5),
        Shaker.Plays(Bars("c8 c8 c8 c8 c8 c8 c8 c8", last: "c8 c8 c8 c8 . . . ."), .15, pan: .6),
    ];

    /// <summary>
    /// Writes four bars, as long as a phrase: three alike, and a last one that may lead on to the
    /// next section. The bars are copied as they are, so each must already hold eight steps, like
    /// the patterns for Accompany, or the percussion would slip against the chords.
    /// </summary>
    static string Bars(string usual, string last) => string.Join(" | ", usual, usual, usual, last);
}
