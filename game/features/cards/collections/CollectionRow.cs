using Veltrane;

namespace UI;

/// <summary>One terrace of the collections' map, with its three plots.</summary>
public class CollectionRow : Component
{
    public const int Plots = 3;

    [Authored]
    public Node BackgroundImage = null!;

    /// <summary>In the order in which they are filled.</summary>
    [Authored]
    private List<Node> _rewardPlotsPlaceholders = [];

    [Authored]
    private Template _rewardPlotTemplate = null!;

    private readonly List<RewardPlot> _rewardPlots = [];

    /// <summary>Makes the row's plots, all empty.</summary>
    public IReadOnlyList<RewardPlot> Initialize(DependencyContainer container)
    {
        if (_rewardPlotsPlaceholders.Count != Plots) throw new InvalidOperationException($"{Object.Name} needs exactly {Plots} places for plots");
        var layers = container.Resolve<MapVisualsLayerController>();
        layers.AddBackground(BackgroundImage);
        foreach (Node placeholder in _rewardPlotsPlaceholders)
        {
            RewardPlot plot = _rewardPlotTemplate.Create<RewardPlot>(placeholder);
            plot.Initialize();
            layers.AddRewardPlot(plot);
            _rewardPlots.Add(plot);
        }
        return _rewardPlots;
    }
}
