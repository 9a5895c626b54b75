using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;

namespace Content;

/// <summary>
/// What a method, a type or a static field comes to: a print that is the same on every machine, and the members of this program that it names.
/// </summary>
sealed class Code
{
    const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    static readonly Dictionary<short, OpCode> Commands =
        typeof(OpCodes).GetFields().Select(f => (OpCode)f.GetValue(null)!).ToDictionary(c => c.Value);
    static readonly ConcurrentDictionary<MemberInfo, Code> Known = [];
    static readonly ConcurrentDictionary<Module, bool> Strangers = [];
    static readonly ConcurrentDictionary<Type, Dictionary<FieldInfo, (OpCode, object?)[]>> Beginnings = [];

    /// <summary>What things do in a running game says nothing about how they are stored.</summary>
    static readonly Type[] Alive = [typeof(Engine.Host), typeof(Engine.Node), typeof(Engine.Component), typeof(Engine.Log)];

    readonly StringBuilder _text = new();
    readonly List<MemberInfo> _names = [];
    readonly List<(MemberInfo?, MemberInfo)> _answers = [];

    public byte[] Print { get; }
    public IReadOnlyList<MemberInfo> Names => _names;

    /// <summary>
    /// Which methods of a type run when others of a base type or interface are called; null stands for calls out of bought libraries.
    /// </summary>
    public IReadOnlyList<(MemberInfo? Call, MemberInfo Method)> Answers => _answers;

    /// <param name="member">As <see cref="Definitions"/> gives it.</param>
    public static Code Of(MemberInfo member) => Known.GetOrAdd(member, static member => new(member));

    Code(MemberInfo member)
    {
        _text.Append(NameOf(member));
        switch (member)
        {
            case Type type: Read(type); break;
            case FieldInfo field: Read(Beginnings.GetOrAdd(field.DeclaringType!, BeginningsOf).GetValueOrDefault(field, [])); break;
            case MethodBase method: Read(method); break;
        }
        Print = SHA256.HashData(Encoding.UTF8.GetBytes(_text.ToString()));
        _text.Clear();
    }

    /// <summary>The member as it stands in the source, and all types that it is made with. Members of other people's libraries have none.</summary>
    public static IEnumerable<MemberInfo> Definitions(MemberInfo member)
    {
        if (member is Type { HasElementType: true } array) return Definitions(array.GetElementType()!);
        if (member is Type { IsGenericParameter: true } or Type { IsFunctionPointer: true }) return [];
        if (IsAlive(member as Type ?? member.DeclaringType)) return [];
        Type[] makings = member switch
        {
            Type type => type.GetGenericArguments(),
            MethodInfo { IsGenericMethod: true } method => method.GetGenericArguments(),
            _ => [],
        };
        var around = member is Type || member.DeclaringType == null ? [] : Definitions(member.DeclaringType);
        bool counts = IsOurs(member.Module) && member is Type or MethodBase or FieldInfo { IsStatic: true, IsLiteral: false }
            && member.DeclaringType is not { IsArray: true };
        return around.Concat(makings.SelectMany(Definitions)).Concat(counts ? [DefinitionOf(member)] : []);
    }

    static bool IsAlive(Type? type) => Alive.Any(alive => alive.IsAssignableFrom(type));

    static MemberInfo DefinitionOf(MemberInfo member) => member.Module.ResolveMember(member.MetadataToken)!;

    /// <summary>Bought libraries are signed, and their version says enough.</summary>
    static bool IsOurs(Module module) => !Strangers.GetOrAdd(module, m => m.Assembly.GetName().GetPublicKeyToken() is { Length: > 0 });

    void Read(Type type)
    {
        Name(type.BaseType);
        foreach (var field in type.GetFields(Own).Where(f => !f.IsStatic)) _text.Append(field);
        if (type.TypeInitializer is { } first && !type.Attributes.HasFlag(TypeAttributes.BeforeFieldInit)) Name(first);
        foreach (var method in type.GetMethods(Own).Where(m => m.IsVirtual && !m.IsAbstract)) Answer(method.GetBaseDefinition(), method);
        if (type.IsInterface) return;
        foreach (var (asked, methods) in type.GetInterfaces().Select(type.GetInterfaceMap).Select(map => (map.InterfaceMethods, map.TargetMethods)))
            for (int i = 0; i < asked.Length; i++) Answer(asked[i], methods[i]);
    }

