using System.Buffers.Text;
using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Text;
using Engine;
using Newtonsoft.Json.Linq;

namespace Core.Client.Configs.Sheets;

/// <summary>Reads spreadsheets from the online service, with the key of a service account.</summary>
public sealed class SheetsService : ISheetsSource
{
    private const string Scope = "https://www.googleapis.com/auth/spreadsheets.readonly";
    private const int TokenLifetime = 3600; // seconds

    private readonly HttpClient _client;

    /// <param name="key">The contents of the key file.</param>
    public SheetsService(string key, string address)
    {
        _client = new HttpClient { BaseAddress = Safe(address), Timeout = TimeSpan.FromSeconds(30) };
        try
        {
            _client.DefaultRequestHeaders.Authorization = new AuthenticationHeaderValue("Bearer", GetToken(JObject.Parse(key)));
        }
        catch
        {
            _client.Dispose();
            throw;
        }
    }

    public IReadOnlyList<string> GetTabs(string spreadsheetId) =>
        [.. Get($"v4/spreadsheets/{Uri.EscapeDataString(spreadsheetId)}?fields=sheets.properties.title")["sheets"]!
            .Select(sheet => (string)sheet["properties"]!["title"]!)];

    public List<List<string>> GetValues(string spreadsheetId, string tab)
    {
        string cells = $"v4/spreadsheets/{Uri.EscapeDataString(spreadsheetId)}/values/{Uri.EscapeDataString(tab)}";
        JObject answer = Get($"{cells}?majorDimension=ROWS");
        return [.. (answer["values"] ?? new JArray()).Select(row => row.Select(cell => (string?)cell ?? "").ToList())];
    }

    public void Dispose() => _client.Dispose();

    /// <summary>Checks an address: keys and tokens may only be sent encrypted, except to this computer itself.</summary>
    private static Uri Safe(string address)
    {
        var uri = new Uri(address);
        return uri.Scheme == Uri.UriSchemeHttps || uri.IsLoopback ? uri : throw new InvalidDataException($"{address} is not encrypted");
    }

    private string GetToken(JObject key)
    {
        string account = (string?)key["client_email"] ?? throw new InvalidDataException("the key file names no client_email");
        Uri server = Safe((string?)key["token_uri"] ?? "https://oauth2.googleapis.com/token");
        long now = new DateTimeOffset(Clock.UtcNow).ToUnixTimeSeconds();
        string claims = new JObject
        {
            ["iss"] = account,
            ["sub"] = account,
            ["scope"] = Scope,
            ["aud"] = server.AbsoluteUri,
            ["iat"] = now,
            ["exp"] = now + TokenLifetime,
        }.ToString(Newtonsoft.Json.Formatting.None);
        string signed = $"{Encode("""{"alg":"RS256","typ":"JWT"}""")}.{Encode(claims)}";
        using var rsa = RSA.Create();
        rsa.ImportFromPem((string?)key["private_key"] ?? throw new InvalidDataException("the key file holds no private_key"));
        byte[] signature = rsa.SignData(Encoding.UTF8.GetBytes(signed), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        using var request = new HttpRequestMessage(HttpMethod.Post, server)
        {
            Content = new FormUrlEncodedContent(
            [
                new("grant_type", "urn:ietf:params:oauth:grant-type:jwt-bearer"),
                new("assertion", $"{signed}.{Base64Url.EncodeToString(signature)}"),
            ]),
        };
        return (string?)Send(request)["access_token"] ?? throw new InvalidDataException("the service gave no token");
    }

    private static string Encode(string text) => Base64Url.EncodeToString(Encoding.UTF8.GetBytes(text));

    private JObject Get(string path)
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, path);
        return Send(request);
    }

    private JObject Send(HttpRequestMessage request)
    {
        using HttpResponseMessage response = _client.Send(request);
        response.EnsureSuccessStatusCode();
        using var reader = new StreamReader(response.Content.ReadAsStream(), Encoding.UTF8);
        return JObject.Parse(reader.ReadToEnd());
    }
}
