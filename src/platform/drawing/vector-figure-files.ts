/**
 * Shares files between the components that show them. Each file is loaded once, and `end` is called when the
 * last component lets go of it.
 */
export function sharedFiles<File>(load: (url: string) => Promise<File>, end: (file: File) => void) {
  const known = new Map<string, { file: Promise<File>; holders: number }>();

  return function hold(url: string) {
    const held = known.get(url) ?? { file: load(url), holders: 0 };
    held.holders += 1;
    known.set(url, held);
    return {
      file: held.file,
      letGo() {
        held.holders -= 1;
        if (held.holders) return;
        known.delete(url);
        held.file.then(end, () => {});
      },
    };
  };
}
