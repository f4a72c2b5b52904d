const isName = (piece: string) => piece.startsWith(':');

/** How many pieces of a path take any name in their place. */
export const countNames = (pieces: string[]) => pieces.filter(isName).length;

/** The named pieces of an address that is like the path; nothing where it isn't. */
export function matchPath(pieces: string[], asked: string[]) {
  if (pieces.length !== asked.length) return undefined;
  const params: Record<string, string> = {};
  const isMatch = pieces.every((piece, index) => {
    const value = asked[index] ?? '';
    if (isName(piece)) params[piece.slice(1)] = value;
    return isName(piece) ? value : piece === value;
  });
  return isMatch ? params : undefined;
}
