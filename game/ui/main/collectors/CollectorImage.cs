namespace UI;

/// <summary>The picture of a collector, which moves differently when it is ready.</summary>
public class CollectorImage : Component
{
    private bool _ready;

    public void SetReadyState(bool ready)
    {
        _ready = ready;
        UpdateState();
    }

    public void UpdateState() => Collector.ShowReady(Get<Animator>(), _ready);

    protected override void OnEnabled() => UpdateState();
}
