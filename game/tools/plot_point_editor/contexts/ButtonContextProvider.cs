namespace Quarn.Tools;

/// <summary>Asks for its context when the button of its object is clicked.</summary>
public class ButtonContextProvider : ContextProvider
{
    protected override void OnCreated() => Get<Button>()!.Clicked.Add(HandleClick);

    protected virtual void HandleClick() => ProvideContext();
}
