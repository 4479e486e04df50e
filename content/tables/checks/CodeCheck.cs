/*
 * Walks the row types by reflection, so a new enumeration field in a table is checked without any
 * change here.
 */
namespace Pip.Content;

/// <summary>A field typed as an enumeration holds only its codes, and so do the attributes of bonuses.</summary>
sealed class CodeCheck : TableCheck
{
    protected override void Check()
    {
        foreach (var table in Tables.All)
        {
            foreach (var field in table.RowType.GetFields().Where(field => !field.IsStatic))
            {
                // Arrays are judged by their elements; a generic element type is taken for a bonus
                // whose first type argument is the enumeration of its attributes.
                var type = field.FieldType.GetElementType() ?? field.FieldType;
                var attributes = type.IsGenericType ? type.GetGenericArguments()[0] : null;
                if (!type.IsEnum && attributes is null) continue;
                foreach (var cell in table.Rows.Select(row => Field(row, field.Name, field.GetValue(row)!)))
                {
                    if (attributes is null) cell.Code(type);
                    else cell.Entries("attribute:value", bonus => bonus[0].Code(attributes));
                }
            }
        }
    }
}
