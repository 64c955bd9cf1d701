/*
 * Checks what becomes of the pass's record when saving or loading goes wrong. The game keeps the
 * record on the server and a backup in the preferences under "GPuSbkp", and the tests make the two
 * differ by breaking or delaying calls, changing the backup or restarting. What a restart needs is
 * handed over as its prepare action, so that it is in place when the game loads again. The last
 * tests look at the calendar's data and the notifications.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Core;
using Core.Auth;
using Features.GamePass;
using Localization;
using Platform.GameServer;
using Server;
using UI.Modals;

namespace Tests.Features.SeasonPass;

public class PassSavingTests
{
    private const string Current = "/gamepass/scheduled/current";
    private const string Load = "/gamepass/lanterns-2/save/get";
    /// <summary>
    /// Used while the record has no id from the server; after that, saves go to the instance path
    /// below.
    /// </summary>
    private const string FirstSave = "/gamepass/lanterns-2/save";
    private const string Save = "/gamepass/instance-lanterns-2/save";

    /// <summary>
    /// Long enough for the game to try again what has failed before.
    /// </summary>
    private static readonly TimeSpan Period = TimeSpan.FromSeconds(11);

    [Fact]
    public void A_record_that_is_read_again_writes_the_same_text()
    {
        using var play = new PassPlay();
        play.Game.Give("mg01_hazel_card", 3);
        play.Host.Step();
        // Ids that are null get a value, so that this form too has to survive reading and writing.
        string text = Preferences.GetText("GPuSbkp").Replace("\"_id\":null", "\"_id\":{\"$oid\":\"a1\"}");
        Assert.Equal(text, GamePassJson.Write(GamePassJson.Read<GamePassUserData>(text)!));

        JsonNode state = JsonNode.Parse(text)!["GamePassState"]!, slot = state["TasksSlots"]![0]!;
        // The pass writes its status as a name and its date with the month first, while a slot
        // writes its status as a number. The order of the slot's members is fixed as well.
        Assert.Equal(("Started", "02/27/2026 18:00:00", 1), ((string?)state["Status"], (string?)state["StartDate"], (int)slot["Status"]!));
        Assert.Equal(["Tasks", "TaskType", "TasksCount", "SlotId", "Status", "_id"], slot.AsObject().Select(member => member.Key));
    }

    /// <summary>
    /// One state lacks most of its members and the other is a number. Both must throw, so that no
    /// half-filled record is taken for a real one.
    /// </summary>
    [Theory]
    [InlineData("""{"GamePassState":{"Tracks":[],"TasksSlots":[]}}""")]
    [InlineData("""{"GamePassState":7}""")]
    public void What_is_no_state_cannot_be_read(string text) => Assert.Throws<JsonException>(() => GamePassJson.Read<GamePassUserData>(text));

    [Theory]
    [InlineData(Current)]
    [InlineData(Load)]
    public void A_start_without_an_answer_overwrites_nothing_and_the_pass_resumes_later(string path)
    {
        using var play = new PassPlay();
        play.Earn(30);
        // With the backup gone, only the server still knows the 30 points. The log lines are
        // expected just when the current pass cannot be fetched; a failed load of the save leaves
        // none of them.
        play.Restart(prepare: () =>
        {
            play.Break(path);
            Preferences.Delete("GPuSbkp");
            if (path != Current) return;
            foreach (string line in (string[])["template retrieval", "gave no season pass", "Setting the empty data"]) play.Host.Expect(line);
        });
        Assert.Equal(GamePassStatus.NotScheduled, play.Pass.Status);

        play.Faults.Clear();
        play.Wait(Period);
        // The 30 points come back from the server, which shows that no empty record was saved over
        // them in the meantime.
        Assert.Equal((GamePassStatus.Started, 30), (play.Pass.Status, play.Points));
    }

    [Fact]
    public void A_claimed_tier_stays_claimed_when_its_prize_was_another()
    {
        using var play = new PassPlay();
        play.Earn(10);
        play.ClaimTier(1);
        ITrackState saved = play.State.Tracks[0];
        ((TrackRewardState)saved.Rewards[0]).RewardId = "last_years_prize_1_Free";
        // Set back in the running pass, so that Claimed can only come from the saved state below.
        // That state has to be matched by its tier, as the prize's id no longer fits.
        play.Pass.Tracks[0].Rewards[0].SetStatus(TrackRewardStatus.ReadyToClaim);

        play.Pass.Tracks[0].SetState(saved);

        Assert.Equal(TrackRewardStatus.Claimed, play.State.Tracks[0].Rewards[0].Status);
    }

    [Fact]
    public void A_backup_that_the_server_has_not_got_wins_and_is_sent_later()
    {
        using var play = new PassPlay();
        // From here on the points and the claim exist only in the backup.
        play.Break(Save);
        play.Earn(10);
        play.ClaimTier(1);
        double pearls = play.Game.Stats.HardCurrencyAmount;
        // The fault is set again for the new run, so that the game cannot send the backup before
        // it is looked at.
        play.Restart(killed: true, prepare: () => play.Break(Save));
        // The tier is claimed and the pearls are unchanged, so loading the backup does not pay the
        // prize a second time.
        Assert.Equal((TrackRewardStatus.Claimed, pearls), (play.State.Tracks[0].Rewards[0].Status, play.Game.Stats.HardCurrencyAmount));

        // This attempt still fails. The record must outlast it and go out with the next one, after
        // the faults are cleared.
        play.Wait(Period);
        play.Faults.Clear();
        play.Host.Run(11);
        Assert.Equal(10, PointsOnServer(play));
    }

    /// <summary>Its claimed prizes would count as collected, and were paid to the town that is lost.</summary>
    [Fact]
    public void A_backup_goes_with_the_town_that_it_belongs_to()
    {
        using var play = new PassPlay();
        // The town is read before anything is earned, and written back later under a backup that
        // is newer than it. Single demands that there is just one player's file.
        string file = Directory.GetFiles(Path.Combine(App.DataFolder, "players"), "*.json").Single(), older = File.ReadAllText(file);
        play.Earn(10);
        // Broken only after the points were earned, so that it is the claim that the server does
        // not learn of.
        play.Break(Save);
        play.ClaimTier(1);
        play.Restart(killed: true, prepare: () => File.WriteAllText(file, older));
        Assert.NotEqual(TrackRewardStatus.Claimed, play.State.Tracks[0].Rewards[0].Status);
    }

    [Fact]
    public void A_backup_that_was_changed_is_reported_and_left_out()
    {
        using var play = new PassPlay();
        play.Earn(10);
        // At 10 points a claim, nine claims would make 90 points. The text no longer fits its
        // hash, so the record has to come from the server, with 10.
        Preferences.SetText("GPuSbkp", Preferences.GetText("GPuSbkp").Replace("\"NumberOfTimesClaimedBefore\":1", "\"NumberOfTimesClaimedBefore\":9"));
        Preferences.Save();
        play.Restart(killed: true, prepare: () => play.Host.Expect("hash verification failed"));
        Assert.Equal(10, play.Points);
    }

    [Fact]
    public void What_is_done_while_the_first_save_is_on_its_way_stays_done()
    {
        // The start takes about 0.8 seconds and the answer three, so the points and the claim
        // below fall in between. The answer brings the id, but must not put the older state back.
        using var play = new PassPlay(prepare: () => GameNetwork.Current.GameServer.Faults.Add(
            new ServerFault { Endpoint = FirstSave, Delay = TimeSpan.FromSeconds(3), Times = 9 }));
        Assert.Null(play.State._id);
        play.Earn(10);
        play.ClaimTier(1);
        play.Host.Run(12);
        Assert.NotNull(play.State._id);
        Assert.Equal((10, TrackRewardStatus.Claimed), (play.Points, play.State.Tracks[0].Rewards[0].Status));
    }

    [Fact]
    public void A_backup_of_a_pass_that_never_reached_the_server_does_not_become_the_next_pass()
    {
        // The first save never succeeds, so this record exists only as a backup and has no id from
        // the server.
        using var play = new PassPlay(prepare: () => GameNetwork.Current.GameServer.Faults.Add(
            new ServerFault { Endpoint = FirstSave, Status = System.Net.HttpStatusCode.NotFound, Times = int.MaxValue }));
        play.Earn(30);
        // Two weeks later "apples_2" is running, and the 30 points must not be counted for it.
        play.Restart(TimeSpan.FromDays(14));
        Assert.Equal(("apples_2", 0), (play.Pass.Id, play.Points));
    }

    [Fact]
    public void A_save_during_a_sync_keeps_its_backup()
    {
        using var play = new PassPlay();
        // Losing the focus starts a save that takes a second. The cards arrive while it is under
        // way, so its answer confirms an older state, and the backup is still needed for the newer
        // one.
        play.Faults.Add(new ServerFault { Endpoint = Save, Delay = TimeSpan.FromSeconds(1) });
        play.Host.Focus(false);
        play.Game.Give("mg01_hazel_card", 3);
        play.Host.Run(2);
        Assert.True(Preferences.Has("GPuSbkp"));

        // Nothing changes during this second save, so the server has everything and the backup can
        // go.
        play.Host.Focus(true);
        play.Host.Focus(false);
        play.Host.Run(0.5);
        Assert.False(Preferences.Has("GPuSbkp"));
    }

    [Fact]
    public void Another_player_does_not_inherit_the_pass()
    {
        using var play = new PassPlay();
        play.Earn(30);
        // The account changes within the running program, and the scene is loaded again as the
        // game does at its start.
        play.Host.Await(PlatformWork.Run("another account", () => SignIn.Local.SignInWithCredentialAsync(new("elsewhere", "somebody"))));
        Scenes.Load("scene_loading");
        play.Host.Run(0.3);
        play.Host.AwaitGame();
        play.Host.Run(0.5);

        Assert.Equal(0, play.Game.Stats.CurrentStageIndex);
        // The other player begins a new town, too early for a pass, so nothing of the first
        // player's may keep one alive.
        Assert.Null(GamePassFacade.Instance);
        Assert.False(UpdateEventProvider.Exists() || Preferences.Has("GPuSbkp") || Preferences.Has("HsuD"));
    }

    [Fact]
    public void Every_pass_of_the_calendar_keeps_the_rules_that_the_game_relies_on()
    {
        using var play = new PassPlay();
        for (int fortnight = 0; fortnight < 2; fortnight++)
        {
            // A pass of thirteen days and a day without one make fourteen, so each wait ends on
            // the Monday of the next pass.
            play.Wait(TimeSpan.FromDays(14));
            GamePassCompleteDataModel pass = play.Host.Await(ServerProvider.GetGamePassDataFromServer()).GamePassCurrentScheduled!;
            List<TierReward> tiers = pass.RewardsData.Tiers;
            TaskModel[] rows = [.. pass.DefaultTasksData.DefaultTasks, .. pass.DailyTasksData.DailyTasks, .. pass.QuestGroupsData.QuestGroups.SelectMany(chain => chain.QuestTasks)];
            Assert.Equal(play.Pass.Tracks[0].Rewards.Count, tiers.Count);
            // Ids must differ across the default, daily and quest tasks together, not just within
            // one kind.
            Assert.Distinct(rows.Select(row => row.ID));
            Assert.Distinct(pass.DefaultTasksData.DefaultTasks.Select(row => row.Group));
            // The text must not contain its own key, as it would if the phrase were missing.
            Assert.All(rows, row => Assert.DoesNotContain(row.Description, Translator.PhraseVar(row.Description, row.Value1)));
            // After the last day the town may have no goals left.
            Assert.DoesNotContain(pass.QuestGroupsData.QuestGroups.SelectMany(chain => chain.QuestTasks), quest => quest.Action == "CompleteGoals");
            Assert.All(tiers, (tier, index) =>
            {
                Assert.True(tier.PointsRequired > 0);
                // Totals include the tier itself: steps of 10, 20 and 30 need totals of 10, 30 and
                // 60.
                Assert.Equal(tiers.Take(index + 1).Sum(step => step.PointsRequired), tier.TotalPointsRequired);
                Assert.NotNull(play.Game.Stats.GetCurrency(tier.FreeReward.Reward));
                Assert.NotNull(play.Game.Stats.GetCurrency(tier.PaidReward.Reward));
            });
            // The featured tier counts from 1 and the list from 0.
            string featured = tiers[pass.GamePassDataModel.FeaturedRewardTier - 1].PaidReward.Reward;
            Assert.True(play.Game.Stats.GetCurrency(featured)!.ContainsTagOrRarity("shrd_gamepass_reward_tag"));
        }
    }

    [Fact]
    public void The_device_is_on_one_topic_at_a_time()
    {
        using var game = new WholeGame();
        Assert.True(game.Host.Await(GamePassNotifications.Subscribe("DE", null)));
        // The second call has to give up the first topic. Group and language are written in small
        // letters in its name.
        Assert.True(game.Host.Await(GamePassNotifications.Subscribe("EN", "Alpha")));
        Assert.Equal(["gamePassNotification-qv-prod-alpha-en"], game.Host.Await(GamePassNotifications.GetAllSubscribedTopicsForUser())!._topicsSubcribed!);
    }

    /// <summary>
    /// Only the first case gets a reminder: on 13 March at noon no pass runs, and day 6 is the last
    /// before the pass opens. On 10 March one is still running, and on day 7 the player already has
    /// it.
    /// </summary>
    [Theory]
    [InlineData(6, 13, "apples-2")]
    [InlineData(6, 10, "")]
    [InlineData(7, 13, "")]
    public void Between_two_passes_a_player_who_is_nearly_there_is_reminded_once(int day, int dayOfMarch, string remindedOf)
    {
        using var game = new WholeGame(day, at: new DateTimeOffset(2026, 3, dayOfMarch, 12, 0, 0, TimeSpan.Zero));
        // Without help, the town's own call would take the reminder's place.
        game.AutomateFirstShop();
        game.CloseDialogs();
        game.Show<NotificationPrePromptModal>();
        game.Tap("Yes", "SheetChoice0");
        game.Host.Run(1);
        GamePassPassiveNotificationSaveData save = GamePassPassiveNotificationSaveData.Instance!;
        // Back before it was shown.
        game.Host.Focus(false);
        // Leaving plans the reminder and notes its pass; coming back before it is shown clears the
        // note, so that it can be planned again.
        Assert.Equal(remindedOf, save.GamePassOid);
        game.Host.Run(10);
        game.Host.Focus(true);
        Assert.Equal("", save.GamePassOid);

        game.Host.Focus(false);
        // Long enough away for the reminder to appear; in the other cases there must be no sheet
        // at all.
        game.Host.Run(70);
        Assert.Equal(remindedOf == "" ? null : Translator.Phrase("main_notif_gamepass_level_title"), game.Sheet?.Title.Phrase);
        if (game.Sheet is not null) game.Tap("SheetClose");
        game.Host.Focus(true);
        double shown = save.LevelReminderLastShown;
        game.Host.Focus(false);
        // Leaving once more changes neither the noted pass nor the time shown, so the same pass is
        // not announced twice.
        Assert.Equal((remindedOf, shown), (save.GamePassOid, save.LevelReminderLastShown));
    }

    /// <summary>
    /// Asks the server itself, because the game's own state would show the points even if they had
    /// never been sent.
    /// </summary>
    private static int PointsOnServer(PassPlay play) =>
        ((TrackState)((GamePassState)play.Host.Await(ServerProvider.Post<GamePassUserData>(Load))!.GamePassState!).Tracks[0]).GainedPoints;
}
