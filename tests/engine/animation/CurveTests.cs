namespace Tests.Engine.Animation;

public sealed class CurveTests
{
    [Theory]
    [InlineData("linear", 0.25f, 0.25f)]
    [InlineData("ease", 0.25f, 0.15625f)]
    [InlineData("3", 7f, 3f)]
    [InlineData("0 0, 0.5 1.2, 1 1", 0.5f, 1.2f)]
    [InlineData("0 0, 0.5 1.2, 1 1", 2f, 1f)]
    [InlineData("1 5, 2 6", -1f, 5f)]
    public void It_reads_what_designers_write(string text, float time, float value) =>
        Assert.Equal(value, Curve.Parse(text).Evaluate(time), 0.0001f);

    [Fact]
    public void A_smooth_curve_never_leaves_the_range_of_its_neighbours()
    {
        var curve = Curve.Smooth((0, 0), (1, 10), (1.1f, 10.5f), (3, 2));
        for (float time = 0; time <= 1.1f; time += 0.01f)
            Assert.InRange(curve.Evaluate(time), 0, 10.5f);
        Assert.Equal(10, curve.Evaluate(1), 0.001f);
    }
}
