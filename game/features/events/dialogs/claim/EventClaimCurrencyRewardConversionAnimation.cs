namespace UI.Modals.EventModals;

/// <summary>The picture that turns from the event's currency into the town's, at the moment that its animation names.</summary>
public class EventClaimCurrencyRewardConversionAnimation : Component
{
    [Authored]
    private Picture currencyReward = null!;

    private Sprite? _mainCurrencyIcon;

    public void SetEventCurrencyIcon(Sprite? icon) => currencyReward.ShowIfAny(icon);

    public void SetCurrencyIcon(Sprite? icon) => _mainCurrencyIcon = icon;

    public void ConvertAnimationEvent() => currencyReward.ShowIfAny(_mainCurrencyIcon);
}
