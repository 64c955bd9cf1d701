using System.Collections;

namespace Tests.Engine.Core;

public sealed class SceneTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly List<string> _loaded = [];

    public SceneTests()
    {
        Probe.Calls.Clear();
        ProcessState.Of<SceneDirector>().Source = name => name switch
        {
            "lake" or "hill" => () =>
            {
                new SceneObject(name + "1").Add<Probe>();
                new SceneObject(name + "2").Add<Probe>();
            }
            ,
            "broken" => () =>
            {
                new SceneObject("half").Add<Probe>();
                throw new FormatException("half a bridge");
            }
            ,
            _ => null,
        };
        Scenes.Loaded += (scene, additive) =>
        {
            _loaded.Add($"{scene} {additive}");
            Probe.Calls.Add("loaded");
        };
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_scene_comes_to_life_as_a_whole_in_place_of_the_old_one()
    {
        Scenes.Load("lake");
        Assert.Equal("", Probe.Take());
        _host.Step();
        Assert.StartsWith("lake1.created lake2.created lake1.enabled lake2.enabled loaded lake1.started lake2.started lake1.frame", Probe.Take());

        var kept = new SceneObject("kept", SceneObject.Find("lake1")!.Node);
        kept.KeepBetweenScenes();
        SceneLoading loading = Scenes.Load("hill");
        Assert.False(loading.IsDone);
        Assert.Equal(0, loading.Progress);
        _host.Step();
        Assert.StartsWith("lake1.disabled lake1.destroyed lake2.disabled lake2.destroyed hill1.created hill2.created", Probe.Take());
        Assert.Equal(1, loading.Progress);
        Assert.Equal(["lake False", "hill False"], _loaded);
        Assert.Equal("hill", Scenes.Active.Name);
        Assert.Equal(Scenes.Active, Assert.Single(Scenes.All));
        Assert.True(kept.Exists() && kept.ActiveInTree);
        Assert.Equal(kept, SceneObject.Find("/kept"));
    }

    [Fact]
    public void A_scene_beside_the_others_can_take_them_in()
    {
        _host.Await(Scenes.Load("lake").Task);
        SceneObject old = SceneObject.Find("lake1")!;
        Scene first = Scenes.Active;
        // As the game's start does it: the new scene takes the old one's objects and its place.
        Scenes.Loaded += (scene, _) =>
        {
            Scenes.Merge(Scenes.Active, scene);
            Scenes.Active = scene;
        };
        Probe.Take();
        _host.Await(Scenes.Load("hill", additive: true).Task);
        Assert.DoesNotContain("lake1.d", Probe.Take());
        Assert.Equal("hill", old.Scene.Name);
        Assert.Equal(["hill1", "hill2", "lake1", "lake2"], Scenes.Active.Roots.Select(root => root.Object.Name));
        Assert.False(first.IsLoaded);
        Assert.Throws<ArgumentException>(() => Scenes.Active = first);
        Assert.Equal("hill", Assert.Single(Scenes.All).Name);
    }

    [Fact]
    public void Scenes_can_be_awaited_and_yielded()
    {
        Probe owner = new SceneObject("owner").Add<Probe>();
        owner.Object.KeepBetweenScenes();
        var seen = new List<string>();
        owner.StartRoutine(Visit());
        _host.Await(VisitAsync());
        Assert.Equal(["lake", "hill"], seen);
        Assert.Null(Scenes.Find("hill"));
        Assert.Null(SceneObject.Find("hill1"));

        IEnumerator Visit()
        {
            SceneLoading lake = Scenes.Load("lake");
            yield return lake;
            seen.Add(lake.Task.Result.Name);
        }

        async Task VisitAsync()
        {
            Scene hill = await Scenes.Load("hill", additive: true);
            await Clock.Delay(100);
            seen.Add(hill.Name);
            await Scenes.Unload(hill);
        }
    }

    [Fact]
    public void A_scene_that_cant_be_built_leaves_the_old_one_alone()
    {
        Assert.False(Scenes.Has("moon"));
        Assert.Throws<ArgumentException>(() => Scenes.Load("moon"));
        _host.Await(Scenes.Load("lake").Task);
        _host.Expect("half a bridge");
        Probe.Take();
        Assert.Throws<FormatException>(() => _host.Await(Scenes.Load("broken").Task));
        Assert.DoesNotContain("half", Probe.Take());
        Assert.Equal("lake", Scenes.Active.Name);
        Assert.Null(SceneObject.Find("half"));
    }

    [Fact]
    public void An_empty_scene_holds_what_is_made_while_it_is_active()
    {
        Scene before = Scenes.Active;
        Scene empty = Scenes.CreateEmpty("workshop");
        Assert.Equal(before, Scenes.Active);
        Scenes.Active = empty;
        var thing = new SceneObject("thing");
        Assert.Equal(empty, thing.Scene);
        _host.Await(Scenes.Unload(empty).Task);
        Assert.False(thing.Exists());
        Assert.Equal(before, Scenes.Active);
    }
}
