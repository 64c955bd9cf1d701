using Core.Logging;
using Core.Utils;
using Platform.CrashReports;
using Server;

namespace Tests.Core;

public class CrashReportTests
{
    private static readonly Exception Nested = new("outer", new Exception("middle", new Exception("inner")));

    [Fact]
    public void Each_inner_exception_gets_its_own_report_from_the_service_in_force()
    {
        using var host = new GameHost();
        var crashLog = new CrashLog();
        ErrorReports errorReports = Begin(crashLog);
        Report(host);
        Assert.Equal(["outer", "middle", "inner"], crashLog.Reported);
        Assert.Empty(errorReports.Reported);

        // Provider 1 sends to the error reports alone, so the crash log stays at three entries.
        // Provider 2 below sends to both, which brings each to six.
        Debug.SetupReportingProvider(1);
        Report(host);
        Assert.Equal(3, crashLog.Reported.Count);
        Assert.Equal(["outer", "middle", "inner"], errorReports.Reported);

        Debug.SetupReportingProvider(2);
        Report(host);
        Assert.Equal((6, 6), (crashLog.Reported.Count, errorReports.Reported.Count));
    }

    [Fact]
    public void The_provider_follows_the_remote_configuration()
    {
        using var host = new GameHost();
        var crashLog = new CrashLog();
        Begin(crashLog);
        // Choosing the other service also has to switch off the crash log's own collection, which
        // is on by default in CrashLog.
        Debug.InitializeExceptionReporting(1);
        Assert.False(crashLog.CollectionEnabled);
    }

    [Fact]
    public void Failed_requests_carry_what_the_server_said()
    {
        using var host = new GameHost();
        var crashLog = new CrashLog();
        Begin(crashLog);
        host.Expect("502: Bad Gateway");
        Debug.LogException(new HTTPRequestException("/session", 502, "Bad Gateway", new string('x', 600)));
        Assert.Equal(("502", "Bad Gateway", "/session"), (crashLog.Keys["HttpStatusCode"], crashLog.Keys["HttpReason"], crashLog.Keys["HttpEndpoint"]));
        // The body of 600 characters is cut to 499, and the "!" that marks the cut makes it 500.
        Assert.Equal(new string('x', 499) + "!", crashLog.Keys["HttpBodyShort"]);
        // The keys hold strings, so a null value is stored as the word "null".
        Debug.SetAttribute("CurrentStage", null);
        Assert.Equal("null", crashLog.Keys["CurrentStage"]);
    }

    [Fact]
    public void A_failing_service_ends_in_the_log_and_nowhere_else()
    {
        using var host = new GameHost();
        // The crash log throws on each report. Both the original error and the failed attempt must
        // be logged, and the call below must return without throwing.
        Begin(new CrashLog { IsBroken = true });
        Debug.SetupReportingProvider(0);
        host.Expect("bad flour");
        host.Expect("could not be reported");
        Debug.LogException(new Exception("bad flour"));
    }

    [Fact]
    public void What_is_logged_leads_up_to_the_next_report()
    {
        using var host = new GameHost();
        var crashLog = new CrashLog();
        Begin(crashLog);
        // No provider has been set up yet, so this line never reaches the crash log.
        Debug.Log("not forwarded yet");
        Debug.SetupReportingProvider(0);
        Debug.Log("the mill opens");
        host.Expect("in a hook");
        Log.Exception(new Exception("in a hook"));
        host.Expect("reported by hand");
        Debug.LogException(new Exception("reported by hand"));
        // An exception written through Log leaves a line as well as a report, while one passed to
        // Debug.LogException is reported without a line. Hence two lines but two reports from the
        // two exceptions.
        Assert.Equal(["the mill opens", "in a hook"], crashLog.Lines);
        Assert.Equal(2, crashLog.Reported.Count);
    }

    [Fact]
    public void Breadcrumbs_are_written_only_for_tags_that_are_on()
    {
        using var host = new GameHost();
        List<string> lines = [];
        Log.Written += line => lines.Add(line.Text);
        // Of the four calls only this one writes: the others have a tag that is off, no tag, or an
        // empty text.
        SmartLogger.Log("x", new SmartLoggerTag("12.5", true));
        SmartLogger.Log("x", new SmartLoggerTag("12.5", false));
        SmartLogger.Log("x");
        SmartLogger.Log("", new SmartLoggerTag("12.5", true));
        Assert.Equal(["S.LOGGER::[12.5]::x"], lines);
    }

    [Fact]
    public void Local_reports_are_lines_in_the_data_folder()
    {
        using var host = new GameHost();
        Debug.SetupReportingProvider(0);
        Debug.Log("the mill opens");
        host.Expect("bad flour");
        Debug.LogException(new Exception("bad flour"));
        // Assert.Single shows that the whole report, earlier log lines included, takes up one line
        // of the file.
        string report = Assert.Single(File.ReadAllLines(Path.Combine(App.DataFolder, "crash_log.jsonl")));
        Assert.Contains("bad flour", report);
        Assert.Contains("the mill opens", report);
    }

    [Fact]
    public void What_fails_in_the_running_game_leaves_a_trace()
    {
        using var game = new WholeGame();
        string[] faults = ["reported by hand", "in a hook"];
        foreach (string fault in faults) game.Host.Expect(fault);
        Debug.LogException(new Exception(faults[0]));
        // The exception is thrown from the frame hook during the next Step, so it reaches the file
        // without any call to Debug.
        new SceneObject("sleeper").Add<Engine.Probe>().Do["frame"] = () => throw new InvalidOperationException(faults[1]);
        game.Host.Step();
        string[] reports = File.ReadAllLines(Path.Combine(App.DataFolder, "error_reports.jsonl"));
        // Each report is turned into the fault it contains, or null if none, so the comparison
        // checks number, order and content together.
        Assert.Equal(faults, reports.Select(report => Array.Find(faults, report.Contains)));
    }

    /// <summary>
    /// The crash log is installed as process state, whereas the error reports hang on a component
    /// in the scene.
    /// </summary>
    private static ErrorReports Begin(CrashLog crashLog)
    {
        ProcessState.Set(new CrashReporter { CrashLog = crashLog });
        var errorReports = new ErrorReports();
        new SceneObject("reports").Add<ErrorReportClient>().Service = errorReports;
        return errorReports;
    }

    private static void Report(GameHost host)
    {
        host.Expect("outer");
        Debug.LogException(Nested);
    }

    private sealed class CrashLog : ICrashLog
    {
        public readonly List<string> Lines = [], Reported = [];
        public readonly Dictionary<string, string> Keys = [];
        public bool IsBroken;

        public bool CollectionEnabled { get; set; } = true;

        public void Log(string line) => Lines.Add(line);

        public void SetCustomKey(string key, string value) => Keys[key] = value;

        public void LogException(Exception exception)
        {
            // Throws before recording, so a broken service leaves nothing in Reported.
            if (IsBroken) throw new IOException("no space");
            Reported.Add(exception.Message);
        }
    }

    private sealed class ErrorReports : IErrorReports
    {
        public readonly List<string> Reported = [];

        public void Send(ErrorReport report) => Reported.Add(report.Exception.Message);
    }
}
