namespace Pip.Content.Figures;

/// <summary>The names of the parts that the shared motions move. A figure has those that it needs.</summary>
static class Joint
{
    public const string
        Shadow = "shadow", Root = "root", Body = "body", Head = "head", Eyes = "eyes", ShutEyes = "shut eyes", Ears = "ears",
        Hat = "hat", Pack = "pack", Tail = "tail", Flame = "flame", LeftArm = "left arm", RightArm = "right arm",
        Chest = "chest", LeftFoot = "left foot", RightFoot = "right foot", LeftWing = "left wing", RightWing = "right wing";

    /// <summary>What a part hangs on: the first of these that the figure has.</summary>
    public static string[] Carriers(string joint) => joint switch
    {
        Body or LeftFoot or RightFoot => [Root],
        Eyes or ShutEyes or Ears or Hat or Flame => [Head, Body],
        Head or Pack or Tail or LeftArm or RightArm or LeftWing or RightWing => [Body],
        _ => [],
    };
}
