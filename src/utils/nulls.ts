const holdsNull = (value: unknown): boolean =>
  value === null || (typeof value === 'object' && Object.values(value).some(holdsNull));

/**
 * Removes the nulls from a reply, however deeply they are nested. A screen then sees a missing field, for
 * which it has a default. In a list, the remaining items move up.
 *
 * `kept` names the members whose nulls mean something. "avatar" keeps the null of every member with that
 * name. "progress.*" keeps all nulls inside such a member.
 */
export const withoutNulls = <Value>(value: Value, kept: readonly string[] = []): Value =>
  // Most replies contain no nulls, and long ones take time to copy.
  holdsNull(value) ? copyWithout(value, kept) : value;

function copyWithout<Value>(value: Value, kept: readonly string[]): Value {
  if (value === null || typeof value !== 'object') return value;
  if (Array.isArray(value)) {
    return value.filter((item) => item !== null).map((item) => copyWithout(item, kept)) as Value;
  }
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name, member]) => member !== null || kept.includes(name))
      .map(([name, member]) => [
        name,
        kept.includes(`${name}.*`) ? member : copyWithout(member, kept),
      ]),
  ) as Value;
}
