using System.Text;

namespace Tests.Engine.Core;

public sealed class PreferencesTests
{
    private readonly HeadlessOptions _options = GameHost.NewOptions();

    private string FilePath => Path.Combine(_options.DataFolder, "preferences.json");

    [Fact]
    public void Values_come_back_after_a_restart()
    {
        using (new HeadlessHost(_options))
        {
            Preferences.SetText("name", "Ada \"the\" Großmüller");
            Preferences.SetNumber("day", 3);
            Preferences.SetReal("volume", 0.25f);
            Preferences.SetNumber("gone", 1);
            Preferences.Delete("gone");
        }
        using var host = new GameHost(_options);
        Assert.Equal("Ada \"the\" Großmüller", Preferences.GetText("name"));
        Assert.Equal(3, Preferences.GetNumber("day"));
        Assert.Equal(0.25f, Preferences.GetReal("volume"));
        Assert.False(Preferences.Has("gone"));
        Assert.Equal(9, Preferences.GetNumber("name", 9));
        Assert.Equal(0, Preferences.GetNumber("unknown"));
        Preferences.DeleteAll();
        Assert.False(Preferences.Has("name"));
    }

    [Fact]
    public void A_killed_program_loses_a_few_seconds_at_most()
    {
        using var host = new GameHost(_options);
        Preferences.SetNumber("day", 1);
        host.Run(6);
        Assert.Contains("\"day\": 1", File.ReadAllText(FilePath));
        Preferences.SetNumber("day", 2);
        host.Pause();
        Assert.Contains("\"day\": 2", File.ReadAllText(FilePath));
    }

    [Fact]
    public void What_the_disk_had_no_room_for_is_written_once_there_is()
    {
        using var host = new GameHost(_options);
        string inTheWay = Directory.CreateDirectory(FilePath + ".new").FullName;
        Preferences.SetNumber("day", 1);
        host.Run(6);
        Assert.False(File.Exists(FilePath));
        Directory.Delete(inTheWay);
        host.Run(6);
        Assert.Contains("\"day\": 1", File.ReadAllText(FilePath));
    }

    [Fact]
    public void A_late_write_never_replaces_a_newer_one()
    {
        using var host = new GameHost(_options);
        for (int day = 2; day <= 40; day += 2)
        {
            Preferences.SetNumber("day", day - 1);
            Preferences.Save();
            Preferences.SetNumber("day", day);
            // Writes here and now, while the other thread is only just beginning.
            host.Pause();
            host.Resume();
            Assert.Contains($"\"day\": {day}", File.ReadAllText(FilePath));
        }
    }

    [Theory]
    [InlineData("{ \"day\": ")]
    [InlineData("{ \"day\": 2, \"day\": 2 }")]
    [InlineData("{ \"d\u00E1y\": 2 }")]
    public void A_damaged_file_is_set_aside_and_the_one_before_is_used(string damaged)
    {
        for (int day = 1; day <= 2; day++)
        {
            using var writer = new HeadlessHost(_options);
            Preferences.SetNumber("day", day);
        }
        // In this encoding one byte is a letter of ours with a bit too many.
        File.WriteAllText(FilePath, damaged, Encoding.Latin1);
        File.WriteAllText(FilePath + ".damaged", "earlier damage");
        using var host = new GameHost(_options);
        Assert.Equal(1, Preferences.GetNumber("day"));
        Assert.Equal("earlier damage", File.ReadAllText(FilePath + ".damaged"));
        Assert.Equal(damaged, File.ReadAllText(FilePath + ".damaged2", Encoding.Latin1));
        Preferences.SetNumber("day", 5);
        Preferences.Save();
        host.Step();
        Assert.Contains("5", File.ReadAllText(FilePath));
    }
}
