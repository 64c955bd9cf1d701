/*
 * Offers the editor's scenery prefabs by id and swaps in the one that is confirmed; an empty list
 * logs a warning.
 */
namespace Quarn.Tools;

public class SwapSceneryDialog : ListDialog<Template>
{
    protected override Template[] Items() => [.. _editor.GetAllSceneryPrefabs()];

    protected override string NameOf(Template item) => item.Id;

    protected override void Confirm(Template item) => _editor.SwapScenery(item);

    protected override void HandleEmptyList() => Debug.LogWarning("No scenery was found: no tutorial uses one.");
}
