/*
 * Hands out one object per outside sign-in service. The first read of a property makes the local
 * implementation and keeps it on the SocialServices object that ProcessState returns; later reads
 * reuse it, unless a setter has put another in its place.
 */
using Platform.Social;
using Services;

namespace Core.Auth;

/// <summary>The game's access to the services at which a player can have another account.</summary>
public sealed class SocialServices
{
    private IFacebook? _facebook;
    private IPlayGames? _playGames;
    private IAppleSignIn? _apple;

    public static IFacebook Facebook
    {
        get => Current._facebook ??= new LocalFacebook(StandIns.Surroundings, StandIns.EncodeDrawing);
        internal set => Current._facebook = value;
    }

    public static IPlayGames PlayGames
    {
        // mayAsk is a delegate, so the loader is looked at when it is called, not when the object
        // is made. No loader counts as not loaded.
        get => Current._playGames ??= new LocalPlayGames(StandIns.Surroundings, mayAsk: () => PexilLoader.Instance is { IsLoaded: true });
        internal set => Current._playGames = value;
    }

    public static IAppleSignIn Apple => Current._apple ??= new LocalAppleSignIn(StandIns.Surroundings, isSupported: App.Device.Platform == "iOS");

    private static SocialServices Current => ProcessState.Of<SocialServices>();
}
