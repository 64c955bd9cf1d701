namespace UI.Modals;

/// <summary>A dialog that asks before something is spent. Either answer closes it.</summary>
public abstract class ConfirmModal : Modal
{
    /// <summary>So long the second tap of a double click still means what opened the dialog.</summary>
    public const float SecondsToRead = 0.4f;

    [Authored]
    private Button _cancelButton = null!, _confirmButton = null!;

    public override Button PositiveButton => _confirmButton;

    public override Button NegativeButton => _cancelButton;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _confirmButton.Rest(SecondsToRead);
    }
}
