namespace Veltrane;

/// <summary>This member is the key of a phrase, which the tests look for. Words of its own, with a space between them, are shown as they stand.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PhraseAttribute : Attribute;
