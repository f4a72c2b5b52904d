import MaskedView from '@react-native-masked-view/masked-view';
import type { ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { gradientStyle } from './gradient';

interface Props {
  /** A CSS gradient. */
  image: string;
  style?: StyleProp<TextStyle>;
  /** Draws the text in the given style. */
  draw: (style: StyleProp<TextStyle>) => ReactElement;
}

/**
 * The style properties that place the text. They are applied to the view around it, and all others to the
 * text itself.
 */
const PLACE = new Set(
  `alignSelf bottom display end flex flexBasis flexGrow flexShrink height left margin marginBottom
  marginEnd marginHorizontal marginLeft marginRight marginStart marginTop marginVertical maxHeight
  maxWidth minHeight minWidth opacity position right start top transform width zIndex`.split(/\s+/),
);

function splitStyle(style: StyleProp<TextStyle>) {
  const entries = Object.entries(StyleSheet.flatten(style) ?? {});
  const part = (isPlace: boolean) =>
    Object.fromEntries(entries.filter(([name]) => PLACE.has(name) === isPlace));
  return { place: part(true) as ViewStyle, look: part(false) as TextStyle };
}

/**
 * Fills the letters of a text with a gradient. The text is drawn twice: once as the mask, and once
 * invisibly, to give the gradient its size and take the presses.
 */
export function TextGradient({ image, style, draw }: Props) {
  const { place, look } = splitStyle(style);
  return (
    <MaskedView style={place} maskElement={<View aria-hidden>{draw([look, styles.mask])}</View>}>
      <View style={gradientStyle(image)}>{draw([look, styles.unseen])}</View>
    </MaskedView>
  );
}

const styles = StyleSheet.create({
  // Only the mask's opacity matters, not its colour.
  mask: { color: 'black' },
  unseen: { color: 'transparent' },
});
