import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PieceBank } from '#/components/chips/PieceBank';
import { countUp, resetCount } from '#/components/steps/counters';
import { Instruction } from '#/components/steps/Instruction';
import { reactionTo } from '#/components/steps/reactions';
import { useStepExit } from '#/components/steps/step-exit';
import { STEP_FOOT, StepFrame } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { useShuffled } from '#/hooks/shuffled';
import { useTimers } from '#/hooks/timers';
import type { VideoViewHandle } from '#/media/players/LessonVideoView';
import { trackingError } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { StepProps } from '../../exercise';
import { useAnsweredForm } from '../answered-form';
import { useHeldVerdict } from '../held-verdict';
import { PracticeBadge } from '../PracticeBadge';
import { useSavePractice } from '../save-practice';
import { SpeakComponent } from '../speak/SpeakComponent';
import { StepMedia, VIDEO_HEIGHT } from '../StepMedia';
import { LetterGap, TRIES, WordGap, type GapHandle } from './Gap';
import { answerOf, isBuiltOfWords, isComplete, piecesOf } from './pieces';

export type TabRearrangeProps = StepProps<
  | 'type'
  | 'isTyping'
  | 'numberCorrect'
  | 'totalCorrect'
  | 'isPractice'
  | 'turnPlay'
  | 'levelMissionId'
> & {
  /** Shows a toast after every try. */
  hasToasts?: boolean;
  /** Whether the right answer appears in the gap after the last wrong try. Has no effect on phrases. */
  revealsAnswer?: boolean;
  /** How long the last try stays before the step fades out, in milliseconds. */
  resultStays?: number;
  /** The step's name in monitoring. */
  interactionReason?: string;
  onVideoError?: () => void;
};

/**
 * How long the input is locked after a wrong try, in milliseconds. The gap is cleared a little earlier and
 * shows the right answer faintly, so that the learner sees this hint before they try again.
 */
const LOCKED_FOR = 2300;
/** How long the last try stays by default, in milliseconds. */
const RESULT_STAYS = 2000;

/** The learner fills the gap of a sentence from shuffled pieces, or says what belongs there. */
export function TabRearrange({
  data: given = {},
  onNext,
  isTyping: wantsTyping = true,
  numberCorrect,
  totalCorrect,
  hasToasts = false,
  revealsAnswer = true,
  resultStays = RESULT_STAYS,
  interactionReason = 'tab_rearrange',
  onVideoError,
  ...practice
}: TabRearrangeProps) {
  useEndStudyView(interactionReason);
  const [{ data, isTyping }, keepForm] = useAnsweredForm({ data: given, isTyping: wantsTyping });
  const { leave, isLeaving, fading } = useStepExit(onNext);
  const after = useTimers();
  const savePractice = useSavePractice({ data, ...practice });
  const toast = useRef<GlobalSmallToastHandle>(null);
  const gap = useRef<GapHandle>(null);
  const video = useRef<VideoViewHandle>(null);
  const pieces = useShuffled(piecesOf(data));
  /** The pieces in the gap, in order, as indexes in `pieces`. */
  const [used, setUsed] = useState<readonly number[]>([]);
  const [isLocked, setLocked] = useState(false);
  const answer = answerOf(data, practice.type);
  const textsAt = (places: readonly number[]) => places.map((place) => pieces[place]!);

  const pauseVideo = () => video.current?.handleChangePause(true);
  const takeSpoken = useHeldVerdict(isLocked, (isRight) => gap.current?.fillSpoken(isRight));

  // When the learner changes between typing and speaking, an unfinished try starts over.
  const [wasTyping, setWasTyping] = useState(isTyping);
  if (wasTyping !== isTyping) {
    setWasTyping(isTyping);
    setUsed([]);
  }
  const startTry = useEffectEvent(() => {
    if (!isLocked) video.current?.handleChangePause(false);
  });
  useEffect(() => startTry(), [isTyping]);

  // While the input is locked, the gap still shows the last try.
  const fillGap = useEffectEvent(() => {
    if (!isLocked) gap.current?.fill(textsAt(used));
  });
  useLayoutEffect(() => fillGap(), [used]);

  const addPiece = (_: string, place: number) =>
    setUsed((before) => {
      // The learner may press several times before the next render.
      const isSpare = before.includes(place) || isComplete(textsAt(before), answer, practice.type);
      return isSpare ? before : [...before, place];
    });

  function handleAfterFill(attempt: number, isRight: boolean) {
    const isKnown = isRight && attempt === 1;
    if (isKnown) countUp(numberCorrect, totalCorrect);
    else resetCount(totalCorrect);

    const { text, icon } = reactionTo(isRight, attempt >= TRIES);
    toast.current?.handleShow(text, icon);

    setLocked(true);
    if (!isRight && attempt < TRIES) {
      setUsed([]);
      after(LOCKED_FOR, () => setLocked(false));
    } else if (leave({ wait: resultStays })) {
      // Pauses the video, so that the learner can hear the recording of the answer.
      pauseVideo();
      keepForm();
      savePractice(isKnown);
    }
  }

  const Gap = isBuiltOfWords(practice.type) ? WordGap : LetterGap;
  const footer = (
    <View pointerEvents={isLeaving ? 'none' : 'auto'}>
      {hasToasts && (
        <View style={styles.toast}>
          <GlobalSmallToast ref={toast} typeToast={3} />
        </View>
      )}
      {isTyping ? (
        <PieceBank
          pieces={pieces}
          used={used}
          isLocked={isLocked}
          onAdd={addPiece}
          onRemove={() => setUsed((before) => before.slice(0, -1))}
          style={styles.pieces}
        />
      ) : (
        <SpeakComponent word={data.word} onStartRecord={pauseVideo} onSpeakFinish={takeSpoken} />
      )}
    </View>
  );

  return (
    <StepFrame fading={fading} footer={footer}>
      {!!data.video && (
        <StepMedia
          uri={data.video}
          isVideo
          video={video}
          height={VIDEO_HEIGHT}
          onError={() => {
            trackingError({ error_type: 'play_video_fail', link: data.video });
            onVideoError?.();
          }}
        />
      )}
      {practice.isPractice && <PracticeBadge style={styles.badge} />}
      <Instruction
        text={data.description}
        style={[styles.instruction, practice.isPractice && styles.badge]}
      />
      <Gap
        ref={gap}
        sentence={data.sentence ?? ''}
        answer={answer}
        audio={data.audio}
        revealsAnswer={revealsAnswer}
        handleAfterFill={handleAfterFill}
      />
      <Text size={16} style={styles.meaning}>
        {data.sentence_vi}
      </Text>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  toast: { height: ratioW(68), justifyContent: 'center' },
  pieces: { marginBottom: STEP_FOOT - ratioW(8) },
  badge: { marginTop: ratioW(10) },
  instruction: { marginTop: ratioH(36), marginBottom: ratioH(12) },
  meaning: {
    alignSelf: 'center',
    maxWidth: '85%',
    marginVertical: ratioH(12),
    lineHeight: ratioW(24),
    color: CommonColors.gray4,
    textAlign: 'center',
  },
});
