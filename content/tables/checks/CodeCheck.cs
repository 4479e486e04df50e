namespace Pip.Content;

/// <summary>A field typed as an enumeration holds only its codes.</summary>
sealed class CodeCheck : TableCheck
{
    protected override void Check()
    {
        foreach (var table in Tables.All)
        {
            foreach (var field in table.RowType.GetFields())
            {
                var type = field.FieldType.GetElementType() ?? field.FieldType;
                if (!type.IsEnum) continue;
                foreach (var row in table.Rows) Field(row, field.Name, field.GetValue(row)!).Code(type);
            }
        }
    }
}
