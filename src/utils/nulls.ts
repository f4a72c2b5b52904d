/**
 * A copy of a reply without its nulls, however deep they lie: to a screen a null is then a missing
 * field, which defaults catch. Lists close up.
 *
 * `kept` names the nulls that mean something. "avatar" keeps the null of each member of that name;
 * "progress.*" leaves all that is inside such a member as it came.
 */
export function withoutNulls<Value>(value: Value, kept: readonly string[] = []): Value {
  if (value === null || typeof value !== 'object') return value;
  if (Array.isArray(value)) {
    return value.filter((item) => item !== null).map((item) => withoutNulls(item, kept)) as Value;
  }
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name, member]) => member !== null || kept.includes(name))
      .map(([name, member]) => [
        name,
        kept.includes(`${name}.*`) ? member : withoutNulls(member, kept),
      ]),
  ) as Value;
}
