using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Lantern;

/// <summary>Reads authored texts and elements as the types of the members that they set.</summary>
internal sealed partial class ValueReader(TemplateLibrary library, PartSearch parts, Faults faults, Action<Member, Setting>? check)
{
    private static readonly ConcurrentDictionary<Type, Func<string, object>?> Parsers = new()
    {
        [typeof(Vector2)] = text => Numbers(text, 2) is var n ? new Vector2(n[0], n[1]) : default,
        [typeof(Vector3)] = text => Numbers(text, 3) is var n ? new Vector3(n[0], n[1], n[2]) : default,
        [typeof(Rect)] = text => Numbers(text, 4) is var n ? new Rect(n[0], n[1], n[2], n[3]) : default,
    };

    private readonly HandlerReader _handlers = new(parts, faults);

    /// <summary>The assignments for all settings that make sense; the others become faults.</summary>
    public List<Assignment> ReadMembers(Type type, IEnumerable<Setting> settings, Part part)
    {
        var assignments = new List<Assignment>();
        foreach (Setting setting in settings)
        {
            Member? member = Member.Of(type).GetValueOrDefault(Member.Key(setting.Name)) ?? Member.Signal(type, setting.Name);
            if (member == null)
                faults.Add(setting, $"{type.Name} has no \"{setting.Name}\" to set{Suggestions(type)}");
            else if (Member.IsSignal(member.Type))
                assignments.AddRange(_handlers.Read(member, setting, part));
            else if (Read(member.Type, setting, part) is { } value)
                assignments.Add(new MemberAssignment(member, value));
            if (member != null && setting.Text != null)
                check?.Invoke(member, setting);
        }
        return assignments;
    }

