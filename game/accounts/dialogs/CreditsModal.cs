namespace UI.Modals;

public class CreditsModal : Modal
{
    public override void Initialize()
    {
        base.Initialize();
        _closeButton!.Clicked.Add(Close);
    }
}
