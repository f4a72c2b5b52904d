/** Names of what must never be written down: tokens, passwords, one-time codes. */
const SECRET_NAME = /token|passw|^pass$|authorization|cookie|secret|verif|(^|_)otp|^code$/i;

const isText = (value: unknown) => typeof value === 'string' || typeof value === 'number';

/** A copy of a record or list with every secret member hidden, however deep it lies. */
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
