namespace UI.Modals;

/// <summary>A dialog that asks before something is spent. Either answer closes it.</summary>
public abstract class ConfirmModal : Modal
{
    [Authored]
    private Button _cancelButton = null!, _confirmButton = null!;

    public override Button PositiveButton => _confirmButton;

    public override Button NegativeButton => _cancelButton;
}
