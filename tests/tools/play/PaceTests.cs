/*
 * Plays simulated games through PlayProgram.Play and holds the diary that comes back against fixed
 * limits. The first days are played without a break under three seeds; the whole town and the
 * events are played in short visits with hours away between them. The tests share no state, since
 * a fresh plan goes into every game. Most failures print the diary or its summary, so that a
 * lagging day can be read there.
 */
namespace Tests.Tools.Play;

/// <summary>Holds the pace of the main game. The diary of a day that fails says where it lags: dotnet run --project tests -- play</summary>
public class PaceTests
{
    private const int FirstDays = 3, AllDays = 25;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_first_days_go_by_at_their_pace_with_any_luck(int luck)
    {
        Diary diary = PlayProgram.Play(new PlayPlan { Days = FirstDays, Luck = luck }, out _);

        Assert.Equal(FirstDays, diary.Days.Count);
        Assert.True(!diary.Days.Any(day => day.Faults().Any()), diary.Summary);
        DayNotes first = diary.Days[0], second = diary.Days[1];
        Within(first.FirstPurchase, 0, 1.0 / 3, "something new on day one");
        Within(first.FirstGoal, 0, 2, "the first goal");
        Within(first.FirstAutomation, 0, 5, "the first business that runs by itself");
        Within(first.Ready, 10, 15, "the end of day one");
        Within(second.Ready, 30, 40, "the end of day two");

        // A time that never came is null and makes both comparisons false, so a missing goal fails
        // just as a late one does.
        void Within(TimeSpan? time, double from, double to, string what) =>
            Assert.True(time?.TotalMinutes >= from && time?.TotalMinutes <= to, $"{what}: {Diary.Write(time)}\n{diary}");
    }

    [Fact]
    public void Whoever_looks_in_four_times_a_day_sees_the_town_whole_after_four_to_six_weeks()
    {
        Diary diary = PlayProgram.Play(new PlayPlan { ComesAndGoes = true }, out _);

        // The plan sets no number of days, so play goes on until there is no next stage or a day
        // outlasts its week.
        Assert.True(diary.Days is [.., { Number: AllDays, Ready: not null }], diary.Summary);
        Assert.InRange(diary.Played.TotalDays, 4 * 7, 6 * 7);
        // Whether one idle visit falls beside a night is chance, which any change to the draws would turn.
        Assert.True(diary.Days.All(day => day is { EmptyVisits: <= 1, PoorestOpening: >= 1 }), diary.Summary);
        Assert.True(diary.Days.TakeLast(5).All(day => day.BetterCards >= 3), $"the last days' cards are of no use\n{diary.Summary}");
    }

    [Theory]
    [InlineData("ev01", 10, 12)]
    [InlineData("mi04", 6, 11)]
    public void Whoever_looks_in_four_times_a_day_finishes_an_event_in_its_second_half_with_a_night_to_spare(string id, int milestones, int goals)
    {
        double hours = PlayProgram.LengthOf(id, ContentPack.Default).TotalHours;
        foreach (int luck in Enumerable.Range(1, 3))
        {
            Diary diary = PlayProgram.Play(new PlayPlan { EventId = id, ComesAndGoes = true, Luck = luck }, out _);

            Assert.Equal((milestones, goals), (diary.Milestones.Count, diary.Today.Goals));
            // Ten hours is the longest absence in the default plan. In an event of 72 hours the
            // last milestone would have to fall between hour 36 and hour 62.
            Assert.InRange(diary.Milestones[^1].TotalHours, hours / 2, hours - 10);
            Assert.True(diary.Today.PoorestOpening >= 1, $"{diary}");
        }
    }
}
