using Core;
using Core.Analytics;
using Localization;
using Veltrane;
using Vuxo.Utils;

namespace UI.Modals;

/// <summary>The game's own five stars: many lead to the store's page, few to a letter to us.</summary>
public class AppRatingModal : Modal
{
    [Authored]
    private int _minStarsForPositiveRating;

    [Authored]
    private Label _subtitle = null!;

    [Authored]
    private Button _buttonClose = null!, _buttonCancel = null!, _buttonConfirm = null!;

    [Authored]
    private Button[] _stars = null!;

    private bool _positiveRating;

    public static void PromptForRating() =>
        PexilLoader.Instance.DependencyContainer!.Resolve<ScreenManager>().ShowModal<AppRatingModal>(forceToTopOfQueue: false);

    public static void NativePrompt()
    {
        AnalyticsMediator.Report(platform => platform.OnGoingToRate());
        App.OpenAddress(GamePlatformSettings.Instance.AppStoreRatingUrl);
    }

    public override void Initialize()
    {
        base.Initialize();
        if (App.Device.Platform == "iOS")
        {
            Debug.LogError("We should not be using the app rating modal on iOS!");
            Close();
            return;
        }
        _buttonClose.Clicked.Add(OnCancel);
        _buttonCancel.Clicked.Add(OnCancel);
        _buttonConfirm.Clicked.Add(OnConfirm);
        foreach ((int index, Button star) in _stars.Index()) star.Clicked.Add(() => OnStarSelect(index));
        _subtitle.Text = Translator.Phrase("apprating_defaultsubtitle_txt");
    }

    public void OnStarSelect(int selectedIndex)
    {
        foreach ((int index, Button star) in _stars.Index()) star.Get<Picture>()!.Color = index <= selectedIndex ? Color.White : Color.Black;
        _positiveRating = selectedIndex + 1 >= _minStarsForPositiveRating;
        AnalyticsMediator.Report(platform => platform.OnIsEnjoying(_positiveRating));
        _subtitle.Text = Translator.Phrase(_positiveRating ? "apprating_positivesubtitle_txt" : "apprating_negativesubtitle_txt");
        _buttonConfirm.Object.SetActive(true);
        _buttonConfirm.GetInChildren<Label>()!.Text = Translator.Phrase(_positiveRating ? "apprating_continuebutton_rateus_txt" : "apprating_continuebutton_emailus_txt");
        _buttonCancel.Object.SetActive(!_positiveRating);
    }

    public void OnConfirm()
    {
        if (_positiveRating)
        {
            PlayerSaveState.Instance.Root.SharedSave.RatingPromptSaveData.HasRatedPositive = true;
            NativePrompt();
        }
        else
        {
            AnalyticsMediator.Report(platform => platform.OnFeedbackPrompt(give_feedback: true));
            EmailSupport.OpenFeedbackEmail("");
        }
        Close();
    }

    public void OnCancel()
    {
        AnalyticsMediator.Report(platform => platform.OnFeedbackPrompt(give_feedback: false));
        Close();
    }
}
