using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace Content;

/// <summary>
/// Tells whether work would still do the same: a print of all code that it can reach and of the values that it holds. What it never calls may
/// change as it likes, even in the same class. Types that are only found by asking for them (reflection) must be among what it holds.
/// </summary>
sealed class WorkPrint
{
    readonly HashSet<MemberInfo> _reached = [];
    readonly Queue<MemberInfo> _next = [];

    /// <summary>Methods of types at hand that nobody has called yet, by the method of a base type or interface for which they stand.</summary>
    readonly Dictionary<MemberInfo, List<MemberInfo>> _waiting = [];
    readonly Dictionary<object, int> _held = new(ReferenceEqualityComparer.Instance);
    readonly IncrementalHash _hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);

    public static string Of(params object?[] work)
    {
        var print = new WorkPrint();
        foreach (object? one in work) print.Hold(one);
        while (print._next.TryDequeue(out var member))
        {
            var code = Code.Of(member);
            print._hash.AppendData(code.Print);
            foreach (var name in code.Names) print.Reach(name);
            foreach (var (call, method) in code.Answers)
                if (call == null || print._reached.Contains(call)) print.Reach(method);
                else if (!print._waiting.TryAdd(call, [method])) print._waiting[call].Add(method);
        }
        return Convert.ToHexStringLower(print._hash.GetHashAndReset())[..32];
    }

    void Reach(MemberInfo member)
    {
        if (!_reached.Add(member)) return;
        _next.Enqueue(member);
        if (_waiting.Remove(member, out var answers)) foreach (var answer in answers) Reach(answer);
    }

    void Hold(object? value)
    {
        switch (value)
        {
            case null:
                Put("-");
                return;
            case string or Enum or decimal:
                Put($"{value.GetType()} {value}");
                return;
            case nint or nuint or Pointer:
                throw new InvalidOperationException("Work that is kept must not hold what lies outside of this process's own memory.");
            case IFormattable number when value.GetType().IsPrimitive:
                Put(number.ToString(null, CultureInfo.InvariantCulture));
                return;
            case MemberInfo member:
                Put(member.ToString()!);
                foreach (var one in Code.Definitions(member)) Reach(one);
                return;
            case bool or char:
                Put(value.ToString()!);
                return;
        }
        var type = value.GetType();
        if (!type.IsValueType && !_held.TryAdd(value, _held.Count))
        {
            Put($"again {_held[value]}");
            return;
        }
        if (value is Delegate work)
        {
            foreach (var one in work.GetInvocationList())
            {
                foreach (var member in Code.Definitions(one.Method)) Reach(member);
                Hold(one.Target);
            }
            return;
        }
        foreach (var one in Code.Definitions(type)) Reach(one);
        if (value is IEnumerable all && type.Namespace!.StartsWith("System.Collections") || value is Array)
        {
            foreach (object? one in (IEnumerable)value) Hold(one);
            Put(".");
        }
        else for (var kind = type; kind != null; kind = kind.BaseType)
            foreach (var field in kind.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                Hold(field.GetValue(value));
    }

    void Put(string text) => _hash.AppendData(Encoding.UTF8.GetBytes(text + '\n'));
}
