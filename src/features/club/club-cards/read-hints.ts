/** A list that came as JSON text. What can't be read counts as none. */
export function readHints<Hint>(text?: string): Hint[] | undefined {
  try {
    const hints: unknown = JSON.parse(text ?? '');
    return Array.isArray(hints)
      ? hints.filter((hint) => hint && typeof hint === 'object')
      : undefined;
  } catch {
    return undefined;
  }
}
