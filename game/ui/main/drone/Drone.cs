namespace UI;

/// <summary>What hovers over the town with a reward, as the arrows to things off the screen know it.</summary>
public class Drone : Component
{
    private ActionItem? _actionItem;
    private Anchor? _anchor;

    public ActionItem ActionItem => _actionItem ??= new ActionItem(Anchor);

    public Anchor Anchor
    {
        get
        {
            _anchor ??= Object.Add<Anchor>();
            _anchor.Name = "drone";
            return _anchor;
        }
    }

    protected override void OnCreated()
    {
        if (GetInChildren<Animator>() is { } animator) animator.KeepStateWhileInactive = true;
    }
}
