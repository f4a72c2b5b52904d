/*
 * Plays the recap of a sentence structure beat by beat. `useBeats` walks through `RECAP`, and
 * `isIn` tells whether a field's beat has been reached, so the step derives what is visible from
 * it and keeps no state of its own. After the last beat `isOver` reveals the button, whose press
 * leaves through `useStepExit`.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { useStepExit } from '#/components/steps/step-exit';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { OnePlace } from '#/features/lessons/structure-lessons/introduction/page-layout';
import { untrimmedPartsOf } from '#/features/lessons/structure-lessons/introduction/structure-text';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StepRecord } from '#/features/study/study-lessons/records';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Line, Structure } from './parts';
import { RECAP, type Recap } from './scripts';
import { useBeats } from './use-beats';

interface Props {
  data: StepRecord<Recap>;
  handleNextIndex: () => void;
}

/** Sums up a sentence structure, and waits until the learner presses "Đã hiểu" ("Got it"). */
export function TabInstructionFinish({ data: { data }, handleNextIndex }: Props) {
  const { narrator, isIn, isOver, isEmpty } = useBeats(RECAP, data);
  const { leave } = useStepExit(handleNextIndex);
  const { paddingBottom } = useSafeAreaPadding();
  useEndStudyView('tab_instruction_finish');

  // Scrolls to the closing lines, which are below the visible part of a short screen.
  const scroll = useRef<ScrollView>(null);
  // The sixth of the seven beats, so the page has scrolled before either closing line is read out.
  const isClosing = isIn('text_2_screen_2');
  // Depends on a boolean that turns true once, so the learner can scroll back up without being
  // pulled down again. Hidden lines already take up their space, so the end doesn't move when they
  // appear.
  useEffect(() => {
    if (isClosing) scroll.current?.scrollToEnd();
  }, [isClosing]);

  // Must stay below the hooks, because React needs them to run in the same order on each render.
  if (isEmpty) return <NextQuestion onNext={handleNextIndex} />;

  // One field name picks both the text and its beat, and the type admits only fields of the
  // script, so a misspelt name doesn't compile.
  const line = (field: Parameters<typeof isIn>[0]) => (
    <Line text={data[field]} isShow={isIn(field)} />
  );
  // The first page covers the beats 0 and 1. From beat 2 on, this stays true and the second page
  // takes its place.
  const isSecondPage = isIn('text_1_screen_2');

  // The narrator stands outside the pages, so that it stays mounted when they change.
  return (
    <View accessibilityLiveRegion="polite" style={[styles.step, { paddingBottom }]}>
      {narrator}
      <ScrollView
        ref={scroll}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.pages}
      >
        {!!data.thumbnail && (
          <ElementAnimation isShow>
            <GlobalImage source={{ uri: data.thumbnail }} style={styles.picture} />
          </ElementAnimation>
        )}
        <OnePlace>
          <ElementAnimation isShow={!isSecondPage}>
            {line('text_1_screen_1')}
            {line('question_highlight')}
          </ElementAnimation>
          <ElementAnimation isShow={isSecondPage}>
            {line('text_1_screen_2')}
            <Structure
              english={untrimmedPartsOf(data.structure_en_highlight)}
              vietnamese={untrimmedPartsOf(data.structure_vi_highlight)}
              showsEnglish={isIn('structure_en_highlight')}
              showsVietnamese={isIn('structure_vi_highlight')}
            />
            {line('text_2_screen_2')}
            {line('text_3_screen_2')}
          </ElementAnimation>
        </OnePlace>
      </ScrollView>
      <ElementAnimation isShow={isOver} containerStyle={styles.button}>
        <GlobalButton isLinear text="Đã hiểu" onPress={() => leave({ fade: 0 })} />
      </ElementAnimation>
    </View>
  );
}

/**
 * `Structure` reaches 16 into the side padding of 32, which leaves 16 to the edge. A padding below
 * 16 would push its chips out of the page.
 */
const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch' },
  pages: { paddingVertical: ratioW(16), paddingHorizontal: ratioW(32) },
  picture: { width: ratioW(311), height: ratioW(163), borderRadius: ratioW(16) },
  button: { alignSelf: 'center', marginBottom: ratioW(15) },
});
