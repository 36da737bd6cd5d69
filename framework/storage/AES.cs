using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Core.Client.Encryption;

/// <summary>
/// Encrypts texts with AES in CBC mode and writes them as Base64. The initialization vector must never change, because stored
/// saves are read with it. A text encrypted with another key fails to decrypt.
/// </summary>
public sealed class AES(string key) : IEncryptor
{
    private static readonly byte[] Iv = new byte[16];

    private readonly byte[] _key = Encoding.ASCII.GetBytes(key);

    public string Key { get; } = key;

    public string Encrypt(string input) => Convert.ToBase64String(Encrypt(Encoding.UTF8.GetBytes(input)));

    public string Decrypt(string input)
    {
        using Aes cipher = CreateCipher();
        return Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromBase64String(input), Iv));
    }

    public byte[] Encrypt(byte[] input)
    {
        using Aes cipher = CreateCipher();
        return cipher.EncryptCbc(input, Iv);
    }

    /// <summary>Decrypts bytes.</summary>
    /// <returns>An empty array when that isn't possible.</returns>
    public byte[] Decrypt(byte[] input)
    {
        using Aes cipher = CreateCipher();
        try
        {
            return cipher.DecryptCbc(input, Iv);
        }
        catch (CryptographicException error)
        {
            Log.Error($"error :: aes cipher bytes length = {input.Length}");
            Log.Error(error.Message);
            return [];
        }
    }

    private Aes CreateCipher()
    {
        var cipher = Aes.Create();
        cipher.Key = _key;
        return cipher;
    }
}
