import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { StyleSheet, View } from 'react-native';

import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import type { IpaOutline } from '#/features/sounds/pronunciation/newer-course';
import { BackArrow } from '#/features/study/study-outline/BackArrow';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';

export const OutlineHeader = ({ outline: { title, description } }: { outline: IpaOutline }) => (
  <View style={[styles.header, { paddingTop: useNavPadding() }]}>
    {useIsFocused() && <StatusBar style="light" />}
    <View style={styles.ground} aria-hidden />
    <Image
      source={Pictures.img_outline_ipa}
      contentPosition="bottom"
      style={StyleSheet.absoluteFill}
      aria-hidden
    />
    <BackArrow onLeave={leaveScreen} />
    <Text
      role="heading"
      size={20}
      weight="semibold"
      numberOfLines={1}
      adjustsFontSizeToFit
      style={styles.title}
    >
      {title}
    </Text>
    <Text size={14} numberOfLines={2} adjustsFontSizeToFit style={styles.description}>
      {description}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  header: { minHeight: ratioW(178) },
  // A green background that makes the white texts legible before the picture has loaded. It ends above the
  // picture's curved lower edge.
  ground: {
    ...StyleSheet.absoluteFill,
    bottom: ratioW(60),
    backgroundColor: CommonColors.jade_green,
  },
  title: { marginHorizontal: ratioW(16), marginRight: ratioW(130), color: CommonColors.white },
  description: {
    maxWidth: ratioW(226),
    marginTop: ratioW(4),
    marginLeft: ratioW(16),
    marginBottom: ratioW(40),
    color: 'rgba(255, 255, 255, 0.75)',
  },
});
