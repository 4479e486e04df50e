using System.Reflection;

namespace Pip.Content;

/// <summary>The channel properties have names that the game knows, and hold no secrets: every player can read these files.</summary>
sealed class PropertyCheck : TableCheck
{
    const BindingFlags Constants = BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    static readonly string[] Secrets =
    [
        GameChannelPropertyConf.ToponSdkKeyProd,
        GameChannelPropertyQuorvexConf.QuorvexClientSecretTest,
        GameChannelPropertyQuorvexConf.QuorvexClientSecretProd,
    ];

    protected override void Check()
    {
        NeedRows<GameChannelPropertyCenterConf>(GameChannelPropertyConf.LoginServerURL);
        foreach (var property in Tables.All.SelectMany(table => table.Rows).OfType<GameChannelPropertyConf>())
        {
            var isKnown = property.GetType().GetField(property.Name, Constants) is not null;
            Field(property, nameof(property.Name), property.Name).Holds(isKnown, "is no property of this channel");
            Field(property, nameof(property.StringValue), property.StringValue)
                .Holds(property.StringValue == "" || !Secrets.Contains(property.Name), "a secret must not be shipped");
        }
    }
}
