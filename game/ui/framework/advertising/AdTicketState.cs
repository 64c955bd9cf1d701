using Core;
using Localization;

namespace UI.Buttons;

/// <summary>One way in which the video button offers a ticket, with how many the player holds.</summary>
public class AdTicketState : Component
{
    [Authored(Optional = true)]
    public SceneObject? AdTicketCurrencyBlock;

    [Authored(Optional = true)]
    public Label? AdTicketCurrencyTally;

    /// <summary>Has the phrase that says how many times as much there is to earn.</summary>
    [Authored(Optional = true)]
    public SceneObject? AdTicketEarnLabelHolder;

    [Authored(Optional = true)]
    public Label? AdTicketActionText;

    public void SetEarnMultiplier(int multiplier) => AdTicketEarnLabelHolder?.Get<StaticTextLocalizer>()?.SetVariable(multiplier.ToString());

    protected override void OnEnabled()
    {
        if (AdTicketCurrencyTally is not null && PexilLoader.Instance.DependencyContainer is { } container)
            AdTicketCurrencyTally.Text = $"{container.Resolve<EntityStats>().AdTicketsCurrencyAmount}/1";
    }
}
