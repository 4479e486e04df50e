namespace Pip.Tools;

/// <summary>Hours of the monkey. It fails on an error, on a screen that can't be left, and when objects or the heap pile up.</summary>
static class MonkeyCommand
{
    public const string Usage = "monkey <game hours> [<seed> [--dev]]";

    const int RoundsAnHour = 60 / MonkeySoak.RoundMinutes;

    /// <summary>For two runs a round: on his own, the monkey would soon have to stay at home.</summary>
    const int StaminaOfRound = 10;

    public static int Run(string[] arguments)
    {
        var numbers = new NumberArguments(arguments, Usage);
        var (hours, seed) = (numbers.At(0), numbers.At(1, usual: 1));
        using var soak = new MonkeySoak(seed, isDeveloper: arguments.Contains(AppSetting.DeveloperArgument));
        var objects = soak.WarmUp();
        var isTidy = true;
        for (var round = 1; round <= hours * RoundsAnHour; round++)
        {
            soak.Game.Give(ItemConf.Hp, StaminaOfRound);
            var before = objects;
            objects = soak.PlayRound();
            soak.Game.Log.FailOnUnexpectedErrors();
            if (objects.Count > before.Count)
            {
                isTidy = false;
                Console.WriteLine($"{objects.Count - before.Count} more objects, such as {objects.Except(before).FirstOrDefault()}");
            }
            if (round % RoundsAnHour == 0) Console.WriteLine(
                $"hour {round / RoundsAnHour}: {soak.Monkey.Gestures} gestures, {soak.Monkey.PanelsSeen.Count} panels seen, " +
                $"{objects.Count} objects, heap {soak.Heaps[^1] >> 10} KB");
        }

        var (rise, limit) = (soak.HeapRise(), MonkeySoak.HeapSlackBytes);
        Console.WriteLine($"No error, and always got home. The heap's floor rose by {rise >> 10} KB (limit {limit >> 10}).");
        var (texts, pictures) = soak.TextureBytes;
        Console.WriteLine($"Textures held at most {texts >> 10} KB of texts (limit {MonkeySoak.MostTextBytes >> 10}) " +
            $"and {pictures >> 20} MB of pictures (limit {MonkeySoak.MostPictureBytes >> 20}).");
        var areTexturesLetGo = texts <= MonkeySoak.MostTextBytes && pictures <= MonkeySoak.MostPictureBytes;
        return isTidy && areTexturesLetGo && rise <= limit ? 0 : 1;
    }
}
