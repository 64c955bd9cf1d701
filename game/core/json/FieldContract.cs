/*
 * Rebuilds the serializer's contract of an object type from its fields. JsonForms runs Apply as a
 * modifier for both of its forms and passes the naming rule. Apply throws away the members found
 * by the resolver, FieldsOf collects the fields by reflection, and Add turns each into a member
 * with its own getter and setter.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Veltrane;

namespace Core.Json;

/// <summary>Makes the fields of a type its JSON members, those of base classes first.</summary>
internal static class FieldContract
{
    public static void Apply(JsonTypeInfo info, Func<FieldInfo, string> nameOf)
    {
        if (info.Kind != JsonTypeInfoKind.Object) return;
        info.Properties.Clear();
        foreach (var field in FieldsOf(info.Type))
        {
            if (field.IsDefined(typeof(InlineAttribute)))
            {
                // The inner fields become members of the outer object, reached through the field's
                // current value. That field must hold an object of a class once its owner is
                // constructed: null has nothing to set, and a struct would be changed in a boxed
                // copy only.
                foreach (var inner in FieldsOf(field.FieldType))
                    Add(info, inner, nameOf(inner), owner => field.GetValue(owner)!);
            }
            else
            {
                Add(info, field, nameOf(field), owner => owner);
            }
        }
        // Lets types with a private parameterless constructor be created too.
        if (!info.Type.IsAbstract) info.CreateObject = () => Activator.CreateInstance(info.Type, nonPublic: true)!;
    }

    /// <summary>Every field that someone declared, without what the compiler keeps for properties and events.</summary>
    public static IEnumerable<FieldInfo> FieldsOf(Type type)
    {
        var own = type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Where(field => !field.IsDefined(typeof(CompilerGeneratedAttribute)) && !field.IsDefined(typeof(JsonIgnoreAttribute)));
        // Reflection on a derived type leaves out the private fields of its bases, so each level
        // is asked for its own.
        return type.BaseType is { } parent && parent != typeof(object) ? FieldsOf(parent).Concat(own) : own;
    }

    private static void Add(JsonTypeInfo info, FieldInfo field, string name, Func<object, object> ownerOf)
    {
        var member = info.CreateJsonPropertyInfo(field.FieldType, name);
        member.Get = owner => field.GetValue(ownerOf(owner));
        member.Set = (owner, value) => field.SetValue(ownerOf(owner), value);
        info.Properties.Add(member);
    }
}
