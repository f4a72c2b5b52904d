/** Matches the names of values that must never be logged: tokens, passwords and one-time codes. */
const SECRET_NAME = /token|passw|^pass$|authorization|cookie|secret|verif|(^|_)otp|^code$/i;

const isText = (value: unknown) => typeof value === 'string' || typeof value === 'number';

/** Copies a record or a list, and hides every secret in it, however deeply it is nested. */
export function hideSecrets(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(hideSecrets);
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [
      name,
      SECRET_NAME.test(name) && isText(member) ? '•••' : hideSecrets(member),
    ]),
  );
}