    private Value? Read(Type type, Setting setting, Part part)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        try
        {
            return setting.Element is { } element
                ? ReadElement(type, element, setting, part)
                : ReadText(type, setting.Text!, setting, part);
        }
        catch (Exception e) when (e is FormatException or ArgumentException or OverflowException)
        {
            faults.Add(setting, $"{setting.Name}=\"{setting.Text ?? setting.Element!.Value}\" is no {Describe(type)}: {e.Message}");
            return null;
        }
    }

    private Value? ReadText(Type type, string text, Setting setting, Part part)
    {
        if (type == typeof(string))
            return new Constant(text.Replace("\\n", "\n"));
        if (type == typeof(Color))
            return new Constant(library.Styles.ReadColor(text));
        if (ItemType(type) is { } itemType && FindParser(type) == null)
            return Collect(type, itemType, ReadList(itemType, text, setting, part));
        if (text == "none" && !type.IsValueType)
            return new Constant(null);
        if (text.StartsWith('#'))
            return ReadReference(type, parts.Find(text[1..], part, setting), setting);
        // What reads texts itself may also take the name of an asset.
        if (text.StartsWith('@') && FindParser(type) == null)
            return ReadAsset(type, text[1..], setting);
        if (type.IsEnum)
            return new Constant(Enum.Parse(type, text.Replace(' ', ',').Replace('|', ','), ignoreCase: true));
        if (type.IsPrimitive || type == typeof(decimal))
            return new Constant(Convert.ChangeType(text, type, CultureInfo.InvariantCulture));
        if (FindParser(type) is { } parse)
            return new Constant(parse(text));
        throw new FormatException($"it takes #name, @id or a child element");
    }

    private List<Value> ReadList(Type itemType, string text, Setting setting, Part part)
    {
        var items = new List<Value>();
        foreach (string item in BetweenItems().Split(text.Trim()))
        {
            if (item.StartsWith('#') && item.EndsWith("/*", StringComparison.Ordinal))
            {
                Part? parent = parts.Find(item[1..^2], part, setting);
                items.AddRange((parent?.Children ?? []).Select(child => ReadReference(itemType, child, setting)).OfType<Value>());
            }
            else if (item != "" && ReadText(itemType, item, setting, part) is { } value)
            {
                items.Add(value);
            }
        }
        return items;
    }

    private Value? ReadReference(Type type, Part? part, Setting setting)
    {
        if (part == null)
            return null;
        if (type == typeof(Template))
            return new PrototypeReference(part.Blueprint);
        if (part.IsPrototype)
            faults.Add(setting, $"\"{part.Name}\" is a <Template>: only a field of that type can refer to it");
        else if (type == typeof(SceneObject))
            return new ObjectReference(part.Blueprint.Index, asNode: false);
        else if (type.IsAssignableTo(typeof(Node)))
            return new ObjectReference(part.Blueprint.Index, asNode: true);
        else if (part.Components.Find(component => component.Type.IsAssignableTo(type)) is { } component)
            return new ComponentReference(component.Index);
        else
            faults.Add(setting, $"\"{part.Name}\" has no {type.Name}");
        return null;
    }

    private Value? ReadAsset(Type type, string id, Setting setting)
    {
        if (type == typeof(Template) ? library.Has(id) : Assets.Has(type, id))
            return new AssetReference(type, id);
        faults.Add(setting, $"there is no {Describe(type)} \"{id}\"");
        return null;
    }

    private Value? ReadElement(Type type, XElement element, Setting setting, Part part)
    {
        if (KeyType(type) is { } keyType)
            return ReadDictionary(type, keyType, element, setting, part);
        if (ItemType(type) is { } itemType)
            return Collect(type, itemType, [.. element.Elements().Select(item => ReadItem(itemType, item, setting.Scope, part)).OfType<Value>()]);
        if (!element.HasElements && !element.HasAttributes && element.Value != "")
            return ReadText(type, element.Value.Trim(), setting, part);
        // Where several classes fit, the one that is meant stands inside.
        if (type.IsAbstract && element.Elements().Count() == 1)
            return ReadItem(type, element.Elements().Single(), setting.Scope, part);
        return ReadRecord(type, element, setting.Scope, part, []);
    }

    private Value? ReadItem(Type type, XElement element, Scope scope, Part part)
    {
        string name = element.Name.LocalName;
        if (name != "Item")
        {
            if (TypeNames.Find(name, type) is not [var exact])
            {
                faults.Add(scope.File, element.Line, $"<{name}> is no {Describe(type)}: write <Item> or the name of such a class");
                return null;
            }
            type = exact;
        }
        // <Item>text</Item> and <Item value="text" /> are for lists of plain things.
        var setting = Setting.Of(element, scope);
        if (element.Attribute("value") is { } value && !Member.Of(type).ContainsKey("value"))
            return Read(type, Setting.Of(value, scope), part);
        return Read(type, setting, part);
    }

    private Value? ReadRecord(Type type, XElement element, Scope scope, Part part, IReadOnlyList<string> without)
    {
        if (type.IsAbstract || type.IsPrimitive || type == typeof(string)
            || !type.IsValueType && type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []) == null)
        {
            faults.Add(scope.File, element.Line, $"a {Describe(type)} can't be written as an element");
            return null;
        }
        IEnumerable<Setting> settings = element.Attributes().Where(attribute => !without.Contains(attribute.Name.LocalName))
            .Select(attribute => Setting.Of(attribute, scope))
            .Concat(element.Elements().Select(child => Setting.Of(child, scope)));
        foreach (string missing in check == null ? [] : Member.Missing(type, settings.Select(setting => Member.Key(setting.Name))))
            faults.Add(scope.File, element.Line, $"{type.Name} needs {missing}");
        return new RecordValue(type, ReadMembers(type, settings, part));
    }

    private DictionaryValue ReadDictionary(Type type, Type keyType, XElement element, Setting setting, Part part)
    {
        Type valueType = type.GetGenericArguments()[1];
        var entries = new List<(Value, Value)>();
        foreach (XElement item in element.Elements())
        {
            if (item.Attribute("key") is not { } key)
            {
                faults.Add(setting.Scope.File, item.Line, "an entry needs a key");
                continue;
            }
            Value? value = item.Attribute("value") is { } plain
                ? Read(valueType, Setting.Of(plain, setting.Scope), part)
                : ReadRecord(valueType, item, setting.Scope, part, ["key"]);
            if (Read(keyType, Setting.Of(key, setting.Scope), part) is { } readKey && value != null)
                entries.Add((readKey, value));
        }
        return new DictionaryValue(typeof(Dictionary<,>).MakeGenericType(keyType, valueType), entries);
    }

    private static Value Collect(Type type, Type itemType, List<Value> items) =>
        type.IsArray || type.IsInterface ? new ArrayValue(itemType, items) : new ListValue(type, items);

    private static Type? ItemType(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericArguments() is [var item] && type.IsAssignableTo(typeof(System.Collections.IEnumerable)) ? item
        : null;

    private static Type? KeyType(Type type) =>
        type.IsGenericType && type.GetGenericArguments() is [var key, _] && type.IsAssignableTo(typeof(System.Collections.IEnumerable)) ? key : null;

    /// <summary>The type's own way to read a text.</summary>
    private static Func<string, object>? FindParser(Type type) => Parsers.GetOrAdd(type, static type =>
    {
        const BindingFlags flags = BindingFlags.Static | BindingFlags.Public;
        if (type.GetMethod("Parse", flags, [typeof(string)]) is { } plain && plain.ReturnType == type)
            return text => plain.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null)!;
        if (type.GetMethod("Parse", flags, [typeof(string), typeof(IFormatProvider)]) is { } withCulture)
            return text => withCulture.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text, CultureInfo.InvariantCulture], null)!;
        return null;
    });

    private static float[] Numbers(string text, int count)
    {
        float[] numbers = [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
            .Select(number => float.Parse(number, CultureInfo.InvariantCulture))];
        return numbers.Length == count ? numbers
            : numbers.Length == 1 ? [.. Enumerable.Repeat(numbers[0], count)]
            : throw new FormatException($"it takes {count} numbers");
    }

    private static string Describe(Type type) =>
        ItemType(type) is { } item && type != typeof(string) ? "list of " + Describe(item)
        : type.IsEnum ? $"{type.Name} ({string.Join(", ", Enum.GetNames(type).Take(12))})"
        : type.Name;

    private static string Suggestions(Type type) =>
        Member.Of(type).Values.Select(member => member.Name).ToArray() is { Length: > 0 } names ? $" (it has {string.Join(", ", names)})" : "";

    // Commas, and spaces before the next reference: names may have spaces of their own.
    [GeneratedRegex(@"\s*,\s*|\s+(?=[#@])")]
    private static partial Regex BetweenItems();
}
