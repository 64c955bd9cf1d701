using Localization;
using Platform.Push;
using Services.Notifications;

namespace Services.Push;

/// <summary>The game's access to the hosted service for push messages.</summary>
public sealed class PushService
{
    private readonly IPushService _service = new LocalPush(StandIns.Surroundings, new GameWindow(), Translator.Phrase);

    public static IPushService Service => ProcessState.Of<PushService>()._service;
}
