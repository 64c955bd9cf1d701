namespace Features.TabletScreenSupport.Handlers;

/// <summary>The places of some elements on screens of one shape.</summary>
public class RectTransformSettings
{
    public string SettingsName = "";

    /// <summary>In the order of the elements.</summary>
    public List<RectTransformData>? RectTransformDatas;

    public void Apply(IReadOnlyList<LayoutRect?>? targets)
    {
        if (targets is null || RectTransformDatas is null) return;
        for (int i = 0; i < Math.Min(targets.Count, RectTransformDatas.Count); i++)
        {
            if (targets[i] is { } target && target.Object.Exists()) RectTransformDatas[i].ApplyTo(target);
        }
    }

    /// <summary>Records where the elements are now.</summary>
    public void Capture(IEnumerable<LayoutRect?> targets) =>
        RectTransformDatas = [.. targets.OfType<LayoutRect>().Where(target => target.Object.Exists()).Select(RectTransformData.Of)];
}
