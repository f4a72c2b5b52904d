import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Easing } from 'react-native-reanimated';

import { FillingBar } from '#/components/progress/FillingBar';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import type { StepData } from '#/features/study/study-lessons/records';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from './pictures';

interface Props {
  data?: StepData['loading_screen'];
  onNext?: () => void;
}

/** How long the bar takes to fill, in milliseconds. */
const FILL = 3000;

/** Announces a talk, which opens when the bar is full. */
function LoadingPobo({ data, onNext }: Props) {
  const isFocused = useIsFocused();
  const [isFull, setFull] = useState(false);

  const goOn = useEffectEvent(() => {
    leaveScreen();
    onNext?.();
  });
  // If another screen covers this one, the talk waits until the other screen has closed. If the learner goes
  // back, the talk never opens.
  useEffect(() => {
    if (isFull && isFocused) goOn();
  }, [isFull, isFocused]);

  return (
    <View style={styles.screen}>
      <StatusBar style="light" />
      <Image source={Pictures.img_bg_splash} style={StyleSheet.absoluteFill} contentFit="cover" />
      <Image source={data?.image} style={styles.picture} contentFit="contain" />
      <Text accessibilityRole="header" size={20} weight="bold" style={styles.title}>
        {data?.title}
      </Text>
      <Text size={16} style={styles.subTitle}>
        {data?.sub_title}
      </Text>
      <FillingBar
        duration={FILL}
        easing={Easing.linear}
        style={styles.track}
        fillStyle={styles.fill}
        onFull={() => setFull(true)}
      />
    </View>
  );
}

export default screen(SCREEN_NAME.LOADING_POBO_SCREEN, LoadingPobo);

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: ratioW(44),
    backgroundColor: CommonColors.blue1,
  },
  picture: { flexShrink: 1, width: ratioW(304), height: ratioW(348) },
  title: { lineHeight: ratioW(28), color: CommonColors.white01, textAlign: 'center' },
  subTitle: {
    marginTop: ratioW(8),
    lineHeight: ratioW(24),
    color: CommonColors.text4,
    textAlign: 'center',
  },
  track: {
    width: ratioW(270),
    height: ratioW(5),
    marginTop: ratioW(24),
    marginBottom: ratioW(100),
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  fill: { backgroundColor: CommonColors.jade_green },
});
