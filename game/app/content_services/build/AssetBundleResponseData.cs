/*
 * Carries a single version text, which may be null, without logic.
 */
namespace Core;

public class AssetBundleResponseData
{
    public string? version;
}
