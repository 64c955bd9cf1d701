namespace Vuxo.Audio;

/// <summary>Marks a text as the id of a sound in a bank.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AudioBankEntryAttribute : Attribute;
