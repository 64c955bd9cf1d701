/// <summary>A mark that no template bears. The dialog is <see cref="UI.Modals.BuyTimeSkipModal"/>.</summary>
public class BuyTimeSkipConfirmModal : Component;
