import { useEffect, useReducer, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Pressable } from '#/components/Pressable';
import { Revealed } from '#/components/steps/Revealed';
import { ADVANCE_TIME, revealing } from '#/components/steps/revealing';
import { STEP_FOOT } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import { useEndStudyView } from '#/features/lessons/lessons/study-view';
import { NextQuestion } from '#/features/study/study/NextQuestion';
import type { StudyStepProps } from '#/features/study/study/step';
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

/** The stages: a card that tells what to do, then each piece. */
const INSTRUCTION = 1;
const FIRST_PIECE = 2;

/** Points that a piece rises into its place, and that the card sinks. */
const RISE = 90;

/** Goes over what has just been learned, piece by piece: each comes with its sound, or at a tap. */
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

  const sounds = useRef<AudioSequenceHandle>(null);
  usePauseRules(() => sounds.current?.onPaused());
  const audio = heard === undefined ? undefined : pieces[heard]?.audio;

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
      {content.is_show_instruction && <InstructionCard {...now} />}
      {/* Until the last piece is there: whoever taps fast must not press the button unseen. */}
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
        onEnd={() => send('advance')}
      />
    </View>
  );
}

function InstructionCard({ position, stage }: { position: SharedValue<number>; stage: number }) {
  const going = useAnimatedStyle(() => {
    const gone = Math.min(position.value - INSTRUCTION, 1);
    return { opacity: 1 - gone, transform: [{ translateY: RISE * gone }] };
  });
  return (
    <Animated.View aria-hidden={stage > INSTRUCTION} style={[styles.card, going]}>
      <Text size={16} weight="medium" style={styles.instruction}>
        {'Chạm vào màn hình để\nxem tiếp'}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch', overflow: 'hidden' },
  // What still rises must not make the page longer.
  pieces: { gap: ratioW(20), padding: ratioW(24), overflow: 'hidden' },
  foot: { alignItems: 'center', paddingTop: ratioW(8), paddingBottom: STEP_FOOT },
  card: {
    position: 'absolute',
    bottom: STEP_FOOT,
    pointerEvents: 'none',
    alignSelf: 'center',
    paddingVertical: ratioW(16),
    paddingHorizontal: ratioW(32),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.jade_green3,
  },
  instruction: {
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.jade_green5,
  },
});
