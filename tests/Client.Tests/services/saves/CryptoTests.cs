using System.Security.Cryptography;
using OrvClient.Utils;

namespace Client.Tests.Services.Saves;

public class CryptoTests
{
    [Theory]
    [InlineData(0, 96)]
    [InlineData(31, 96)]
    [InlineData(32, 128)]
    public void Bytes_come_back_from_whole_blocks(int length, int expected)
    {
        var plain = RandomNumberGenerator.GetBytes(length);

        var first = Crypto.Encrypt(plain, "señal");
        var second = Crypto.Encrypt(plain, "señal");

        Assert.Equal(expected, first.Length);
        Assert.NotEqual(first, second);
        Assert.Equal(plain, Crypto.Decrypt(first, "señal"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(64)]
    [InlineData(95)]
    [InlineData(96)]
    public void Damaged_bytes_are_refused(int length)
    {
        // Cut to 96, the text ends in zeros, which is no padding.
        var cut = Crypto.Encrypt(new byte[40], "one")[..length];

        Assert.ThrowsAny<CryptographicException>(() => Crypto.Decrypt(cut, "one"));
    }
}
