namespace Platform.Ads;

/// <summary>Why the ad service couldn't do as it was asked.</summary>
public sealed record AdError(int Code, string Message, string AdId = "", AdInfo? AdInfo = null)
{
    public const int NothingToShow = 509;

    public const int NoConnection = 520;
}
