namespace Pip.Content;

/// <summary>Hands over the templates and pieces of <c>game/unused/</c>, under paths like those of the rest.</summary>
sealed class UnusedTemplateMaker : TemplateMaker
{
    protected override string Folder => "unused";
}
