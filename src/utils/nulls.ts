const holdsNull = (value: unknown): boolean =>
  value === null || (typeof value === 'object' && Object.values(value).some(holdsNull));

/**
 * A reply without its nulls, however deep they lie: to a screen a null is then a missing
 * field, which defaults catch. Lists close up.
 *
 * `kept` names the nulls that mean something. "avatar" keeps the null of each member of that name;
 * "progress.*" leaves all that is inside such a member as it came.
 */
export const withoutNulls = <Value>(value: Value, kept: readonly string[] = []): Value =>
  // Most replies hold none, and some are long.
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