    void Answer(MethodInfo call, MethodInfo? method)
    {
        if (method == null || method == call || !IsOurs(method.Module) || IsOfRecord(method) || method.Name == "Finalize") return;
        _answers.Add((IsOurs(call.Module) ? DefinitionOf(call) : null, DefinitionOf(method)));
    }

    /// <summary>What the compiler gives every record: the fields tell as much.</summary>
    static bool IsOfRecord(MethodInfo method) =>
        method.Name is "ToString" or "PrintMembers" or "Equals" or "GetHashCode" && method.IsDefined(typeof(CompilerGeneratedAttribute));

    void Read(MethodBase method)
    {
        if (method.GetMethodBody() is not { } body) return;
        foreach (var local in body.LocalVariables) _text.Append(NameOf(local.LocalType));
        foreach (var clause in body.ExceptionHandlingClauses) _text.Append(clause);
        Read(StepsOf(method));
    }

    void Read(IEnumerable<(OpCode, object?)> steps)
    {
        foreach (var (command, on) in steps)
        {
            _text.Append(command.Value).Append(' ');
            if (on is MemberInfo member) Name(member);
            else _text.Append(on).Append('\n');
        }
    }

    void Name(MemberInfo? member)
    {
        if (member == null) return;
        _text.Append(NameOf(member)).Append('\n');
        _names.AddRange(Definitions(member));
        if (member is MethodInfo { IsVirtual: true } method) _names.AddRange(Definitions(method.GetBaseDefinition()));
    }

    /// <summary>The compiler numbers what it names itself by all that stands before it in a class: the numbers say nothing.</summary>
    static string NameOf(MemberInfo member)
    {
        string name = $"{member.DeclaringType} {member}";
        if (!IsOurs(member.Module)) name += member.Module.Assembly.GetName().Version;
        return name.Contains('<') && !name.Contains("<Private") ? string.Concat(name.Where(c => !char.IsDigit(c))) : name;
    }

    /// <summary>How each static field gets its first value. The initialiser of a class does one after the other.</summary>
    static Dictionary<FieldInfo, (OpCode, object?)[]> BeginningsOf(Type type)
    {
        var all = new Dictionary<FieldInfo, (OpCode, object?)[]>();
        if (type.TypeInitializer is not { } initializer || !type.Attributes.HasFlag(TypeAttributes.BeforeFieldInit)) return all;
        var steps = new List<(OpCode, object?)>();
        foreach (var step in StepsOf(initializer))
        {
            steps.Add(step);
            if (step.Command != OpCodes.Stsfld || step.On is not FieldInfo field || field.DeclaringType != type) continue;
            all[field] = [.. steps];
            if (steps.Count > 1) steps.Clear();
        }
        return all;
    }

    static IEnumerable<(OpCode Command, object? On)> StepsOf(MethodBase method)
    {
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        Type[] typeMakings = method.DeclaringType?.GetGenericArguments() ?? [], makings = method.IsGenericMethod ? method.GetGenericArguments() : [];
        for (int at = 0; at < code.Length;)
        {
            var command = Commands[code[at] == 0xFE ? (short)(0xFE00 | code[at + 1]) : code[at]];
            at += command.Size;
            int token = at + 4 <= code.Length ? BitConverter.ToInt32(code, at) : 0;
            int length = command.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * token,
                _ => 4,
            };
            yield return (command, command.OperandType switch
            {
                OperandType.InlineNone => null,
                OperandType.InlineString => Said(method.Module, token),
                OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineTok or OperandType.InlineType =>
                    method.Module.ResolveMember(token, typeMakings, makings),
                OperandType.InlineSig => Convert.ToHexString(method.Module.ResolveSignature(token)),
                _ => Convert.ToHexString(code, at, length),
            });
            at += length;
        }
    }

    /// <summary>A text; and if it is the name of a file within the library, also what that holds.</summary>
    static string Said(Module module, int token)
    {
        string text = module.ResolveString(token);
        if (!module.Assembly.GetManifestResourceNames().Contains(text)) return text;
        using var file = module.Assembly.GetManifestResourceStream(text)!;
        return text + Convert.ToHexString(SHA256.HashData(file));
    }
}
