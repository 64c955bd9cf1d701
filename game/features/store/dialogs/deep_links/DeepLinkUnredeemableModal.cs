using Localization;

namespace UI.Modals;

/// <summary>Something is wrong with the link itself.</summary>
public class DeepLinkUnredeemableModal() : DeepLinkNoticeModal("unredeemable")
{
    [Authored]
    private Label description = null!;

    public void SetErrorMessage(string errorMessage) => description.Text = Translator.PhraseVar("deeplink_unredeemable_error", errorMessage);
}
