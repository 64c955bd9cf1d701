/*
 * Measures a second of a small town scene with working rows, once in view and once minimised.
 * Start builds the scene from the inline template, whose TownBoard creates ten BusinessRow
 * components when it starts. Each row counts down frame by frame and at the end of a round pays
 * into the board, which rewrites the cash label. All of this happens inside the host's Run, so the
 * benchmark itself only lets time pass.
 */
using System.Globalization;
using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>
/// A second of play at 540 × 960, drawn by the processor: ten automated businesses fill their bars, pay out and count down
/// while the cash in the header rises. It may take 150 ms; the same minimised, 5 ms.
/// </summary>
[MemoryDiagnoser]
public class ScreenBenchmarks
{
    /// <summary>
    /// The attributes of TownBoard and BusinessRow match their authored fields, and a value such as
    /// "#Cash" points to the object of that name. Rename a field, an attribute or an object only
    /// together with its partners.
    /// </summary>
    private const string Town = """
        <Object anchor="fill">
          <Picture sprite="@town_morning" />
          <TownBoard cash="#Cash" row="#Row" rows="#Rows" />
          <Object name="Header" anchor="fill-top" height="130">
            <Picture sprite="@banner_blue" mode="Sliced" />
            <Object anchor="left" at="60 5" size="70"><Picture sprite="@coin" /></Object>
            <Object name="Cash" anchor="fill" margin="150 0 40 0"><Label fontSize="56" alignment="MiddleLeft" color="ink" /></Object>
          </Object>
          <Object name="Rows" anchor="fill" margin="30 160 30 30"><VerticalGroup spacing="10" childControlWidth="true" childForceExpandWidth="true" /></Object>
          <Template name="Row" height="160">
            <Picture sprite="@card_cream" mode="Sliced" />
            <BusinessRow bar="#Fill" time="#Time" payout="#Payout" />
            <Object anchor="left" at="45 0" size="110"><Picture sprite="@ribbon" /></Object>
            <Object name="Payout" anchor="fill" margin="200 10 260 80"><Label fontSize="38" alignment="MiddleLeft" color="ink" /></Object>
            <Object name="Bar" anchor="fill" margin="200 90 260 25">
              <Picture sprite="@bar" mode="Sliced" />
              <Object name="Fill" anchor="fill" margin="6"><Picture sprite="@bar_fill_green" mode="Filled" /></Object>
              <Object name="Time" anchor="fill"><Label fontSize="30" alignment="MiddleCenter" color="ink" /></Object>
            </Object>
            <Object name="Buy" anchor="right" at="-25 0" size="220 110">
              <Picture sprite="@button_green" mode="Sliced" />
              <Object anchor="fill"><Label text="Buy ×10" fontSize="36" alignment="MiddleCenter" color="cream" /></Object>
            </Object>
          </Template>
        </Object>
        """;

    private HeadlessHost _host = null!;

    /// <summary>
    /// The benchmark runs once for each value, with a Start and an End of its own.
    /// </summary>
    [Params(false, true)]
    public bool IsMinimised { get; set; }

    [GlobalSetup]
    public void Start()
    {
        _host = new HeadlessHost(new HeadlessOptions
        {
            DataFolder = Directory.CreateTempSubdirectory("brindlewick-benchmark-").FullName,
            DrawsEachFrame = true,
        });
        TemplateLibrary.Current = new TemplateLibrary(new ContentPack(new Dictionary<string, string>
        {
            ["templates/Town.xml"] = Town,
            ["styles.xml"] = ContentPack.Default.ReadText("styles.xml"),
        }));
        if (TemplateLibrary.Current.Check() is [var mistake, ..])
            throw new InvalidOperationException(mistake);
        GameTime.TargetFrameRate = 30;
        new SceneObject("Camera").Add<Camera>();
        var canvas = new SceneObject("Canvas", layout: true);
        canvas.Add<Canvas>();
        Templates.Get("Town").Create(canvas.Node);
        // Five seconds let the board create its rows and the first payouts arrive. Pausing comes
        // only afterwards, so the minimised case has the same running town behind it.
        _host.Run(5);
        if (IsMinimised)
            _host.Pause();
    }

    [GlobalCleanup]
    public void End()
    {
        _host.Dispose();
        Directory.Delete(_host.Options.DataFolder, recursive: true);
    }

    [Benchmark]
    public void SecondOfPlay() => _host.Run(1);
}

public sealed class TownBoard : Component
{
    /// <summary>
    /// These fields are filled from the template and not by code here, hence the null! that quiets
    /// the compiler.
    /// </summary>
    [Authored] private readonly Label _cash = null!;
    [Authored] private readonly Template _row = null!;
    [Authored] private readonly Node _rows = null!;

    /// <summary>
    /// Not shown until the first payout, as only Earn writes the label.
    /// </summary>
    private double _amount = 1_000;

    /// <summary>
    /// Rows call this at the end of a round. The first payout of 137 turns 1,000 into "1,137".
    /// </summary>
    public void Earn(double amount)
    {
        _amount += amount;
        _cash.Text = _amount.ToString("N0", CultureInfo.InvariantCulture);
    }

    protected override void OnStarted()
    {
        // Rounds last from 0.9 s to 9 s and pay from 137 to 1,370, so payouts fall in different
        // frames.
        for (int i = 1; i <= 10; i++)
            _row.Create<BusinessRow>(_rows).Open(this, seconds: i * 0.9f, amount: i * 137);
    }
}

public sealed class BusinessRow : Component
{
    [Authored] private readonly Picture _bar = null!;
    [Authored] private readonly Label _time = null!;
    [Authored] private readonly Label _payout = null!;

    private TownBoard _board = null!;
    /// <summary>
    /// The length of a round and what is left of it, both in seconds.
    /// </summary>
    private float _seconds, _left;
    private double _amount;

    /// <summary>
    /// Must be called before the row's first frame: until then there is no board to pay and the
    /// round has no length.
    /// </summary>
    public void Open(TownBoard board, float seconds, double amount)
    {
        (_board, _seconds, _left, _amount) = (board, seconds, seconds, amount);
        _payout.Text = _amount.ToString("N0", CultureInfo.InvariantCulture);
    }

    protected override void OnFrame()
    {
        int before = (int)_left;
        _left -= GameTime.Delta;
        if (_left <= 0)
        {
            // Adding the length instead of setting it keeps the overshoot: with 0.02 s too much, a
            // round of 0.9 s goes on from 0.88 s and the rhythm doesn't drift.
            _left += _seconds;
            _board.Earn(_amount);
        }
        // With 0.225 s left of 0.9 s the bar is at 0.75.
        _bar.FillAmount = 1 - _left / _seconds;
        // The text is built only when the whole second changes, which spares most frames a new
        // string and layout. Going from 3.02 to 2.99 writes "3 s", as a second that has begun
        // counts in full.
        if ((int)_left != before)
            _time.Text = $"{(int)_left + 1} s";
    }
}
