namespace Features.CollectionsFeature;

/// <summary>Hides another object while this one is hidden, and afterwards leaves it as it was.</summary>
public class ActiveStateCoupler : Component
{
    [Authored(Optional = true)]
    private SceneObject? _target;

    private bool _previousState;

    public void SetTarget(SceneObject target)
    {
        _target = target;
        _previousState = target.Active;
    }

    protected override void OnCreated()
    {
        if (_target is not null) SetTarget(_target);
    }

    protected override void OnEnabled() => _target?.SetActive(_previousState);

    protected override void OnDisabled()
    {
        if (_target is null) return;
        _previousState = _target.Active;
        _target.SetActive(false);
    }
}
