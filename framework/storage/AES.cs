using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Core.Client.Encryption;

/// <summary>
/// Texts as Base64 of AES in CBC mode. The vector is part of the stored format: records of earlier builds are read with
/// it. A text of another key, or none at all, fails to decrypt.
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

    /// <returns>Nothing at all when the bytes cannot be decrypted.</returns>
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
