/*
 * Checks, against the local push service, when the game fetches a token, which topics it
 * subscribes to, and what comes of failures. Service.Topics holds the present subscriptions, and
 * the tests compare it whole, so a leftover or doubled topic fails them too. A topic's name ends
 * in the language in small letters; for events a group comes before it, as in "default-en". Games
 * made with Agree start with the player's yes, the others without it.
 */
using Core;
using Features.GamePass;
using Platform.Push;
using Services.Notifications;
using Services.Push;

namespace Tests.Services.Notifications;

public class PushTests
{
    private static LocalPush Service => (LocalPush)PushService.Service;

    [Fact]
    public void A_player_who_has_agreed_gets_a_token_the_topics_of_their_language_and_each_message_once()
    {
        // An hour before a regatta.
        using var game = new WholeGame(day: 7, at: new DateTimeOffset(2026, 2, 6, 15, 0, 0, TimeSpan.Zero), prepare: Agree);
        game.Restart();
        Assert.StartsWith("made-up-", Preferences.GetText("pexil_firebase_fcm_token"));
        Assert.Equal(["eventNotifications-qv-prod-default-en", "gamePassNotification-qv-prod-en"], Service.Topics);

        // The language is stored in capitals, yet the topics end in "de". The English ones must be
        // gone, and the further start of the game must not add any twice.
        Preferences.SetText("current_user_language", "DE");
        game.Restart();
        Scenes.Load("scene_loading");
        game.Host.Run(0.2);
        game.Host.AwaitGame();
        Assert.Equal(["eventNotifications-qv-prod-default-de", "gamePassNotification-qv-prod-de"], Service.Topics);

        game.Host.Focus(false);
        // The hour brings the clock to the start of the regatta, while the player is away. Its
        // message is opened by the tap below; leaving and returning once more must not record it a
        // second time.
        game.Host.Clock.Advance(TimeSpan.FromHours(1));
        game.Host.Run(0.5);
        game.Tap("SheetChoice0");
        game.Away(TimeSpan.FromSeconds(1));
        game.Host.Focus(true);
        game.Host.Run(1);
        Assert.Single(SinkTests.Lines("game_server"), line => (string?)line["EventName"] == "push_notification_received");
    }

    [Fact]
    public void Events_and_season_passes_are_heard_of_from_their_first_day_also_by_who_had_subscribed_before()
    {
        using var game = new WholeGame(day: 4, prepare: Agree);
        // Subscribes on day 4, ahead of time, to play a player with old subscriptions. The restart
        // has to clear them.
        Assert.True(game.Host.Await(EventNotifications.Subscribe("EN", "Default")) && game.Host.Await(GamePassNotifications.Subscribe("EN", null)));
        game.Restart();
        Assert.Empty(Service.Topics);

        List<string> heard = [];
        for (int day = 5; day <= 7; day++)
        {
            game.EndTheDay();
            game.PlayEvening();
            game.Host.Run(1);
            heard.Add(string.Join(' ', Service.Topics));
        }
        // Days 5 and 6 have the topic for events alone, and day 7 adds the one for the season
        // pass.
        Assert.Equal(
            ["eventNotifications-qv-prod-default-en", "eventNotifications-qv-prod-default-en", "eventNotifications-qv-prod-default-en gamePassNotification-qv-prod-en"],
            heard);
    }

    [Fact]
    public void Without_the_players_yes_nothing_is_asked_of_the_service()
    {
        using var game = new WholeGame();
        // No Agree here, so the handler gives up with false.
        Assert.False(game.Host.Await(new FirebaseMessagingHandler().InitializeFirebaseAsync()));
        Assert.Empty(Service.Topics);
    }

    [Theory]
    [InlineData(typeof(OperationCanceledException))]
    [InlineData(typeof(IOException))]
    public void A_subscription_that_is_cancelled_or_fails_is_not_told_to_the_server(Type failure)
    {
        using var game = new WholeGame();
        // Made through the constructor without parameters, which each type in the rows above must
        // have. Either failure has to come back as false and not escape from Await.
        Service.Conduct.Failure = (Exception)Activator.CreateInstance(failure)!;
        Assert.False(game.Host.Await(EventNotifications.Subscribe("FR", "VIP")));
        Assert.False(game.Host.Await(EventNotifications.UnsubscribeAll()));
    }

    [Fact]
    public void The_log_tells_which_topics_a_failure_is_about()
    {
        using var game = new WholeGame();
        List<string> log = [];
        Log.Written += line => log.Add(line.ToString());
        game.Host.Await(EventNotifications.Subscribe("FR", "VIP"));
        // Set only after one subscription has succeeded: the second call then fails while leaving
        // the old topic. The season pass has no old topic, so its failure comes from subscribing.
        Service.Conduct.Failure = new IOException();
        game.Host.Await(EventNotifications.Subscribe("FR", "VIP"));
        game.Host.Await(GamePassNotifications.Subscribe("FR", null));

        Assert.All(
            [
                """[TopicSubscription] EventNotifications SaveTopicSubscribed function called topic: eventNotifications-qv-prod-vip-fr, bodyObject: {"topic":"eventNotifications-qv-prod-vip-fr"}""",
                "[TopicSubscription] Exception unsubscribing to topic: eventNotifications-qv-prod-vip-fr",
                "[TopicSubscription] GamePassNotifications Subscribe Exception subscribing to topic: gamePassNotification-qv-prod-fr",
            ],
            text => Assert.Contains(log, line => line.Contains(text)));
    }

    /// <summary>
    /// Writes the saved answer directly, in place of the taps that a player would need.
    /// </summary>
    private static void Agree() => NotificationPromptSaveData.Instance!.PromptAccepted = true;
}
