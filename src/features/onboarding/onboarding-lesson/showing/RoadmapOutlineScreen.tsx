import { useEffect, useState } from 'react';
import { AppState, ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Staged, useTimeline } from '#/components/graphics/Staged';
import { HighlightText } from '#/components/markup/HighlightText';
import { Text } from '#/components/Text';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { ClipFrame } from './ClipFrame';

export interface RoadmapOutline {
  animation_name?: string;
  title?: string;
  /** May contain markup. */
  description?: string;
  button_text?: string;
}

/** Milliseconds after which the texts appear, even if the clip is still playing. */
const PATIENCE = 5000;

/** Plays a clip about the road ahead. Then a title, a description and a button appear, one after another. */
export function RoadmapOutlineScreen({
  data,
  onNext,
}: {
  data: RoadmapOutline;
  onNext: () => void;
}) {
  useEndStudyView('roadmap_outline');
  const { paddingBottom } = useSafeAreaPadding();
  const [play, setPlay] = useState(0);
  const [isRevealing, setRevealing] = useState(false);
  const [time] = useTimeline({ length: 3, duration: 2500, isStarted: isRevealing });

  useEffect(() => {
    const timer = setTimeout(() => setRevealing(true), PATIENCE);
    // When the learner comes back to the app, the clip plays from the start.
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active') setPlay((before) => before + 1);
    });
    return () => {
      clearTimeout(timer);
      listener.remove();
    };
  }, []);

  return (
    <View style={[styles.screen, { paddingBottom }]}>
      <ClipFrame name={data.animation_name} play={play} onOver={() => setRevealing(true)} />
      <ScrollView bounces={false} contentContainerStyle={styles.texts}>
        <Staged time={time} from={0} to={1}>
          <Text accessibilityRole="header" size={24} weight="bold" style={styles.title}>
            {data.title}
          </Text>
        </Staged>
        <Staged time={time} from={1} to={2}>
          <HighlightText size={16} style={styles.description}>
            {data.description}
          </HighlightText>
        </Staged>
      </ScrollView>
      <Staged time={time} from={2} to={3}>
        <GlobalButton
          isLinear
          text={data.button_text || 'Bắt đầu'}
          containerStyle={styles.button}
          onPress={onNext}
        />
      </Staged>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  texts: { paddingVertical: ratioW(16), paddingHorizontal: ratioW(24), gap: ratioW(8) },
  title: { lineHeight: ratioW(32), color: CommonColors.text1, textAlign: 'center' },
  description: { lineHeight: ratioW(24), color: CommonColors.text2, textAlign: 'center' },
  button: { alignSelf: 'center', width: '90%', marginBottom: ratioW(24) },
});
