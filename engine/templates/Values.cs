using System.Collections;
using System.Reflection;

namespace Lantern;

/// <summary>An authored value, ready to be given to an instance.</summary>
internal abstract class Value
{
    public abstract object? For(Instance instance);
}

/// <summary>A value that all instances share, since nothing can change it.</summary>
internal sealed class Constant(object? value) : Value
{
    public override object? For(Instance instance) => value;
}

internal sealed class ObjectReference(int part, bool asNode) : Value
{
    public override object? For(Instance instance) => asNode ? instance.Object(part)?.Node : instance.Object(part);
}

internal sealed class ComponentReference(int component) : Value
{
    public override object? For(Instance instance) => instance.Component(component);
}

/// <summary>A part of the file that code makes copies of. What it refers to outside of itself is the instance's.</summary>
internal sealed class PrototypeReference(PartBlueprint part) : Value
{
    public override object? For(Instance instance) => new Template(part, instance);
}

/// <summary>Asked for anew each time: data records belong to the run of the program, not to the file.</summary>
internal sealed class AssetReference(Type type, string id) : Value
{
    public override object? For(Instance instance) => Assets.Load(type, id);
}

internal sealed class RecordValue(Type type, IReadOnlyList<Assignment> members) : Value
{
    public override object? For(Instance instance)
    {
        object record = Activator.CreateInstance(type, nonPublic: true)!;
        foreach (Assignment member in members)
            member.Apply(record, instance);
        return record;
    }
}

internal sealed class ArrayValue(Type itemType, IReadOnlyList<Value> items) : Value
{
    public override object? For(Instance instance)
    {
        var array = Array.CreateInstance(itemType, items.Count);
        for (int i = 0; i < items.Count; i++)
            array.SetValue(items[i].For(instance), i);
        return array;
    }
}

internal sealed class ListValue(Type listType, IReadOnlyList<Value> items) : Value
{
    public override object? For(Instance instance)
    {
        var list = (IList)Activator.CreateInstance(listType)!;
        foreach (Value item in items)
            list.Add(item.For(instance));
        return list;
    }
}

internal sealed class DictionaryValue(Type dictionaryType, IReadOnlyList<(Value Key, Value Value)> entries) : Value
{
    public override object? For(Instance instance)
    {
        var dictionary = (IDictionary)Activator.CreateInstance(dictionaryType)!;
        foreach ((Value key, Value value) in entries)
            dictionary[key.For(instance)!] = value.For(instance);
        return dictionary;
    }
}

/// <summary>What sets one member of a component or record.</summary>
internal abstract class Assignment
{
    public abstract void Apply(object target, Instance instance);
}

internal sealed class MemberAssignment(Member member, Value value) : Assignment
{
    public override void Apply(object target, Instance instance) => member.Set(target, value.For(instance));
}

/// <summary>Adds a method of an object or component to a signal's listeners.</summary>
/// <param name="listener">Makes the listener, of the type that the signal takes, for the receiver.</param>
internal sealed class Binding(Member signal, Value receiver, Func<object, Delegate> listener) : Assignment
{
    private readonly MethodInfo _add = signal.Type.GetMethod("Add")!;

    public override void Apply(object target, Instance instance)
    {
        if (receiver.For(instance) is { } heir)
            _add.Invoke(signal.Get(target), [listener(heir)]);
    }
}
