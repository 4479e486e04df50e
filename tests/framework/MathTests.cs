namespace Pip.Tests;

public sealed partial class MathTests
{
    [Fact]
    public void A_throw_arches_along_z_and_ends_at_its_target()
    {
        var target = new Vector3(8, 0, 0);
        Assert.Equal(new Vector3(4, 0, 3), GameUtil.GetParabolicPoint(Vector3.Zero, target, height: 4, t: .5f, .25f, .25f));
        Assert.Equal(target, GameUtil.GetParabolicPoint(Vector3.Zero, target, height: 4, t: 1.5f, .25f, .25f));
    }
}
