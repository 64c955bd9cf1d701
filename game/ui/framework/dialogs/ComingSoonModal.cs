namespace UI.Modals;

/// <summary>Says that there is no further day yet.</summary>
public class ComingSoonModal : Modal
{
    [Authored]
    private Button _button = null!;

    public override void Initialize()
    {
        base.Initialize();
        _button.Clicked.Add(Close);
    }
}
