namespace UI.Modals;

/// <summary>Asks whether the player really wants to let a last chance go.</summary>
public class PromotionConfirmationMissOutModal : Modal
{
    [Authored]
    private Button confirmButton = null!;

    public override Button? PositiveButton => confirmButton;

    public override Button? NegativeButton => _closeButton;

    /// <param name="onConfirm">The player lets it go.</param>
    public void Initialize(Action onConfirm)
    {
        CloseAfter(confirmButton, onConfirm);
    }
}
