namespace Velk.Pool;

public enum PoolInflationType
{
    INCREMENT = 0,
    DOUBLE = 1,
}
