/** A bar that fills to a percentage. */
export function Process(_props: { data: { progress: number } }) {
  return null;
}
