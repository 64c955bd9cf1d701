using Core;
using Core.Analytics;
using Core.Utils;
using Services.AssetBundles;
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>Asks before a large event is downloaded.</summary>
public class EventDownloadRequiredModal : FramedEventModal
{
    [Authored]
    private Label downloadSizeDisplay = null!;

    [Authored]
    private Button cancelButton = null!;

    [Authored]
    private Button enterButton = null!;

    public override void Initialize()
    {
        base.Initialize();
        cancelButton.Clicked.Add(() => Answer(accepted: false));
        enterButton.Clicked.Add(OnEnterButtonClicked);
        if (CurrentEvent is { } item) ShowDetails(item).DoNotAwait();
    }

    public void OnEnterButtonClicked() => Answer(accepted: true);

    private void Answer(bool accepted)
    {
        if (CurrentEvent is { } item)
        {
            AnalyticsMediator.Report(platform => platform.OnEventDownloadPrompt(item, accepted));
            if (accepted) DependencyContainer.Resolve<ContentLoader>().LoadEvent(item).DoNotAwait();
        }
        Close();
    }

    private async Task ShowDetails(IEventCalendarItem item)
    {
        _eventModal.SetTitle(item.LocalizedTitle);
        long bytes = await item.CalculateBundleSizeAsync(DependencyContainer.Resolve<IAssetManager>());
        if (downloadSizeDisplay.Exists()) downloadSizeDisplay.Text = FileUtils.BytesToHumanReadable(bytes);
    }
}
