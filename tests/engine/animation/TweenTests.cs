namespace Tests.Engine.Animation;

public sealed class TweenTests : IDisposable
{
    private readonly GameHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void It_ends_exactly_at_its_end()
    {
        var seen = new List<float>();
        Tween.To(Owner(), 0.1f, 0.7f, 0.5f, Ease.BackOut, seen.Add);
        Assert.Equal([0.1f], seen);
        _host.Run(1);

        Assert.Equal(0.7f, seen[^1]);
        Assert.Contains(seen, value => value > 0.7f);
        Assert.True(Motion.IsAtRest);
    }

    [Theory]
    [InlineData("destroyed")]
    [InlineData("inactive")]
    [InlineData("stopped")]
    public void It_ends_with_its_owner(string how)
    {
        Component owner = Owner();
        float last = 0;
        var tween = Tween.To(owner, 0f, 1f, 1, Ease.Linear, value => last = value);
        _host.Run(0.5);
        if (how == "destroyed")
            owner.Object.Destroy();
        else if (how == "inactive")
            owner.Object.SetActive(false);
        else
            tween.Stop();
        _host.Run(1);

        Assert.InRange(last, 0.4f, 0.6f);
        Assert.False(tween.IsRunning);
    }

    [Fact]
    public void All_eases_start_at_0_and_end_at_1()
    {
        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.Apply(0), 0.001f);
            Assert.Equal(1, ease.Apply(1), 0.001f);
        }
    }

    private static Component Owner() => new SceneObject("Owner").Add<Animator>();
}
