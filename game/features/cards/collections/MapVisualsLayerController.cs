using Features.CollectionsFeature;

namespace UI;

/// <summary>Sorts the parts of all plots into layers, so that no terrace covers the prizes or the light of another.</summary>
public class MapVisualsLayerController : Component
{
    [Authored]
    public Node BackgroundLayer = null!, PlotsLockedLayer = null!, PlotsUnlockedLayer = null!, RewardImagesLayer = null!;

    [Authored]
    public Node UnlockedLightsLayer = null!, LockedLightsLayer = null!, TextsLayer = null!, RewardAnimationLayer = null!;

    private readonly List<RewardPlot> _rewardPlots = [];
    private readonly List<Node> _backgrounds = [];

    public void AddRewardPlot(RewardPlot plot) => _rewardPlots.Add(plot);

    public void AddBackground(Node background) => _backgrounds.Add(background);

    /// <summary>Everything stays where it is seen, so the map must have been laid out.</summary>
    public void ApplyLayers()
    {
        ApplyRewardPlots();
        ApplyBackgrounds();
    }

    public void ApplyRewardPlots()
    {
        foreach (RewardPlot plot in _rewardPlots)
        {
            Move(plot.LockedState, PlotsLockedLayer);
            Move(plot.UnlockedState, PlotsUnlockedLayer);
            Move(plot.RewardImage?.Object, RewardImagesLayer);
            Move(plot.LightLockedState, LockedLightsLayer);
            Move(plot.LightUnlockedState, UnlockedLightsLayer);
            Move(plot.NumberText?.Object, TextsLayer);
            Move(plot.Animator.Object, RewardAnimationLayer);
            plot.Animator.Node.SetAsFirstSibling();
        }
    }

    public void ApplyBackgrounds()
    {
        foreach (Node background in _backgrounds)
        {
            Move(background.Object, BackgroundLayer);
            background.SetAsFirstSibling();
        }
    }

    public void ResizeTo(LayoutRect contentRoot, LayoutRect collectionsMapTransform) =>
        contentRoot.SizeDelta = new(collectionsMapTransform.Width, collectionsMapTransform.Height);

    /// <summary>Lets the target go on hiding with its present parent, wherever it is moved.</summary>
    public void CoupleActiveState(SceneObject target) => target.Node.Parent!.Object.Add<ActiveStateCoupler>().SetTarget(target);

    private void Move(SceneObject? part, Node layer)
    {
        if (part is null) return;
        CoupleActiveState(part);
        part.Node.SetParent(layer, keepWorldPlace: true);
    }
}
