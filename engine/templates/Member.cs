using System.Collections.Concurrent;
using System.Reflection;

namespace Lantern;

/// <summary>A field or property that authors can set.</summary>
internal sealed class Member
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private static readonly ConcurrentDictionary<Type, Dictionary<string, Member>> Known = new();

    private readonly MemberInfo _member;

    private Member(MemberInfo member)
    {
        _member = member;
        Type = member is FieldInfo asField ? asField.FieldType : ((PropertyInfo)member).PropertyType;
    }

    public string Name => _member.Name;
    public Type Type { get; }

    /// <summary>Marked as designer-set or in a record, not optional, and of a type that may not be null.</summary>
    private bool IsRequired
    {
        get
        {
            bool isOptional = _member.GetCustomAttribute<AuthoredAttribute>()?.Optional ?? _member.DeclaringType!.IsAssignableTo(typeof(Component));
            if (isOptional || Type.IsValueType)
                return false;
            var nullability = new NullabilityInfoContext();
            return (_member is FieldInfo asField ? nullability.Create(asField) : nullability.Create((PropertyInfo)_member)).ReadState == NullabilityState.NotNull;
        }
    }

    public bool IsDefined(Type attribute) => _member.IsDefined(attribute);

    public object? Get(object target) => _member is FieldInfo asField ? asField.GetValue(target) : ((PropertyInfo)_member).GetValue(target);

    public void Set(object target, object? value)
    {
        if (_member is FieldInfo asField)
            asField.SetValue(target, value);
        else
            ((PropertyInfo)_member).SetValue(target, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    /// <summary>The form in which names are compared: closeButton, CloseButton and _closeButton are one.</summary>
    public static string Key(string name) => name.TrimStart('_').ToLowerInvariant();

    /// <summary>
    /// The members of a type by <see cref="Key"/>. What is marked as designer-set counts on every type. Beyond that, components of the
    /// engine and plain records offer what is public and can be set.
    /// </summary>
    public static IReadOnlyDictionary<string, Member> Of(Type type) => Known.GetOrAdd(type, static type =>
    {
        var members = new Dictionary<string, Member>();
        for (Type? declaring = type; declaring != null && declaring != typeof(object); declaring = declaring.BaseType)
        {
            bool isOpen = declaring.Assembly == typeof(Component).Assembly || !declaring.IsAssignableTo(typeof(Component));
            var here = declaring.GetFields(Declared).Cast<MemberInfo>().Concat(declaring.GetProperties(Declared))
                .Where(member => !member.Name.StartsWith('<'));
            // The marked ones first: of a marked field and a property around it, the field is meant.
            foreach (MemberInfo member in here.OrderBy(member => member.IsDefined(typeof(AuthoredAttribute)) ? 0 : 1))
            {
                if (member.IsDefined(typeof(AuthoredAttribute)) || isOpen && IsPublic(member))
                    members.TryAdd(Key(member.Name), new Member(member));
            }
        }
        return members;
    });

    /// <summary>The required members of a type whose <see cref="Key"/> isn't among those that are set.</summary>
    public static IEnumerable<string> Missing(Type type, IEnumerable<string> set)
    {
        object? sample = null;
        // What the class itself fills in is not missing.
        return Of(type).ExceptBy(set, member => member.Key).Select(member => member.Value)
            .Where(member => member.IsRequired && member.Get(sample ??= Activator.CreateInstance(type, nonPublic: true)!) == null).Select(member => member.Name);
    }

    /// <summary>The event that an attribute such as onClick binds to.</summary>
    public static Member? Signal(Type type, string attribute)
    {
        if (!attribute.StartsWith("on", StringComparison.Ordinal))
            return null;
        string stem = Key(attribute[2..]);
        return Of(type).FirstOrDefault(member => IsSignal(member.Value.Type) && member.Key.StartsWith(stem, StringComparison.Ordinal)).Value;
    }

    public static bool IsSignal(Type type) =>
        type == typeof(Signal) || type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Signal<>);

    private static bool IsPublic(MemberInfo member) => member switch
    {
        FieldInfo variable => variable is { IsPublic: true, IsInitOnly: false },
        PropertyInfo property => property.GetIndexParameters().Length == 0
            && (property.GetSetMethod() != null || IsSignal(property.PropertyType) && property.GetGetMethod() != null),
        _ => false,
    };
}
