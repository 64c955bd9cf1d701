using System.Runtime.ExceptionServices;
using Core.Analytics;
using SkiaSharp;
using Veltrane;
using Xunit.Sdk;

namespace Tests;

/// <summary>
/// The fixture of every test that needs time, objects, files or the game: a fresh process state, a clock that stands at a
/// fixed moment, a data folder of its own, and the engine without a window. An error line in the log fails the test,
/// unless it was expected. Tests are plain methods: what is asynchronous goes through <see cref="HeadlessHost.Await{T}"/>.
/// </summary>
public class GameHost : HeadlessHost
{
    private const string FolderPrefix = "brindlewick-test-";

    private readonly List<string> _expected = [];
    private readonly List<string> _tolerated = [];
    private readonly List<LogLine> _errors = [];
    private readonly SynchronizationContext? _context;
    private bool _hasFailed;

    public GameHost(HeadlessOptions? options = null) : base(options ?? NewOptions())
    {
        _context = SynchronizationContext.Current;
        AuthoredData.ProvideAssets();
        // The same luck in every run: a test that fails, fails again.
        Chance.Seed(1);
        GarbageCollector.IsIdle = true;
        // Their uploads would mingle with the calls that a test counts. WholeGame brings them back.
        ProcessState.Set(new AnalyticsMediator(() => []));
        Log.Written += Take;
        AppDomain.CurrentDomain.FirstChanceException += NoticeFailure;
    }

    /// <summary>Options with a data folder that is deleted after the test.</summary>
    public static HeadlessOptions NewOptions() => new() { DataFolder = Directory.CreateTempSubdirectory(FolderPrefix).FullName };

    /// <summary>Saves what the screen shows as pictures/NAME.png in the tests' output folder, to be looked at.</summary>
    public void Picture(string name) => SaveAs(name, SavePicture);

    /// <summary>Runs so many seconds and saves what they look like as pictures/NAME.png: moments from left to right, at a third of the size.</summary>
    public void Film(string name, double seconds, int moments = 12, int columns = 6)
    {
        var size = new SKSizeI((int)ScreenSize.X / 3, (int)ScreenSize.Y / 3);
        using var film = new SKBitmap(size.Width * columns, size.Height * ((moments + columns - 1) / columns));
        using var canvas = new SKCanvas(film);
        for (int i = 0; i < moments; i++)
        {
            Run(seconds / moments);
            using SKBitmap moment = Capture();
            using var image = SKImage.FromBitmap(moment);
            var place = SKRect.Create(i % columns * size.Width, i / columns * size.Height, size.Width, size.Height);
            canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        SaveAs(name, path =>
        {
            using FileStream file = File.Create(path);
            film.Encode(file, SKEncodedImageFormat.Png, 100);
        });
    }

    /// <summary>Announces one error line that contains this text. The test fails if it doesn't come.</summary>
    public void Expect(string text)
    {
        lock (_errors)
            _expected.Add(text);
    }

    /// <summary>Lets any number of error lines with this text pass, also none.</summary>
    public void Tolerate(string text)
    {
        lock (_errors)
            _tolerated.Add(text);
    }

    public override void Step(int frames = 1)
    {
        // For a host made in a test's constructor, the test framework has its own context in between. After the test that one
        // would wait, forever, for what the end of the host left unfinished.
        SynchronizationContext.SetSynchronizationContext(_context);
        base.Step(frames);
        ThrowErrors();
    }

    public override void Dispose()
    {
        base.Dispose();
        GC.SuppressFinalize(this);
        AppDomain.CurrentDomain.FirstChanceException -= NoticeFailure;
        if (Path.GetFileName(Options.DataFolder).StartsWith(FolderPrefix))
            Directory.Delete(Options.DataFolder, recursive: true);
        // The first failure says more than what follows from it.
        if (_hasFailed)
            return;
        ThrowErrors();
        Assert.True(_expected.Count == 0, "Expected in the log, but never written: " + string.Join("; ", _expected));
    }

    /// <summary>Another test may save the same picture at this moment, so each writes a file of its own first.</summary>
    private static void SaveAs(string name, Action<string> write)
    {
        string folder = Path.Combine(AppContext.BaseDirectory, "pictures");
        Directory.CreateDirectory(folder);
        string own = Path.Combine(folder, $"{name}.{Guid.NewGuid():N}");
        write(own);
        File.Move(own, Path.Combine(folder, name + ".png"), overwrite: true);
    }

    private void Take(LogLine line)
    {
        if (line.Level != LogLevel.Error)
            return;
        lock (_errors)
        {
            int index = _expected.FindIndex(text => line.ToString().Contains(text));
            if (index >= 0)
                _expected.RemoveAt(index);
            else if (!_tolerated.Exists(line.ToString().Contains))
                _errors.Add(line);
        }
    }

    private void NoticeFailure(object? sender, FirstChanceExceptionEventArgs e) => _hasFailed |= Current == this && e.Exception is IAssertionException;

    private void ThrowErrors()
    {
        lock (_errors)
        {
            if (_errors.Count == 0)
                return;
            string lines = string.Join("\n", _errors);
            _errors.Clear();
            Assert.Fail("Unexpected errors in the log:\n" + lines);
        }
    }
}
