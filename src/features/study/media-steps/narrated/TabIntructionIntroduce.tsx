/*
 * Runs through the beats of `INTRODUCTION` without any input. A line's beat ends with its
 * narration, a video's when its `Clip` reports back through `endVideo`. What is on screen follows
 * from `isIn`, including the change from the first page to the second. The closing line starts a
 * countdown that leaves the step.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { useStepExit } from '#/components/steps/step-exit';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import {
  partsOf,
  untrimmedPartsOf,
} from '#/features/lessons/structure-lessons/introduction/structure-text';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StepRecord } from '#/features/study/study-lessons/records';
import { useSecondsLeft } from '#/hooks/seconds-left';
import { isIphoneX, ratioH, ratioW } from '#/theme/scale';

import { Clip, Example, Line, Structure } from './parts';
import { INTRODUCTION, type Introduction } from './scripts';
import { useBeats } from './use-beats';

/** Seconds from the closing line's appearance until the step ends, even if its narration takes longer. */
const CLOSING = 3;

/**
 * `handleNextIndex` is called without arguments, either by the countdown's exit or by the button
 * of `NextQuestion`.
 */
interface Props {
  data: StepRecord<Introduction>;
  handleNextIndex: () => void;
}

/**
 * Introduces a sentence structure on two pages that play by themselves. The learner only watches and
 * listens. @public
 */
export function TabIntructionIntroduce({ data: { data }, handleNextIndex }: Props) {
  const { narrator, isIn, endVideo, isEmpty } = useBeats(INTRODUCTION, data);
  const { leave } = useStepExit(handleNextIndex);
  useEndStudyView('tab_instruction_introduce');
  // Starts when the closing line appears, not when its narration ends, so a long or stuck
  // narration can't hold up the exit.
  useSecondsLeft(CLOSING, isIn('text_4_screen_2'), () => leave({ fade: 0 }));

  const scroll = useRef<ScrollView>(null);
  // One beat before the example, so that the example is in view when it appears.
  const isAtExample = isIn('text_3_screen_2');
  useEffect(() => {
    if (isAtExample) scroll.current?.scrollToEnd();
  }, [isAtExample]);

  // An empty step would have nothing to play, so the learner gets a button instead. The return has
  // to follow the hooks above.
  if (isEmpty) return <NextQuestion onNext={handleNextIndex} />;

  const line = (field: Parameters<typeof isIn>[0]) => (
    <Line text={data[field]} isShow={isIn(field)} />
  );
  // The field tells `endVideo` which video is over. `Clip` reports an end and a failure alike, so
  // a single video may report twice, and that must move the step on by just one beat.
  const clip = (field: 'thumbnail_1' | 'thumbnail_2') => (
    <Clip address={data[field]} isShow={isIn(field)} onOver={() => endVideo(field)} />
  );

  // Only one page is mounted at a time. The different keys make React build the second page anew
  // instead of reusing the first one's `ElementAnimation`. The narrator is outside this choice and
  // survives the change.
  return (
    <View accessibilityLiveRegion="polite" style={styles.step}>
      {narrator}
      <ScrollView
        ref={scroll}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.pages}
      >
        {isIn('text_1_screen_2') ? (
          <ElementAnimation key="second" isShow>
            {line('text_1_screen_2')}
            {clip('thumbnail_2')}
            {line('text_2_screen_2')}
            <Structure
              closesUp
              english={partsOf(data.structure_en_highlight)}
              vietnamese={partsOf(data.structure_vi_highlight)}
              showsEnglish={isIn('structure_en_highlight')}
              showsVietnamese={isIn('structure_vi_highlight')}
            />
            {line('text_3_screen_2')}
            <Example
              parts={untrimmedPartsOf(data.example_highlight)}
              isShow={isIn('example_highlight')}
            />
            {line('text_4_screen_2')}
          </ElementAnimation>
        ) : (
          <ElementAnimation key="first" isShow>
            {line('text_1_screen_1')}
            {clip('thumbnail_1')}
            {line('question_highlight')}
            {line('text_2_screen_1')}
          </ElementAnimation>
        )}
      </ScrollView>
    </View>
  );
}

/**
 * With the first line's own margin of 24, the top space comes to 60 or 40 before scaling: 36 + 24
 * or 16 + 24.
 */
const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch' },
  pages: {
    // Subtracts the top margin of 24 that the first line already has.
    paddingTop: ratioH(isIphoneX() ? 60 : 40) - ratioW(24),
    paddingBottom: ratioH(50),
    paddingHorizontal: ratioW(32),
  },
});
