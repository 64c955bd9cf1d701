namespace Features.GamePass;

/// <summary>Shows the pass's clock, and lets it run faster or jump ahead.</summary>
public class TimeViewTest : Component
{
    [Authored]
    public Label CurrentDate = null!, RemainingPassTime = null!, RemainingDayTime = null!, CurrentDay = null!, Duration = null!, TimeSpeed = null!;

    [Authored]
    public Slider SpeedSlider = null!, OffsetSlider = null!;

    private static GamePassTimeService? Time => GamePassFacade.Instance?.TimerService as GamePassTimeService;

    public void OnOffsetChanged(float value) => Time?.SetOffset(value);

    public void OnSpeedChanged(float value)
    {
        if (Time is null) return;
        Time.SetTimeSpeed(value);
        ShowSpeed();
    }

    protected override void OnStarted()
    {
        SpeedSlider.Changed.Add(OnSpeedChanged);
        OffsetSlider.Changed.Add(OnOffsetChanged);
        ShowSpeed();
    }

    protected override void OnFrame()
    {
        if (Time is not { } time || Running.Runner.CurrentGamePass is not { } pass) return;
        TimeSpan ofPass = time.GetRemainingTime(pass), ofDay = time.GetRemainingTimeTillTheEndOfDay();
        CurrentDate.Text = time.CurrentTime.ToString("dd/MM/yyyy HH:mm:ss");
        RemainingPassTime.Text = $"Remaining Pass Time: {ofPass.Days}d {ofPass.Hours}h {ofPass.Minutes}m {ofPass.Seconds}s";
        RemainingDayTime.Text = $"Remaining Day Time: {ofDay.Hours}h {ofDay.Minutes}m {ofDay.Seconds}s";
        CurrentDay.Text = $"Current Day: {time.GetCurrentDayNumber()}";
        Duration.Text = $"Duration: {time.GetGamePassDaysTotalCount()}";
    }

    private void ShowSpeed() => TimeSpeed.Text = $"Time Speed: {SpeedSlider.Value}";
}
