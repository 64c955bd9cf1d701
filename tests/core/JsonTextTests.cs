/*
 * Checks the text replacement that renames old ids in raw JSON and the helper that stores arrays
 * under an "Items" key, since both decide what saved text turns into.
 */
using Core.Json;
using Veltrane;

namespace Tests.Core;

public class JsonTextTests
{
    [Fact]
    public void Old_ids_are_renamed_wherever_they_are_a_whole_text()
    {
        EntityRenameTable table = Table(("gold", "coins"));
        // Only a complete quoted text counts: "gold" changes as key and as value, while
        // "gold_bar", "gold bar" and the unquoted gold stay.
        Assert.Equal(
            """{"coins":"coins","x":"gold_bar", "gold bar":gold}""",
            table.Rename("""{"gold":"gold","x":"gold_bar", "gold bar":gold}"""));
        // Conversions run in table order, each over the result of the one before. With a to b
        // first, "a" ends as "c"; with b to c first, it stops at "b".
        Assert.Equal("\"c\"", Table(("a", "b"), ("b", "c")).Rename("\"a\""));
        Assert.Equal("\"b\"", Table(("b", "c"), ("a", "b")).Rename("\"a\""));
    }

    [Fact]
    public void The_game_has_a_rename_table()
    {
        using var host = new GameHost();
        Assert.Equal("{}", EntityRenameTable.Convert("{}"));
    }

    [Fact]
    public void Arrays_are_stored_as_items()
    {
        EntityRenameTable.Conversion[] read = JsonHelper.FromJson<EntityRenameTable.Conversion>("""{"Items":[{"oldName":"a","newName":"b"},{"oldName":"c"}]}""");
        Assert.Equal(["a -> b", "c -> "], read.Select(conversion => conversion.ToString()));
        Assert.Equal("""{"Items":[1,2]}""", JsonHelper.ToJson([1, 2]));
    }

    private static EntityRenameTable Table(params (string Old, string New)[] names) =>
        new() { conversions = [.. names.Select(name => new EntityRenameTable.Conversion { oldName = name.Old, newName = name.New })] };
}
