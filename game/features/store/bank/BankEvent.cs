/*
 * Groups the bank's pooled events under one base type.
 */
namespace Veltrane;

public abstract class BankEvent : PooledEvent;
