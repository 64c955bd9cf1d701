/*
 * Pins down the exact results of stateless helpers for sizes, durations, dates, collections,
 * weighted draws and texts. Most checks sit on an edge: rounding against cutting, limits that are
 * included, missing entries or extreme numbers. No host is started, so unit names in durations
 * come out as text keys, which Short turns into letters before the comparison.
 */
using Core.Utils;
using Extensions;
using Utils;
using Veltrane;

namespace Tests.Core;

public class UtilityTests
{
    /// <summary>
    /// Units are steps of 1000 and the unit is chosen before rounding, so 999,999 reads 1000 KB and
    /// not 1 MB. long.MinValue is listed because its positive counterpart does not fit in a long.
    /// </summary>
    [Theory]
    [InlineData(0, "0 B")]
    [InlineData(999, "999 B")]
    [InlineData(1000, "1 KB")]
    [InlineData(-1536, "-1.54 KB")]
    [InlineData(999_999, "1000 KB")]
    [InlineData(long.MaxValue, "9.22 EB")]
    [InlineData(long.MinValue, "-9.22 EB")]
    public void Sizes_are_readable(long size, string text) => Assert.Equal(text, FileUtils.BytesToHumanReadable(size));

    /// <summary>
    /// At most three units are shown and empty ones are left out: 90061 is 1d 1h 1m 1s and loses
    /// its second. The separator stands only before the last unit. Negative values and NaN give 0s,
    /// and huge ones stop at 9999d.
    /// </summary>
    [Theory]
    [InlineData(3725, "1h2m 5s")]
    [InlineData(7200, "2h")]
    [InlineData(90061, "1d1h 1m")]
    [InlineData(172800, "2d")]
    [InlineData(125, "2m 5s")]
    [InlineData(12.34, "12s")]
    [InlineData(-65, "0s")]
    [InlineData(double.NaN, "0s")]
    [InlineData(double.PositiveInfinity, "9999d")]
    [InlineData(long.MaxValue / 1000.0, "9999d")]
    public void Durations_name_their_largest_units(double seconds, string text) =>
        Assert.Equal(text, Short(TimeConverter.PrettyTime(seconds, " ")));

    /// <summary>
    /// Fractions are cut, not rounded: 1.999 gives 1.99. The longer 12.34 keeps one decimal, and
    /// 36125, which is 10h 2m 5s, loses its seconds.
    /// </summary>
    [Theory]
    [InlineData(0.5, "0.50s")]
    [InlineData(1.999, "1.99s")]
    [InlineData(12.34, "12.3s")]
    [InlineData(36125, "10h2m")]
    public void Durations_can_show_fractions_and_drop_seconds(double seconds, string text) =>
        Assert.Equal(text, Short(TimeConverter.PrettyTime(seconds, " ", decimals: true, clipIfLong: true)));

    [Fact]
    public void Dates_have_one_form_and_ranges_include_their_ends()
    {
        var noon = new DateTime(2024, 3, 1, 12, 0, 0, DateTimeKind.Utc);
        DateTime parsed = TimeConverter.ParseUtcDateTime("2024-03-01 12:00:00");
        Assert.Equal((noon, DateTimeKind.Utc), (parsed, parsed.Kind));
        Assert.Throws<ArgumentException>(() => TimeConverter.ParseUtcDateTime("2024-03-01T12:00:00"));
        Assert.True(TimeConverter.IsDateTimeWithinRange(noon, noon, noon));
        // ToLocalTime marks the value as local even where the time zone is UTC, so the mixed kinds
        // are refused on every machine.
        Assert.Throws<ArgumentException>(() => TimeConverter.IsDateTimeWithinRange(noon, noon.ToLocalTime(), noon));
        Assert.True(TimeConverter.IsTimestampWithinRange(1, 1, 1));
        // A range from 2 down to 1 is an error, not merely a range that contains nothing.
        Assert.Throws<ArgumentException>(() => TimeConverter.IsTimestampWithinRange(1, 2, 1));
    }

    [Fact]
    public void Seconds_become_milliseconds_as_saved_games_have_them()
    {
        // The float 1.004f lies just below 1.004 and the product is cut, hence 1003. ToDuration
        // rounds 1234.5 up instead, and ConvertFromUnixTimestamp cuts 1250.98 to 1250, so the
        // conversions can't replace each other.
        Assert.Equal(1003, TimerUtil.SecondsToMilliseconds(1.004f));
        Assert.Equal(1235, TimerUtil.ToDuration(1.2345).TotalMilliseconds);
        Assert.Equal(DateTime.UnixEpoch.AddMilliseconds(100), TimeConverter.ToDateTime(0.1f));
        Assert.Equal(DateTime.UnixEpoch.AddMilliseconds(1250), TimestampConverter.ConvertFromUnixTimestamp(1.2509765625));
    }

