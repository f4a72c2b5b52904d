import { useIsFocused } from '@react-navigation/native';
import { Image } from 'expo-image';
import { StatusBar } from 'expo-status-bar';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { CommonColors } from '#/theme/colors';

interface Props {
  source: ImageSourcePropType;
  /** Points by which it reaches below its parent. */
  overhang?: number;
}

/** A dark picture behind the top of a screen, and the light status bar that goes with it. */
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
  // White texts can be read before the picture has come. Its lower edge may be curved.
  dark: { height: '92%', backgroundColor: CommonColors.blue1 },
});
