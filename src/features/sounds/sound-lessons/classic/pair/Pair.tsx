import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { countUp, resetCount } from '#/components/steps/counters';
import { Instruction } from '#/components/steps/Instruction';
import { STEP_FOOT, StepFrame } from '#/components/steps/StepFrame';
import { IPA_TYPE } from '#/constants/pronunciation-codes';
import { soundOf } from '#/features/sounds/pronunciation/course';
import { useTimers } from '#/hooks/timers';
import { trackingError } from '#/services/tracking';
import { ratioH, ratioW } from '#/theme/scale';

import { soundReaction } from '../../take/reaction';
import { lastLetterScore } from '../../take/score';
import { useSoundTake } from '../../take/use-sound-take';
import type { SoundStepProps } from '../step';
import { questionOf, useSoundStep } from '../use-sound-step';
import { canLeavePair, withTake, type SaidWord } from './said-words';
import { WordCard } from './WordCard';

const PLACES = [0, 1] as const;
/** Milliseconds until the upper card opens by itself. */
const OPENS_AFTER = 500;

/**
 * A step in which the learner says two words that differ in one sound, in any order and as often as they
 * like.
 */
export function Pair(step: SoundStepProps) {
  const { isLastQuestion, totalCorrect, reportRef } = step;
  const { save, leave, fading } = useSoundStep(step, IPA_TYPE.CAP_TU);
  const [open, setOpen] = useState<0 | 1>();
  const [said, setSaid] = useState<readonly SaidWord[]>([]);
  /**
   * How many recordings have been started on each card, including failed ones. Only a card's first one
   * counts for the streak.
   */
  const starts = useRef<Partial<Record<number, number>>>({});

  const take = useSoundTake({
    reportRef,
    onStart() {
      const place = open ?? 0;
      starts.current[place] = (starts.current[place] ?? 0) + 1;
    },
    onScored({ result: letters, audio_url }) {
      const place = open ?? 0;
      const score = lastLetterScore(letters, soundOf(questionOf(step, place).data?.check_ipa));
      const isFirst = starts.current[place] === 1;
      setSaid(withTake(said, { place, score, letters, isFirst }));
      if (!score) trackingError({ error_type: 'pronunciation_zero_score', link: audio_url });
      return soundReaction(score, isFirst);
    },
  });

  const audioOf = (place: number) => questionOf(step, place).audio_path;
  const hear = (place: number) => take.voices.play(audioOf(place));
  function openCard(place: 0 | 1) {
    setOpen(place);
    hear(place);
  }

  const after = useTimers();
  const openFirst = useEffectEvent(() => {
    if (open !== undefined) return;
    setOpen(0);
    take.voices.playByItself(audioOf(0));
  });
  useEffect(() => after(OPENS_AFTER, () => openFirst()), [after]);

  function handleNext() {
    if (!leave({ fade: 400 })) return;
    take.voices.stop();
    if (said.every(({ hasPassedAtFirst }) => hasPassedAtFirst)) countUp(totalCorrect);
    else resetCount(totalCorrect);
    for (const word of said) {
      save(questionOf(step, word.place), {
        type_learn: IPA_TYPE.CAP_TU,
        score: word.score,
        isLast: isLastQuestion && word === said.at(-1),
      });
    }
  }

  return (
    <StepFrame
      fading={fading}
      footer={
        <View style={styles.foot}>
          {canLeavePair(said) && (
            <GlobalButton
              text={isLastQuestion ? 'Hoàn thành' : 'Cặp từ tiếp theo'}
              isLinear
              disabled={take.isBusy}
              onPress={handleNext}
            />
          )}
        </View>
      }
    >
      <Instruction text="Phát âm cặp từ sau đạt trên 75 điểm" style={styles.heading} />
      <View style={styles.cards}>
        {PLACES.map((place) => (
          <WordCard
            key={place}
            question={questionOf(step, place)}
            said={said.find((word) => word.place === place)}
            isOpen={place === open}
            take={take}
            onOpen={() => openCard(place)}
            onHear={() => hear(place)}
          />
        ))}
      </View>
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: ratioH(16), fontSize: ratioW(12) },
  cards: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioH(16),
    paddingVertical: ratioH(16),
  },
  // Keeps the space for the button free while it is hidden.
  foot: { height: ratioW(48) + STEP_FOOT, alignItems: 'center' },
});
