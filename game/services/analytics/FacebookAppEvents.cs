using Platform.Analytics;
using Services;

namespace Core.Analytics;

/// <summary>The game's access to the social network's app events. Its sign-in provider initializes them.</summary>
public sealed class FacebookAppEvents
{
    private readonly IAppEvents _service = new LocalAppEvents(StandIns.Surroundings);

    public static IAppEvents Service => ProcessState.Of<FacebookAppEvents>()._service;
}
