namespace Pip.Tests;

public sealed partial class MathTests
{
    [Theory]
    [InlineData(1, 0, 90, 0)]
    [InlineData(-1, 0, 270, 180)]
    [InlineData(0, 1, 360, 90)]
    [InlineData(0, 0, 360, 0)]
    public void A_heading_turns_from_z_and_an_angle_from_x(float x, float forward, float heading, float angle)
    {
        Assert.Equal(heading, HMath.AngleBetweenForward2Vector(new Vector3(x, 5, forward)), 3);
        Assert.Equal(angle, HMath.angle(1, 2, 1 + x, 2 + forward), 3);
    }

    [Theory]
    [InlineData(-90, 30, 300)]
    [InlineData(350, 20, 10)]
    [InlineData(10, -400, -30)]
    public void A_turn_wraps_around_once(float from, float by, float to) => Assert.Equal(to, VectorUtil.ChangeDeg(from, by));

    [Fact]
    public void A_line_has_a_point_nearest_to_a_circles_centre_and_one_where_it_leaves_the_circle()
    {
        Vector3 centre = new(5, 0, 4), from = new(1, 0, 1), to = new(3, 0, 1);
        var foot = HMath.IntersectionPoint(centre, from, to);

        Assert.Equal((new Vector3(5, 0, 1), 3), (foot, HMath.distance(centre, from, to)));
        Assert.Equal(new Vector3(9, 0, 1), HMath.IntersectionPoint(centre, foot, radius: 5, from, to));
        Assert.Equal(from, HMath.IntersectionPoint(centre, from, from));
    }
}
