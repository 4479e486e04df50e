namespace Pip.Tools;

sealed class DeviceSamples : SampleSet
{
    public override IEnumerable<Sample> Samples =>
    [
        Notice("cannot-save", DeviceTrouble.CannotSave, "No space left on device : 'PipAndThePack/preferences.json.new'"),
        Notice("salvaged-save", DeviceTrouble.SalvagedSave, "PipAndThePack/preferences.json.damaged"),
        Notice("lost-save", DeviceTrouble.LostSave, "PipAndThePack/preferences.json.damaged"),
        Notice("no-memory", DeviceTrouble.NoMemory, "places/beach.png: Insufficient memory"),
    ];

    static Sample Notice(string state, DeviceTrouble trouble, string detail) =>
        new($"{nameof(UIDeviceNotice)}.{state}", game => game.World.Platform.Tell(trouble, detail));
}
