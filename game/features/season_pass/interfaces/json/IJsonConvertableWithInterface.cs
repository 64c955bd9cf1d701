namespace Features.GamePass;

/// <summary>Marks the records that <see cref="JsonConvertCastToConverter"/> reads.</summary>
public interface IJsonConvertableWithInterface;