    [Fact]
    public void Missing_entries_are_made_on_request()
    {
        Dictionary<string, List<int>?> lists = new() { ["kept"] = [1], ["lost"] = null };
        Assert.Equal([1], lists.DefaultGet("kept")!);
        List<int> made = lists.DefaultGet("lost")!;
        // A null value counts as missing. The list made for it was stored, so the second call
        // finds it and must not run its factory.
        Assert.Same(made, lists.DefaultGet("lost", () => throw new InvalidOperationException()));

        List<string?> names = ["a", "b"];
        Assert.Equal("e", names.DefaultGet(4, () => "e"));
        // Asking for index 4 of a list of two fills indexes 2 and 3 with null, and the factory
        // supplies only the entry asked for.
        Assert.Equal(["a", "b", null, null, "e"], names);
        Assert.Equal("Key was -1", Assert.Throws<IndexOutOfRangeException>(() => names.DefaultGet(-1)).Message);
        Assert.Equal("Dictionary 'prices' of String>Int32 didn't have key bread",
            Assert.Throws<KeyNotFoundException>(() => new Dictionary<string, int>().VerboseGet("bread", "prices")).Message);
    }

    [Fact]
    public void Amounts_of_one_currency_are_added_up_in_the_order_they_came()
    {
        List<CurrencyAmount> sums = new List<CurrencyAmount> { new("gold", 5, true), new("gems", 1, true), new("gold", 2.5, true) }.CombineAmounts();
        // The flag is false on each sum, even for gems, which had nothing to be added to.
        Assert.Equal([("gold", 7.5, false), ("gems", 1, false)], sums.Select(sum => (sum.currencyId, sum.currencyAmount, sum.setAvailable)));
    }

    [Fact]
    public void Weighted_draws_repeat_with_their_seed_and_leave_out_nobody()
    {
        Item?[] items = [null, new(1), new(3), new(0)];
        int[] draws = [.. Enumerable.Range(0, 2000).Select(seed => items.GetRandomWeightedElement(seed)!.randomWeight)];
        Assert.Equal(draws, Enumerable.Range(0, 2000).Select(seed => items.GetRandomWeightedElement(seed)!.randomWeight));
        // The first item has one chance more than its weight.
        Assert.InRange(draws.Count(weight => weight == 1), 700, 900);
        // The chances are 1 + 1 for the first item and 3 for the second, five in all, so 2000
        // draws give about 800 and 1200.
        Assert.InRange(draws.Count(weight => weight == 3), 1100, 1300);
        // Weights that are all zero still yield an item; only a list without any item yields null.
        Assert.Equal(0, new Item?[] { new(0), new(0) }.GetRandomWeightedElement(7)!.randomWeight);
        Assert.Null(new Item?[] { null }.GetRandomWeightedElement(7));
        // One equal item is taken out, the first that matches. Records compare by value, so a new
        // instance finds it.
        Assert.Equal([new Item(2), new(1)], new Item[] { new(1), new(2), new(1) }.RemoveItem(new(1), 1));
    }

    [Fact]
    public void A_mask_names_its_members_by_their_position() =>
        Assert.Equal([ParticleKind.Leaf, ParticleKind.Spark], ((ParticleKind)5).GetEnumFlags());

    [Fact]
    public void Long_texts_are_cut_with_an_indicator()
    {
        string text = new('a', 35);
        Assert.Equal(text, text.TruncateWithIndicator(35, '!'));
        // The limit includes the indicator: 36 letters become 34 and the mark, 35 in all.
        Assert.Equal(new string('a', 34) + "!", (text + "a").TruncateWithIndicator(35, '!'));
        Assert.Equal("EMPTY", Array.Empty<int>().PrettyString(number => "x"));
        Assert.Equal("a, b", new[] { "a", "b" }.PrettyString(word => word));
    }

    private static string Short(string text) =>
        text.Replace("timeConverter_abbrev_days", "d").Replace("timeConverter_abbrev_hours", "h")
            .Replace("timeConverter_abbrev_minutes", "m").Replace("timeConverter_abbrev_seconds", "s");

    private sealed record Item(int randomWeight) : IRandomWeighted;

    private enum ParticleKind
    {
        Leaf,
        Drop,
        Spark,
    }
}
