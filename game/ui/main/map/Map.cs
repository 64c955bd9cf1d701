using System.Numerics;
using Core;
using UI.Screens;
using Veltrane;

namespace UI;

/// <summary>The town of one stage: the places for its businesses and collectors, and the ground floor below them.</summary>
public class Map : Component
{
    [Authored]
    private GroundFloorDisplaySpawner _groundFloorDisplaySpawner = null!;

    /// <summary>One place for each collector of the stage. An empty one leaves that collector out.</summary>
    [Authored(Optional = true)]
    private CollectorLoader?[] _collectorLoaders = [];

    [Authored(Optional = true)]
    private SceneObject? _topImage;

    /// <summary>Whether the top of the town may be seen in the mirror.</summary>
    [Authored(Optional = true)]
    private bool canFlipMapTop;

    private ICollectorManager _collectorManager = null!;

    /// <summary>Raised each time a town is there. Whoever listens stays until it leaves by itself.</summary>
    public static event Action? OnMapInitialized
    {
        add => ProcessState.Of<Listeners>().Initialized += value;
        remove => ProcessState.Of<Listeners>().Initialized -= value;
    }

    /// <summary>What <see cref="FlipImage"/> goes by.</summary>
    public bool isFlipped { get; set; }

    /// <summary>From the first business on.</summary>
    public GeneratorPlaceholder[] GeneratorPlaceholders { get; set; } = [];

    public CollectorLoader?[] CollectorLoaders => _collectorLoaders;

    public void Initialize(MainScreen mainScreen)
    {
        _groundFloorDisplaySpawner.Initialize(mainScreen);
        GeneratorPlaceholders = [.. GetAllInChildren<GeneratorPlaceholder>(inactive: true).OrderBy(place => place.Order)];
        _collectorManager = PexilLoader.Instance.DependencyContainer!.Resolve<ICollectorManager>();
        ICollectorEntity[] collectors = _collectorManager.GetCollectors();
        if (collectors.Length > _collectorLoaders.Length)
            Debug.LogError($"Map {Object.Name} has {_collectorLoaders.Length} places for {collectors.Length} collectors");
        foreach ((CollectorLoader? place, ICollectorEntity collector) in _collectorLoaders.Zip(collectors)) place?.Initialize(collector);
        ProcessState.Of<Listeners>().Initialized?.Invoke();
    }

    /// <summary>Turns the top of the town the way that <see cref="isFlipped"/> says.</summary>
    public void FlipImage()
    {
        if (!canFlipMapTop) return;
        if (!_topImage.Exists())
        {
            Debug.LogError("The MapTop reference image in the map prefab has not been assigned, please go to the map prefab and adjust the issue!");
            return;
        }
        _topImage.Node.LocalScale = new Vector3(isFlipped ? -1 : 1, _topImage.Node.LocalScale.Y, 0);
    }

    /// <summary>What the drone hovers over.</summary>
    public SceneObject GetVideoRewardPositionObject() => _groundFloorDisplaySpawner.GetVideoRewardPositioner();

    /// <summary>The ground floor's own people; null when it has none.</summary>
    public CharacterGeneratorRow? GetMapCharacterGenerator() => _groundFloorDisplaySpawner.GetMapCharacterGenerator();

    private sealed class Listeners
    {
        public Action? Initialized;
    }
}
