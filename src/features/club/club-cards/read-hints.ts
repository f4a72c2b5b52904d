/** A title, and the texts below it. */
export interface Hint {
  title: string;
  /** Absent if the JSON contains no list of texts. */
  texts?: string[];
}

const toText = (value: unknown) => (typeof value === 'string' ? value : '');

/**
 * Reads hints from JSON. `field` is the property that contains their texts. Returns undefined if the JSON
 * can't be read.
 */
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
