/** A heading, and what stands under it. */
export interface Hint {
  title: string;
  /** Absent where it is no list. */
  texts?: string[];
}

const toText = (value: unknown) => (typeof value === 'string' ? value : '');

/** Hints come as JSON text; their texts stand in a field of many names. What can't be read is none. */
export function readHints(json: string | undefined, field: 'content' | 'questions') {
  try {
    const list: unknown = JSON.parse(json ?? '');
    if (!Array.isArray(list)) return undefined;
    const hints = list.filter((hint) => hint && typeof hint === 'object');
    return hints.map((hint): Hint => {
      const texts: unknown = hint[field];
      return {
        title: toText(hint.title),
        texts: Array.isArray(texts) ? texts.map(toText).filter(Boolean) : undefined,
      };
    });
  } catch {
    return undefined;
  }
}
