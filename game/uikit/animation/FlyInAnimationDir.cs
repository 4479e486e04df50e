namespace Zolm.Logic.Ui;

public enum FlyInAnimationDir
{
    TopToBottom,
    BottomToTop,
    RightToLeft,
    LeftToRight,
}
