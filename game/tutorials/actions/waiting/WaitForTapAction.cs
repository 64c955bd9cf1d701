namespace Veltrane;

/// <summary>Lets the player play until a certain button is tapped.</summary>
public abstract class WaitForTapAction<TData> : GameAction<TData> where TData : BasePlotPointActionData
{
    private Button? _button;

    protected void CompleteOn(Button button)
    {
        _button = button;
        _button.Clicked.Add(OnAction);
    }

    protected override void Cleanup()
    {
        _button?.Clicked.Remove(OnAction);
        _button = null;
    }

    private void OnAction() => Complete(dispatch: true);
}
