import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';

interface Props {
  source: ImageSourcePropType;
  /** How far the picture reaches below its parent, in points. */
  overhang?: number;
}

/** A dark picture behind the top of a screen, with the light status bar that it needs. */
export function NightSky({ source, overhang = 0 }: Props) {
  return (
    <View style={[StyleSheet.absoluteFill, { bottom: -overhang }]} aria-hidden>
      {useIsFocused() && <StatusBar style="light" />}
      <View style={styles.dark} />
      <Image source={source} contentPosition="bottom" style={StyleSheet.absoluteFill} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Makes white text readable while the picture loads. It is not as tall as the picture, whose lower edge
  // may be curved.
  dark: { height: '92%', backgroundColor: CommonColors.blue1 },
});
