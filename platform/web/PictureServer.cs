using System.Net;

namespace Platform.Web;

/// <summary>Serves /pictures/NAME.png, in any other folder too, so that what a real server would link to really has to be downloaded.</summary>
/// <param name="encode">Gives the drawing of that name as a PNG file; null when there is none.</param>
public sealed class PictureServer(Func<string, byte[]?> encode) : HttpMessageHandler
{
    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation) => Task.FromResult(
        request.RequestUri!.Segments is [_, _, .., var file] && encode(Path.GetFileNameWithoutExtension(file)) is { } png
            ? new HttpResponseMessage(HttpStatusCode.OK) { Content = new ByteArrayContent(png) }
            : new HttpResponseMessage(HttpStatusCode.NotFound));
}
