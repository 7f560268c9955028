using System.Security.Cryptography;
using System.Text;
using Org.BouncyCastle.Crypto;
using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Paddings;
using Org.BouncyCastle.Crypto.Parameters;

namespace OrvClient.Utils;

/// <summary>
/// Keeps the local files from being read or edited by hand. Enciphered bytes are a salt, an
/// initialisation vector and the cipher text, of 32-byte blocks each.
/// </summary>
public static class Crypto
{
    private const int Keysize = 256;
    private const int BlockSize = Keysize / 8;
    private const int DerivationIterations = 1000;

    public static byte[] Encrypt(byte[] plainBytes, string passPhrase)
    {
        var salt = RandomNumberGenerator.GetBytes(BlockSize);
        var vector = RandomNumberGenerator.GetBytes(BlockSize);
        return [.. salt, .. vector, .. Process(forEncryption: true, plainBytes, passPhrase, salt, vector)];
    }

    /// <summary>Throws when the bytes are damaged or were made under another pass phrase.</summary>
    public static byte[] Decrypt(byte[] cipherBytes, string passPhrase)
    {
        if (cipherBytes.Length <= 2 * BlockSize || cipherBytes.Length % BlockSize != 0)
            throw new CryptographicException($"{cipherBytes.Length} bytes can't be an enciphered file.");

        return Process(forEncryption: false, cipherBytes[(2 * BlockSize)..], passPhrase, cipherBytes[..BlockSize], cipherBytes[BlockSize..(2 * BlockSize)]);
    }

    private static byte[] Process(bool forEncryption, byte[] bytes, string passPhrase, byte[] salt, byte[] vector)
    {
        // The framework's own cipher only has blocks of 128 bits.
        var cipher = new PaddedBufferedBlockCipher(new CbcBlockCipher(new RijndaelEngine(Keysize)), new Pkcs7Padding());
        var password = Encoding.UTF8.GetBytes(SavePhrases.Prefix + passPhrase);
        var key = Rfc2898DeriveBytes.Pbkdf2(password, salt, DerivationIterations, HashAlgorithmName.SHA1, BlockSize);
        cipher.Init(forEncryption, new ParametersWithIV(new KeyParameter(key), vector));
        try
        {
            return cipher.DoFinal(bytes);
        }
        catch (InvalidCipherTextException exception)
        {
            throw new CryptographicException("Wrong pass phrase or damaged bytes.", exception);
        }
    }
}
