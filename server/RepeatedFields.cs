using Google.Protobuf.Collections;

namespace Server;

internal static class RepeatedFields
{
    public static void RemoveAll<T>(this RepeatedField<T> list, Predicate<T> unwanted)
    {
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (unwanted(list[i]))
                list.RemoveAt(i);
        }
    }
}
