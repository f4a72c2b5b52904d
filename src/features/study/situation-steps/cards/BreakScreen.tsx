/*
 * Shows a picture or film, a title and a text in a scrolling column, with the button that
 * continues the lesson fixed below it. The step keeps no state of its own: what it shows comes
 * from the step's data, and the button calls `onNext` directly.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { STEP_FOOT } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { VideoLoading } from '#/media/players/VideoLoading';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { BreakData } from '../content';

/**
 * A break between two exercises, with a picture or a short film, and what the learner has just practised.
 */
export function BreakScreen({ data, onNext }: StudyStepProps<BreakData>) {
  // The default title replaces only a missing one. An empty string or null would be kept and leave
  // the heading blank.
  const { image, title = 'Làm tốt lắm!', content } = data.data;
  useEndStudyView('break');

  // The end of the address decides how it is shown: 'a.mp4' becomes a film, and any other address
  // that isn't empty a picture. Without an address, the title and text stand alone.
  return (
    <View style={styles.step}>
      <ScrollView bounces={false} contentContainerStyle={styles.body}>
        {image?.endsWith('.mp4') ? (
          <VideoLoading source={{ uri: image }} resizeMode="cover" containerStyle={styles.media} />
        ) : (
          !!image && (
            <GlobalImage source={{ uri: image }} contentFit="contain" style={styles.media} />
          )
        )}
        <Text role="heading" size={24} weight="bold" style={styles.title}>
          {title}
        </Text>
        <GlobalLookupHighlightText size={16} style={styles.content}>
          {content}
        </GlobalLookupHighlightText>
      </ScrollView>
      <GlobalButton isLinear text="Tiếp tục" containerStyle={styles.button} onPress={onNext} />
    </View>
  );
}

/**
 * `flexGrow` lets a short body fill the screen so that it can be centred, while a long one can
 * still grow and scroll.
 */
const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch', backgroundColor: CommonColors.white },
  body: { flexGrow: 1, justifyContent: 'center', paddingVertical: ratioW(16) },
  media: { width: '100%', aspectRatio: 4 / 3 },
  title: { marginTop: ratioW(24), marginHorizontal: ratioW(24), textAlign: 'center' },
  content: {
    marginTop: ratioW(12),
    marginHorizontal: ratioW(32),
    lineHeight: ratioW(26),
    textAlign: 'center',
  },
  button: { alignSelf: 'center', marginTop: ratioW(8), marginBottom: STEP_FOOT },
});
