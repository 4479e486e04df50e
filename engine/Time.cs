namespace Pip.Engine;

public static class Time;
