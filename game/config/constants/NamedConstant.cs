namespace zolm.confapi;

/// <summary>A row that holds one constant, in the field of its type.</summary>
public abstract class NamedConstant : KeyAbleConf<string>
{
    public string Name = "";
    public string StringValue = "";
    public int IntValue;
    public float FloatValue;
    public string[] StringArrayValue = [];

    /// <summary>A remark for those who edit the table.</summary>
    public string Description = "";

    public override string GetConfKey() => Name;
}
