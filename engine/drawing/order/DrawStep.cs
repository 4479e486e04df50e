namespace Pip.Engine;

/// <summary>One thing that the draw order meets on its way through the scene, with all that it would have to look up there.</summary>
readonly record struct DrawStep(DrawStep.Kinds Kind, Component? Component = null)
{
    public enum Kinds : byte
    {
        /// <summary>What the steps up to the matching <see cref="Leave"/> set holds for that stretch alone.</summary>
        Enter,
        Leave,
        Layer,
        Scope,
        Canvas,
        DepthGroup,
        Mask,
        Image,
        Masked,
        OtherVisual,
        TouchArea,
    }

    public Transform? Transform { get; } = Component?.Transform;

    /// <summary>Of <see cref="Kinds.Layer"/>: the object's own.</summary>
    public byte Layer { get; init; }

    /// <summary>Of what is drawn or touched; none follows the canvas above.</summary>
    public SortingLayer? SortingLayer { get; init; }

    public int? SortingOrder { get; init; }

    /// <param name="component">What is drawn or touched.</param>
    /// <param name="orderOf">The visual whose place in the order it takes.</param>
    public static DrawStep Showing(Component component, Visual? orderOf)
    {
        var kind = component switch
        {
            Visual { InsideMaskOnly: true } => Kinds.Masked,
            Image => Kinds.Image,
            Visual => Kinds.OtherVisual,
            _ => Kinds.TouchArea,
        };
        return new DrawStep(kind, component) { SortingLayer = orderOf?.SortingLayer, SortingOrder = orderOf?.SortingOrder };
    }
}
