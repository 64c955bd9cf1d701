/*
 * Offers the footer's SocialButton as the control to point at and sets a flag in the shared save
 * on the way. Check then lets UnlessClickable judge the button found.
 */
using Quarn.Implementation;

namespace Veltrane;

/// <summary>Points at the tab of the friends, and notes that the player has been shown it.</summary>
public class GoToSocialActionIndicatorAction : ActionIndicatorAction<GoToSocialActionIndicatorActionData>
{
    public override string name => "Go To Social Indicator Action";

    protected override bool IsReady => base.IsReady && _screenManager.FooterScreen is not null;

    protected override Button? FindButton()
    {
        // Set by the lookup itself, before Check sees the button, so it stands even if that turns
        // the button down.
        PlayerSaveState.Instance.Root.SharedSave.FacebookFTUESeen = true;
        return _screenManager.FooterScreen!.SocialButton.Button;
    }

    protected override string? Check(Button? button) =>
        UnlessClickable(button, "GotoSocialIndicatorAction Social Footer Button not enabled");
}

public class GoToSocialActionIndicatorActionData : IndicatorData<GoToSocialActionIndicatorAction>;

public class GoToSocialActionIndicatorActionDataAsset : PlotPointActionDataAsset<GoToSocialActionIndicatorActionData>;
