namespace OrvClient.Utils;

public static class RandomExtension
{
    public static void Shuffle<T>(this Random random, T[] array)
    {
        for (var n = array.Length; n > 1; n--)
        {
            var k = random.Next(n);
            (array[n - 1], array[k]) = (array[k], array[n - 1]);
        }
    }
}
