/*
 * Takes the player out of a running game in one of six ways, brings them back, and checks their
 * holdings against the ledger. Leave takes a snapshot, lets GoAndReturn pass the time, then
 * compares with a second one; coins go through CheckCoins, which allows for what the shops earn
 * meanwhile. After a restart or reboot the ledger is cut back to the length in the save, since
 * later lines belong to progress that is gone.
 */
using Core.Loading;
using Server;
using Tests.Tools.Playthrough;

namespace Tests.RandomPlay;

/// <summary>Leaves the game wherever the player is, and checks what is there on coming back.</summary>
internal sealed class Leavings(WholeGame game, Hand hand, Ledger ledger)
{
    private readonly string _player = UserService.Instance.GetUserId();

    public enum Way
    {
        Close,
        Minimise,
        Kill,
        MinimiseAndKill,
        Sleep,
        Reboot,
    }

    /// <summary>Unknown while loading, in an event, and in the evening, when the shops close.</summary>
    private double Income => Replies.IsLoading || game.Stats.IsInEvent || game.Screens.InBossBattle ? double.NaN : game.Stats.CalculateEarningsAt(3600) / 3600;

    public void Leave(Way way, TimeSpan time)
    {
        hand.Note($"{way} for {time}");
        (Possessions kept, double incomeBefore) = (Possessions.InMemory, Income);
        if (way is Way.MinimiseAndKill or Way.Reboot) SaveByMinimising();
        if (way == Way.Kill)
        {
            bool wasSunny = kept.IsSunny;
            // A kill loses what came after the last save, so the file becomes the measure; the
            // weather is read above because kept is replaced here.
            kept = Possessions.OnDisk(_player);
            // It still shines there, and pays double.
            if (kept.IsSunny && !wasSunny) incomeBefore *= 2;
        }
        // After a kill, pay counts from the last coin line that the save holds: 40 s, say, if the
        // save was made at 50 s.
        DateTimeOffset paidUntil = way == Way.Kill ? ledger.LastChangeBefore(kept.LedgerLength, Possessions.Coins) : game.Host.Clock.GetUtcNow();
        GoAndReturn(way, time);

        Possessions found = Possessions.InMemory;
        hand.Note($"paid since {paidUntil}: {ledger.Since(kept.LedgerLength)}");
        Assert.Equal(_player, UserService.Instance.GetUserId());
        Assert.Equal(kept.Achievements, found.Achievements);
        Assert.True(string.CompareOrdinal(found.Day, kept.Day) >= 0, $"{kept.Day} has become {found.Day}");
        foreach ((string id, double amount) in kept.Amounts.Where(held => held.Key != Possessions.Coins))
            Assert.Equal((id, amount + ledger.ChangeSince(kept.LedgerLength, id)), (id, found.Amounts[id]));
        if (found.Day == kept.Day) CheckCoins(found.Amounts[Possessions.Coins], kept.Amounts[Possessions.Coins], time, game.Host.Clock.GetUtcNow() - paidUntil, incomeBefore);
        ledger.AssertNothingWasPaidTwice();
    }

    public void Restart(TimeSpan time = default, bool killed = false) => game.Restart(time, killed, prepare: () =>
    {
        // Cut first, listen after: new lines must follow the history that survived.
        ForgetWhatWasNotSaved();
        ledger.Listen();
    });

    /// <summary>That includes what the answer to the last save has paid: the server tells it again.</summary>
    private void ForgetWhatWasNotSaved() => ledger.CutBackTo(Possessions.OnDisk(_player).LedgerLength);

    private void SaveByMinimising()
    {
        game.Host.Pause();
        game.Host.Run(1);
    }

    private void GoAndReturn(Way way, TimeSpan time)
    {
        switch (way)
        {
            case Way.Minimise:
                game.Away(time);
                break;
            case Way.Sleep:
                game.Host.Clock.Advance(time);
                game.Host.Step(2);
                break;
            case Way.Reboot:
                game.Host.Clock.Advance(time);
                game.Host.Resume();
                Scenes.Load(LoadingManager.SceneName);
                game.Host.Step(3);
                // The clerk outlives a scene load and needs no new Listen, but the cut must come
                // before the game is awaited, which may already pay.
                ForgetWhatWasNotSaved();
                game.Host.AwaitGame();
                break;
            default:
                Restart(time, killed: way != Way.Close);
                break;
        }
    }

    /// <summary>Sunny weather may have ended meanwhile: the pay lies between that of the income before and that of the income now.</summary>
    private void CheckCoins(double found, double kept, TimeSpan least, TimeSpan most, double incomeBefore)
    {
        // Adding carries NaN over from either side, so one unknown income is enough to skip the
        // check.
        if (double.IsNaN(incomeBefore + Income)) return;
        double oneRound = game.Stats.StageGenerators.Where(shop => shop.IsAutomated()).Sum(shop => shop.payout) + (kept * 1e-12);
        // With 10 a second, 100 s away and a round of 50, the gain must lie between 940 and 1110.
        Assert.InRange(found - kept, (Income * least.TotalSeconds * 0.99) - oneRound, (Math.Max(incomeBefore, Income) * most.TotalSeconds * 1.01) + (2 * oneRound));
    }
}
