namespace Quorvel.Pelliwick.Util;

using System.Reflection;

public static class ReflectionExtensions
{
    /// <summary>
    /// Fails when a class between the object's own and <typeparamref name="T"/> has a method of one of the names.
    /// </summary>
    public static void AssertForbiddenMethods<T>(this object thing, params string[] names)
    {
        const BindingFlags Every = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        if (names.Length == 0)
            return;
        for (var type = thing.GetType(); type is not null && type != typeof(T); type = type.BaseType)
        {
            var forbidden = type.GetMethods(Every)
                .FirstOrDefault(method => method.DeclaringType != typeof(T) && names.Contains(method.Name));
            if (forbidden is not null)
                throw new InvalidOperationException($"A classe '{type}' não pode ter um método com o nome '{forbidden.Name}'");
        }
    }
}
