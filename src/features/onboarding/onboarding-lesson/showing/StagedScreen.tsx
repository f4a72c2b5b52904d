import { StatusBar } from 'expo-status-bar';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Staged, useTimeline } from '#/components/graphics/Staged';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from './pictures';

/** How long each element takes to appear, in milliseconds. */
const STAGE = 600;

interface Props {
  /** The number of elements that appear, including the button, which is the last. */
  stages: number;
  onNext: () => void;
  children: (time: SharedValue<number>) => ReactNode;
}

/** A break in the lesson. Its elements appear one after another on a dark background. */
export function StagedScreen({ stages, onNext, children }: Props) {
  const [hasBackground, setBackground] = useState(false);
  const [time, isOver] = useTimeline({
    length: stages,
    duration: stages * STAGE,
    isStarted: hasBackground,
  });

  return (
    <View style={styles.screen}>
      <StatusBar style="light" />
      <Image
        source={Pictures.img_bg_splash}
        style={StyleSheet.absoluteFill}
        contentFit="cover"
        onLoadEnd={() => setBackground(true)}
      />
      {children(time)}
      <Staged time={time} from={stages - 1} to={stages} style={styles.footer}>
        <GlobalButton isLinear text="Tiếp tục" disabled={!isOver} onPress={onNext} />
      </Staged>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.blue1 },
  footer: { alignItems: 'center', marginTop: ratioW(16), marginBottom: ratioW(44) },
});
