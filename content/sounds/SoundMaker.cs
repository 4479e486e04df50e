/*
 * Turns the names in SoundNames into encoded sound files. Recipes pairs each name with a piece
 * from Music or with an effect written out here for the instruments of Band. Make then renders and
 * encodes every recipe and stores it under the path that PathOf gives for its name. SoundCheck
 * asks for the same paths, so a new constant needs a recipe here.
 */
using static Pip.Content.Sounds.Band;
using static Zolm.Logic.SoundNames;

namespace Pip.Content.Sounds;

/// <summary>Makes every sound of the game. The more often one is heard, the shorter and softer it is.</summary>
sealed class SoundMaker : AssetMaker
{
    /// <summary>
    /// The file with the names lies outside the content folder, yet it decides which files are made
    /// and what they are called, so it is an input as well.
    /// </summary>
    public override IEnumerable<string> Inputs => ["sounds", "../game/framework/sound/SoundNames.cs"];

    /// <summary>
    /// All lines of an effect start together, and each word lasts one step, so leading dots are a
    /// delay. In ItemDropped, with steps of .035 s, the second knock falls at .105 s and the third
    /// at .175 s, each softer, like something that bounces. A "with" changes a copy of the
    /// instrument and leaves the shared one in Band alone. Loudness runs from -23 for a dropped
    /// item to -13 for the boss. The dictionary is built anew at each reading, and a name given
    /// twice would keep its last recipe without an error.
    /// </summary>
    public static Dictionary<string, Recipe> Recipes => new()
    {
        [HomeMusic] = Music.Home,
        [ArrangingMusic] = Music.Night,
        [BattleMusic] = Music.Battle,

        // Touches
        [ButtonClick] = new Effect(stepSeconds: .02, loudness: -21,
            Wood.Plays("c5"),
            Cloth.Plays("c6", .12)),
        [ItemPlaced] = new Effect(stepSeconds: .03, loudness: -18,
            Drum.Plays("f3"),
            Cloth.Plays("c5", .7),
            Wood.Plays(". f4", .25)),
        [ItemDropped] = new Effect(stepSeconds: .035, loudness: -23,
            Wood.Plays("f5"),
            Wood.Plays(". . . a5", .55),
            Wood.Plays(". . . . . c6", .3)),

        // Gains
        [ItemGot] = new Effect(stepSeconds: .06, loudness: -20,
            (Bell with { Release = .06 }).Plays("c6", .7),
            (Bell with { Release = .4 }).Plays(". f6")),
        [CardUsed] = new Effect(stepSeconds: .06, loudness: -18,
            Cloth.Plays("f6", .5),
            Wood.Plays("f4", .7),
            Marimba.Plays(". c5+f5", .6)),
        [TrainingDone] = new Effect(stepSeconds: .07, loudness: -17,
            Marimba.Plays("f5 a5 c6")),
        [SupplyOpened] = new Effect(stepSeconds: .055, loudness: -17,
            Wood.Plays("c4 f4"),
            Paper.Plays("c6", .3),
            Strings.Plays(". . f4 a4 c5 f5 - -", .7)),
        [ItemsMerged] = new Effect(stepSeconds: .06, loudness: -15,
            Wood.Plays("f4 c5", .9),
            Marimba.Plays(". . c5 f5 a5", .7),
            Bell.Plays(". . . . . c6+f6", .35)),
        [CardGot] = new Effect(stepSeconds: .06, loudness: -17,
            Cloth.Plays("c6", .5),
            Paper.Plays("f6 -", .4),
            Celesta.Plays(". . a5 c6 g6 f6", .6)),
        [FeatureOpened] = new Effect(stepSeconds: .075, loudness: -15,
            Strings.Plays("f3 c4 f4 g4 a4 c5 f4+a4+f5 - - - - -", .7),
            Celesta.Plays(". . . . . . c6+f6 . g6 a6", .35)),
        [HeroLevelUp] = new Effect(stepSeconds: .11, loudness: -14,
            Marimba.Plays("f4+c5 a4+f5 c5+a5 -"),
            Bass.Plays(". . f3 - - -", .6),
            Bell.Plays(". . f6", .3)),
        [HeroStarUp] = new Effect(stepSeconds: .085, loudness: -14,
            Marimba.Plays("bb4 d5 f5 c5 e5 g5 f5+a5"),
            Bass.Plays("bb2 - - c3 - - f3 - - - -", .7),
            Drum.Plays(". . . . . . f2", .7),
            Celesta.Plays(". . . . . . c6 . f6 a6 f6", .45)),

        // The battle
        [FightStart] = new Effect(stepSeconds: .08, loudness: -14,
            Drum.Plays("c3 c3 c3 . f2"),
            Wood.Plays("c5 c5 c5 . f5", .5),
            Clarinet.Plays("g4+c5 . g4+c5 . a4+f5 - - - -", .5),
            Bell.Plays(". . . . f5", .4)),
        [BossAppears] = new Effect(stepSeconds: .14, loudness: -13,
            Drum.Plays("d2+d3 . d2+d3 . a2 a2 d2+d3", .8),
            Clarinet.Plays("d3+a3 - eb3+bb3 - - . d3+a3+d4 - - - -", .55),
            Bell.Plays(". . . . . . d4+g#4", .35)),
        [Victory] = new Effect(stepSeconds: .125, loudness: -14,
            Clarinet.Plays("f4 a4 c5 - . d5 c5 e5 f5 - - - - -"),
            Marimba.Plays("f4 a4 c5 . f4+bb4 . g4+c5 . a4+f5 c5 a4+f5 c5 a4+f5", .45),
            Bass.Plays("f2 - - . bb2 - c3 - f2 - - - - -", .7),
            Drum.Plays("f2 . . . . . c3 c3 f2", .6),
            Bell.Plays(". . . . . . . . c6+f6", .25)),
        [Defeat] = new Effect(stepSeconds: .19, loudness: -17,
            Clarinet.Plays("a4 - f4 - e4 c#4 d4 - - -"),
            Strings.Plays("d3+f3 - bb2+d3 - a2+g3 - d3+f3 - - -", .4),
            Wood.Plays(". . . . . . . . . . d4", .6)),
        [ReviveOffered] = new Effect(stepSeconds: .17, loudness: -18,
            Drum.Plays("c3 f2 . . c3 f2"),
            Celesta.Plays(". . g5 . . . bb5+e6", .35)),
        [Revived] = new Effect(stepSeconds: .055, loudness: -14,
            Strings.Plays("f3 a3 c4 f4 a4 c5 f5", .7),
            Clarinet.Plays(". . . . . . . a4+f5 - - - - - - -", .4),
            Celesta.Plays(". . . . . . . a5+c6 . . f6", .45)),
    };

    /// <summary>
    /// The recipes are built at the call, but rendered only as the result is read, several at once
    /// and in no fixed order. They share the instruments of Band, so rendering must not change an
    /// instrument.
    /// </summary>
    public override IEnumerable<AssetFile> Make(ContentFolder content) => Recipes.AsParallel()
        .Select(sound => new AssetFile(PathOf(sound.Key), OggFile.Encode(sound.Value.Render())));
}
