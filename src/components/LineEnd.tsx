import { View } from 'react-native';

/** Far less than a pixel, but more than phones lose by rounding. In browsers, it counts as 0. */
const SPARE = 0.01;

/**
 * An invisible view after the last one in a row that wraps, if the row is only as wide as its content, like
 * the words in a chat bubble. Phones may round the width of such a row down. Then this view wraps, and not
 * the last word. `gap` is the row's `columnGap`, which this view takes back. The row must have no `rowGap`,
 * which would make it higher then: give the words a `marginTop`, and take it back from the row.
 */
export const LineEnd = ({ gap = 0 }: { gap?: number }) => (
  <View style={{ width: SPARE, marginLeft: -gap }} />
);
