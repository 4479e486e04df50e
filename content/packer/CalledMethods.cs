/*
 * Finds the called methods by reading the assembly's file as raw metadata, without resolving
 * anything through reflection. In walks every method body with CallsIn, which gives the handles
 * that the instructions carry. A handle may be a method's definition or only a reference to it, so
 * In then traces generic references back to their definitions, with GenericType for the types.
 * What comes out are tokens, which mean something only within this assembly.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;

namespace Pip.Content;

/// <summary>Reads in an assembly's code which of its own methods that calls, or hands on as a delegate.</summary>
static class CalledMethods
{
    /// <summary>
    /// An instruction's value is a signed 16-bit number, negative for those of two bytes, so it
    /// goes through ushort: ceq becomes 0xFE01, the same key that CallsIn puts together from the
    /// bytes FE 01.
    /// </summary>
    static readonly Dictionary<int, OperandType> Operands = typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => (int)(ushort)code.Value, code => code.OperandType);

    /// <summary>Their metadata tokens. A method that only calls itself is not among them, unless it is generic.</summary>
    public static HashSet<int> In(Assembly assembly)
    {
        // The reader must stay open until the result is built, as the metadata and the bodies are
        // read from it.
        using var file = new PEReader(File.OpenRead(assembly.Location));
        var data = file.GetMetadataReader();
        HashSet<EntityHandle> called = [];
        foreach (var caller in data.MethodDefinitions)
        {
            // An address of 0 means that the method has no body, as an abstract one.
            var address = data.GetMethodDefinition(caller).RelativeVirtualAddress;
            if (address != 0) called.UnionWith(CallsIn(file.GetMethodBody(address).GetILReader()).Where(callee => callee != caller));
        }

        // A generic method, and any method of a generic type, is called through a reference that tells the types.
        for (var row = 1; row <= data.GetTableRowCount(TableIndex.MethodSpec); row++)
            called.Add(data.GetMethodSpecification(MetadataTokens.MethodSpecificationHandle(row)).Method);
        // Compared by handle: the reference's signature still speaks of the type's parameters, not
        // of the types put in, and so can equal that of the definition.
        var ofGenericTypes = data.MemberReferences.Select(data.GetMemberReference)
            .Select(callee => (GenericType(data, callee.Parent), callee.Name, callee.Signature)).ToHashSet();

        return [.. data.MethodDefinitions.Where(IsCalled).Select(method => MetadataTokens.GetToken(method))];

        bool IsCalled(MethodDefinitionHandle handle)
        {
            var method = data.GetMethodDefinition(handle);
            return called.Contains(handle) || ofGenericTypes.Contains((method.GetDeclaringType(), method.Name, method.Signature));
        }
    }

    static List<EntityHandle> CallsIn(BlobReader code)
    {
        List<EntityHandle> calls = [];
        while (code.RemainingBytes > 0)
        {
            int operation = code.ReadByte();
            if (operation == 0xFE) operation = operation << 8 | code.ReadByte();
            var operand = Operands[operation];
            // A switch holds a count and then that many targets of 4 bytes: with 3 targets, 4
            // bytes are read and 12 skipped.
            if (operand == OperandType.InlineMethod) calls.Add((EntityHandle)MetadataTokens.Handle(code.ReadInt32()));
            else if (operand == OperandType.InlineSwitch) code.ReadBytes(4 * code.ReadInt32());
            else code.Offset += SizeOf(operand);
        }
        return calls;
    }

    /// <summary>
    /// A wrong size would make the walk take operand bytes for instructions. The rest take 4,
    /// ShortInlineR among them, which is a 4-byte float.
    /// </summary>
    static int SizeOf(OperandType operand) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        _ => 4,
    };

    /// <summary>
    /// Gives the generic type behind a constructed one, or the default handle, which equals no
    /// method's declaring type, for any other parent.
    /// </summary>
    static EntityHandle GenericType(MetadataReader data, EntityHandle type)
    {
        if (type.Kind != HandleKind.TypeSpecification) return default;
        var signature = data.GetBlobReader(data.GetTypeSpecification((TypeSpecificationHandle)type).Signature);
        if (signature.ReadSignatureTypeCode() != SignatureTypeCode.GenericTypeInstance) return default;
        signature.ReadByte(); // class or struct
        return signature.ReadTypeHandle();
    }
}
