import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Images } from '#/assets/images';
import { Image } from '#/platform/drawing/image';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

interface Props {
  /** Must set the height. */
  style: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A festive picture for the top of screens that show a result, such as points or a place in the league. */
export function FeastPicture({ style, children }: Props) {
  return (
    <View style={[styles.stage, style]}>
      {useIsFocused() && <StatusBar style="light" />}
      <Image
        source={Images.bg_finish}
        contentFit="cover"
        contentPosition="bottom"
        style={StyleSheet.absoluteFill}
        aria-hidden
      />
      {children}
    </View>
  );
}

/** Confetti that covers the top of a screen. */
export const Confetti = () => (
  <Image source={Pictures.img_welcome_2} style={styles.confetti} aria-hidden />
);

const styles = StyleSheet.create({
  stage: { alignItems: 'center', justifyContent: 'flex-end' },
  confetti: { position: 'absolute', top: 0, width: '100%', height: ratioW(394) },
});
