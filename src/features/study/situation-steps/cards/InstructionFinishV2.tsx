import { useEffect, useReducer, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Pressable } from '#/components/Pressable';
import { Revealed } from '#/components/steps/Revealed';
import { ADVANCE_TIME, revealing } from '#/components/steps/revealing';
import { STEP_FOOT } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { useDueEvent } from '#/hooks/due-event';
import {
  GlobalAudioSequencePlayer,
  type AudioSequenceHandle,
} from '#/media/players/GlobalAudioSequencePlayer';
import { usePauseRules } from '#/media/players/pause-rules';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { ExplanationData } from '../content';
import { piecesOf } from './pieces';
import { PieceView } from './PieceView';

/**
 * The first stage shows only the hint to tap the screen. From the second stage on, each adds a piece of the
 * explanation.
 */
const INSTRUCTION = 1;
const FIRST_PIECE = 2;

/** How far a piece rises into its place, and how far the hint sinks as it fades out, in points. */
const RISE = 90;

/**
 * Sums up piece by piece what the learner has just learned. The next piece comes when the sound of the
 * current one ends, or when the learner taps the screen.
 */
export function InstructionFinishV2({ data, onNext }: StudyStepProps<ExplanationData>) {
  const content = data.data;
  const pieces = piecesOf(content);
  const last = FIRST_PIECE + pieces.length - 1;
  useEndStudyView('intro_finish');

  const [{ stage, heard, due }, send] = useReducer(
    revealing(last, (each) => each - FIRST_PIECE),
    content.is_show_instruction ? { stage: INSTRUCTION } : { stage: FIRST_PIECE, heard: 0 },
  );
  useDueEvent(due, send);

  const audio = heard === undefined ? undefined : pieces[heard]?.audio;
  const sounds = useRef<AudioSequenceHandle>(null);
  /** The last sound that ended or was interrupted. If it is the current one, the learner is asked to tap. */
  const [silenced, setSilenced] = useState<string>();
  usePauseRules(() => {
    sounds.current?.onPaused();
    setSilenced(audio);
  });
  const isSilent = !audio || audio === silenced;

  const body = useRef<ScrollView>(null);
  const position = useSharedValue(stage);
  useEffect(() => {
    position.set(withTiming(stage, { duration: ADVANCE_TIME }));
  }, [stage, position]);

  if (pieces.length === 0) return <NextQuestion onNext={onNext} />;

  const now = { position, stage };
  return (
    <View style={styles.step}>
      <ScrollView
        ref={body}
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.pieces}
        onContentSizeChange={() => body.current?.scrollToEnd()}
      >
        {pieces.slice(0, stage - INSTRUCTION).map(({ name }, index) => (
          <Revealed key={name} {...now} comesAt={FIRST_PIECE + index} rise={RISE}>
            <PieceView name={name} data={content} />
          </Revealed>
        ))}
      </ScrollView>
      <View style={styles.foot}>
        <Revealed {...now} comesAt={last} rise={RISE}>
          <GlobalButton isLinear text="Đã hiểu" onPress={onNext} />
        </Revealed>
      </View>
      <TapHint isShown={isSilent && stage < last} />
      {/* Covers the step until the last piece has appeared. Otherwise a learner who taps fast could
          press the button before they see it. */}
      {(stage < last || due) && (
        <Pressable
          label="Xem tiếp"
          activeOpacity={1}
          style={StyleSheet.absoluteFill}
          onPress={() => send('advance')}
        />
      )}
      <GlobalAudioSequencePlayer
        ref={sounds}
        audioData={audio ? [audio] : []}
        onEnd={() => {
          setSilenced(audio);
          send('advance');
        }}
      />
    </View>
  );
}

/**
 * Asks the learner to tap the screen. While a sound is playing, that isn't needed, because its end brings
 * the next piece.
 */
function TapHint({ isShown }: { isShown: boolean }) {
  const gone = useSharedValue(isShown ? 0 : 1);
  useEffect(() => {
    gone.set(withTiming(isShown ? 0 : 1, { duration: ADVANCE_TIME }));
  }, [isShown, gone]);
  const going = useAnimatedStyle(() => ({
    opacity: 1 - gone.get(),
    transform: [{ translateY: RISE * gone.get() }],
  }));
  return (
    <Animated.View aria-hidden={!isShown} style={[styles.hint, going]}>
      <Text size={16} weight="medium" style={styles.hintText}>
        {'Chạm vào màn hình để\nxem tiếp'}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch', overflow: 'hidden' },
  // A piece that is still rising must not make the page longer.
  pieces: { gap: ratioW(20), padding: ratioW(24), overflow: 'hidden' },
  foot: { alignItems: 'center', paddingTop: ratioW(8), paddingBottom: STEP_FOOT },
  hint: {
    position: 'absolute',
    bottom: STEP_FOOT,
    pointerEvents: 'none',
    alignSelf: 'center',
    paddingVertical: ratioW(16),
    paddingHorizontal: ratioW(32),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.jade_green3,
  },
  hintText: {
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.jade_green5,
  },
});
