const isName = (piece: string) => piece.startsWith(':');

/** How many pieces of a path are parameters, such as `:id`. */
export const countNames = (pieces: string[]) => pieces.filter(isName).length;

/** The parameters in an address that matches the path, or undefined if it doesn't match. */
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
