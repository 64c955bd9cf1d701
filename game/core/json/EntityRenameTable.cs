namespace Veltrane;

/// <summary>Lets data that was written with old entity ids be read with today's.</summary>
public class EntityRenameTable : IDataAsset
{
    public List<Conversion> conversions = [];

    public static EntityRenameTable Instance => ProcessState.Of<State>().Instance;

    /// <summary>Renames every whole JSON string, member names too, that is an old id.</summary>
    public static string Convert(string text) => Instance.Rename(text);

    /// <summary>The conversions build on each other, so a chain of renames comes out at its end.</summary>
    internal string Rename(string text) =>
        conversions.Aggregate(text, (renamed, conversion) => renamed.Replace(conversion.oldName.Quote(), conversion.newName.Quote(), StringComparison.Ordinal));

    public class Conversion
    {
        public string oldName = "";
        public string newName = "";

        public override string ToString() => $"{oldName} -> {newName}";
    }

    private sealed class State
    {
        public readonly EntityRenameTable Instance = AuthoredData.Game.Load<EntityRenameTable>(nameof(EntityRenameTable));
    }
}
