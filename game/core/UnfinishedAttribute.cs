/// <summary>Marks a class that is a placeholder or only partly built, so that one search finds all that is left to do.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface, Inherited = false)]
public sealed class UnfinishedAttribute(string whatIsMissing) : Attribute
{
    public string WhatIsMissing { get; } = whatIsMissing;
}
