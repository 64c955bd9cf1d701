/*
 * Hashes a text as UTF-8, so that login requests can carry a nonce's digest.
 */
using System.Security.Cryptography;
using System.Text;

namespace Core.Auth;

public static class HashingHelper
{
    /// <summary>64 small hexadecimal digits.</summary>
    public static string CreateSHA256Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
