using System.Globalization;
using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>
/// The sales of content/server/coupon_sales.json: each entry has its <see cref="Recurrence"/> and the <c>sale</c> without its dates.
/// The game asks only when it starts, so it is told of the next one while none runs.
/// </summary>
internal sealed class CouponSaleFeature(ServerState server) : ServerFeature(server)
{
    public override void AddRoutes(Routes routes) => routes.Add("/couponSale/getActiveCouponSale", _ => new JsonObject { ["activeSale"] = RunningOrNext() });

    private static string Written(DateTimeOffset time) => time.UtcDateTime.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    private JsonNode? RunningOrNext()
    {
        JsonArray entries = Server.Content("coupon_sales.json")?.AsArray() ?? [];
        if (entries.MinBy(entry => Recurrence.Read(entry!).RunningOrNext(Now).Start) is not { } first) return null;
        (int number, DateTimeOffset start, DateTimeOffset end) = Recurrence.Read(first).RunningOrNext(Now);
        JsonNode sale = first["sale"]!.DeepClone();
        sale["uniqueId"] = $"{sale["templateId"]}_{number}";
        sale["startDate"] = Written(start);
        sale["endDate"] = Written(end);
        return sale;
    }
}
