/*
 * Checks how WebImageDownloader retries, caches and reports failures, against a PictureServer that
 * is connected in place of the internet for one address. A test sets how many requests are
 * refused, or an exception to fail with, then awaits the download through the host and compares
 * the server's call count. The host's clock measures the pauses between attempts.
 */
using System.Net;
using Server;
using Services.Images;

namespace Tests.Shell;

public sealed class ImageDownloadTests : IDisposable
{
    private const string Url = "https://pictures.brindlewick.example/fair.png";

    private static readonly byte[] Png = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==");

    private readonly GameHost _host = new();
    private readonly PictureServer _server = new();
    private readonly WebImageDownloader _downloader;

    public ImageDownloadTests()
    {
        GameNetwork.Current.Internet.Connect(new Uri(Url), _server);
        _downloader = new SceneObject("Main").Add<WebImageDownloader>();
    }

    public void Dispose()
    {
        _host.Dispose();
        _server.Dispose();
    }

    [Fact]
    public void A_picture_is_tried_for_until_it_comes_and_then_kept()
    {
        _server.Refusals = 2;
        Sprite picture = _host.Await(_downloader.DownloadImageAsync(Url));
        // The second request returns the very same sprite from a task that is already finished.
        // Two refusals and one success make the 3 calls, so the repeat doesn't reach the server.
        Assert.True(ReferenceEquals(picture, _downloader.DownloadImageAsync(Url).Result));
        Assert.Equal(3, _server.Calls);

        // Cleanup drops the kept picture, which is why the next request is the fourth call.
        _downloader.Cleanup();
        _host.Await(_downloader.DownloadImageAsync(Url));
        Assert.Equal(4, _server.Calls);
        // The task isn't awaited here, so the exception for an empty address has to come out of
        // the statement itself.
        Action askForNothing = () => _downloader.DownloadImageAsync("").DoNotAwait();
        Assert.Throws<ArgumentException>(askForNothing);
    }

    [Fact]
    public void After_ten_attempts_a_second_apart_it_gives_up_until_it_is_asked_again()
    {
        // The ten refusals are used up by the ten attempts. The request at the end is the eleventh
        // call and gets its picture, which shows that the failure isn't remembered.
        _server.Refusals = 10;
        DateTime start = Clock.UtcNow;
        var failure = Assert.Throws<ImageDownloaderException>(() => _host.Await(_downloader.DownloadImageAsync(Url)));
        Assert.Equal((true, false, 10), (failure.IsHttpError, failure.IsNetworkError, _server.Calls));
        // Ten attempts have nine pauses between them, so about nine seconds pass. The upper bound
        // leaves room for the frames in between.
        Assert.InRange((Clock.UtcNow - start).TotalSeconds, 9, 11);
        _host.Await(_downloader.DownloadImageAsync(Url));
    }

    [Fact]
    public void Whatever_an_attempt_fails_with_whoever_waits_is_told()
    {
        _host.Step(); // What begins before a test's first frame belongs to the test framework.
        _server.Failure = new OperationCanceledException();
        var failure = Assert.Throws<ImageDownloaderException>(() => _host.Await(_downloader.DownloadImageAsync(Url)));
        // A cancellation that comes from the transport is reported as a network error and doesn't
        // cancel the waiting task.
        Assert.True(failure.IsNetworkError);
    }

    private sealed class PictureServer : HttpMessageHandler
    {
        public int Refusals { get; set; }

        public Exception? Failure { get; set; }

        public int Calls { get; private set; }

        /// <summary>
        /// Failure goes first and leaves Calls as it was. Otherwise the call is counted before it
        /// is compared: with Refusals at 2, calls 1 and 2 get a 404 and call 3 gets the picture.
        /// </summary>
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            Failure is not null ? Task.FromException<HttpResponseMessage>(Failure) : Task.FromResult(
            ++Calls <= Refusals ? new HttpResponseMessage(HttpStatusCode.NotFound) : new HttpResponseMessage { Content = new ByteArrayContent(Png) });
    }
}
