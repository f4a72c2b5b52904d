import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { TextAnimator, type WordSpan } from '#/components/graphics/TextAnimator';
import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { useStepScreen, type StepScreenParams } from '../step-screen';
import { BlinkingPrompt } from './BlinkingPrompt';
import { ClipFrame } from './ClipFrame';

export interface RoadmapIntro {
  mascot_avatar?: string;
  animations?: { name?: string; text?: string; hightlight_segments?: WordSpan[] }[];
}

/** The index of the last clip and its text. There are always three, however many the server sends. */
const LAST_STAGE = 2;

/** Introduces the road with three clips, each followed by a text. */
export function IntroduceScreen({ data, onNext }: { data: RoadmapIntro; onNext: () => void }) {
  useEndStudyView('roadmap_intro');
  const { paddingBottom } = useSafeAreaPadding();
  const [{ stage, shows }, setState] = useState<{
    stage: number;
    shows: 'clip' | 'text' | 'prompt';
  }>({ stage: 0, shows: 'clip' });
  const { name, text, hightlight_segments } = data.animations?.[stage] ?? {};

  const tellClipOver = () =>
    setState((now) => (now.shows === 'clip' ? { ...now, shows: 'text' } : now));

  function goOn() {
    if (stage === LAST_STAGE) onNext();
    else setState({ stage: stage + 1, shows: 'clip' });
  }

  return (
    <View style={styles.screen}>
      <ClipFrame name={name} play={stage} onOver={tellClipOver} />
      <View style={[styles.panel, { paddingBottom }]}>
        <ScrollView bounces={false} contentContainerStyle={styles.row}>
          <Image source={data.mascot_avatar} style={styles.mascot} contentFit="contain" />
          {shows !== 'clip' && (
            <TextAnimator
              key={stage}
              content={text}
              duration={300}
              style={styles.text}
              textStyle={styles.words}
              highlightColor={CommonColors.jade_green}
              highlightSegments={hightlight_segments}
              onFinish={() => setState({ stage, shows: 'prompt' })}
            />
          )}
        </ScrollView>
        <View style={styles.footer}>
          {shows === 'prompt' && <BlinkingPrompt lowest={0.3} duration={700} onPress={goOn} />}
        </View>
      </View>
    </View>
  );
}

/** `IntroduceScreen` as a route of its own, outside a lesson. A campaign can open it without parameters. */
function IntroduceRoute(step: StepScreenParams<RoadmapIntro>) {
  const { content, goOn } = useStepScreen(step);
  return <IntroduceScreen data={content} onNext={goOn} />;
}

export default screen(SCREEN_NAME.INTRODUCE_SCREEN, IntroduceRoute);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  panel: { flex: 1, backgroundColor: CommonColors.white },
  row: { flexDirection: 'row', gap: ratioW(12), padding: ratioW(16) },
  mascot: { width: ratioW(56), height: ratioW(56) },
  text: { flex: 1 },
  words: { ...Fonts.BeVietnamProSemiBold, fontSize: ratioW(20), lineHeight: ratioW(28) },
  // The height is fixed, so that nothing moves when the prompt appears.
  footer: { height: ratioW(64), justifyContent: 'center' },
});
