using Core.Analytics;
using Core.Utils;
using Ombrix;

namespace Core.Loading.BootLoading.LoadingStages;

/// <summary>Signs in to the device's game service in the background. No start has this stage.</summary>
public class GooglePlayLoadingStage(string name) : LoadingStage(name)
{
    public override Task LoadAsync(CancellationToken cancellationToken)
    {
        InitializeSilently().DoNotAwait();
        SetProgress(100);
        SmartLogger.Log("GPLS:LSCOMP:" + LoadingTrace.Now, SmartLoggerTags.LOAD_SPIKE);
        LoadingAnalytics.Instance.CompleteStep(Name);
        return Task.CompletedTask;
    }

    private static async Task InitializeSilently()
    {
        try
        {
            ForceExceptionTool.ThrowOnException(ExceptionEnumItem.GooglePlayLoadingStage, "game service at the start");
            await GooglePlayLoader.InitializeGooglePlay();
        }
        catch (Exception failure)
        {
            Debug.LogException(new Exception("Failed to initialize Google Play at app start", failure));
        }
    }
}
