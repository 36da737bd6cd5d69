/*
 * Pairs encryption with its reverse, for texts and for bytes, under one key.
 */
namespace Core.Client.Encryption;

public interface IEncryptor
{
    string Key { get; }

    string Encrypt(string input);

    string Decrypt(string input);

    byte[] Encrypt(byte[] input);

    byte[] Decrypt(byte[] input);
}
