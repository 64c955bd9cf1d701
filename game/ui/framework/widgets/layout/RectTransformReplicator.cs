/// <summary>Takes another rectangle along: it is on while this object is, and where this object is.</summary>
public class RectTransformReplicator : Component
{
    [Authored]
    private LayoutRect _rectTransform = null!;

    protected override void OnEnabled() => _rectTransform.Object.SetActive(true);

    protected override void OnLateFrame() => _rectTransform.Position = Node.Position;

    protected override void OnDisabled() => _rectTransform.Object.SetActive(false);
}
