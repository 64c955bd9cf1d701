namespace Quarn.Tools;

/// <summary>A dialog of the editor. The <see cref="ContextProvider"/> of its object says where closing it leads.</summary>
public abstract class BasicDialog : DialogContextReceiver
{
    [Authored]
    protected PlotPointEditor _editor = null!;

    [Authored]
    protected Button _confirmButton = null!;

    [Authored]
    private Button _cancelButton = null!;

    public void CloseDialog() => Get<ContextProvider>()!.ProvideContext();

    protected override void OnCreated()
    {
        _confirmButton.Clicked.Add(HandleConfirmClick);
        _cancelButton.Clicked.Add(CloseDialog);
    }

    protected virtual void HandleConfirmClick()
    {
    }
}
