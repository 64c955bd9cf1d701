namespace Core.Loading.BootLoading.LoadingStages;

internal static class LoadingTrace
{
    /// <summary>The local time as breadcrumbs write it.</summary>
    public static string Now => Clock.Provider.GetLocalNow().ToString("MM/dd/yy H:mm:ss zzz");
}
