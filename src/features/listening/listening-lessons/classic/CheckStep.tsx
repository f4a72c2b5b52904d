import { useEffect, useState, type ComponentType } from 'react';
import { View } from 'react-native';

import { GlobalButtonChoose } from '#/components/answers/GlobalButtonChoose';
import { praise, type Reaction } from '#/components/steps/reactions';
import { useStepExit } from '#/components/steps/step-exit';
import { useShuffled } from '#/hooks/shuffled';
import { useTimers } from '#/hooks/timers';
import { GlobalAudioPlayer } from '#/media/players/GlobalAudioPlayer/GlobalAudioPlayer';
import { SpeedVoice } from '#/media/SpeedVoice';
import { isSameAnswer } from '#/utils/answers';

import { useToast } from '../parts/FloatingToast';
import { Question, type Underscore } from '../parts/Question';
import { listenFirst } from '../parts/reactions';
import { StepButton } from '../parts/StepButton';
import { FADE_IN } from '../parts/timing';
import { useStepResult, type ListenStepProps } from '../step';
import type { SheetData, SheetProps } from './sheets';
import { StepLayout } from './StepLayout';

export interface CheckData extends SheetData {
  title?: string;
  question?: string;
  /** The right answer. */
  answer_text_1?: string;
  answer_text_2?: string;
}

interface Settings {
  fadeIn?: number;
  /**
   * Whether the audio is played with two buttons above the question. Otherwise there is an audio player at
   * the bottom.
   */
  hasSpeedButtons?: boolean;
  /** Whether the answers are locked until the audio has been heard. */
  isHeardFirst?: boolean;
  underscore?: Underscore;
  toWrong: () => Reaction;
  toastStays?: number;
  /** The button's text once the answer has been checked. Without it, the sheet replaces the button. */
  textAfterCheck?: string;
  /** The sheet that explains the answer. Its button ends the step. */
  Sheet?: ComponentType<SheetProps>;
  /** Milliseconds between the check and the sheet. */
  sheetAfter?: number;
}

/** A question about the audio, with two answers. The learner first chooses an answer, then checks it. */
export function CheckStep({
  fadeIn = FADE_IN,
  hasSpeedButtons = false,
  isHeardFirst = false,
  underscore,
  toWrong,
  toastStays = 1000,
  textAfterCheck,
  Sheet,
  sheetAfter = 700,
  ...step
}: ListenStepProps<CheckData> & Settings) {
  const { data, onNext, isLoadingResultFinish } = step;
  const answers = useShuffled([data.answer_text_1, data.answer_text_2].filter(Boolean));
  const [chosen, setChosen] = useState<number>();
  const [isChecked, setChecked] = useState(false);
  const [isHeard, setHeard] = useState(!isHeardFirst);
  const [sheet, setSheet] = useState<'none' | 'due' | 'shown' | 'closed'>('none');
  const [toast, say] = useToast();
  const result = useStepResult(step);
  const { leave, isLeaving, fading } = useStepExit(onNext, { fadeIn });

  const after = useTimers();
  useEffect(
    () => (sheet === 'due' ? after(sheetAfter, () => setSheet('shown')) : undefined),
    [sheet, sheetAfter, after],
  );

  const answer = chosen === undefined ? undefined : answers[chosen];
  const isRight = isSameAnswer(answer, data.answer_text_1);

  function check() {
    say(isRight ? praise() : toWrong());
    result.save(isRight ? 100 : 0);
    setChecked(true);
    setSheet('due');
  }

  function finish() {
    setSheet('closed');
    if (leave({ fade: 0 })) result.count(isRight);
  }

  function press() {
    if (!isChecked) check();
    else if (Sheet) setSheet('shown');
    else finish();
  }

  const remind = () => say(listenFirst());
  const isSheetShown = !!Sheet && sheet === 'shown';
  const isExplained = sheet === 'shown' || sheet === 'closed';
  // In steps with an audio player, the button only appears once the learner has chosen an answer.
  const hasButton = hasSpeedButtons ? !isExplained || !!textAfterCheck : !!answer;

  return (
    <StepLayout
      fading={fading}
      title={data.title}
      toast={toast}
      toastStays={toastStays}
      sound={hasSpeedButtons && <SpeedVoice uri={data.audio} />}
      button={
        hasButton && (
          <StepButton
            text={isChecked && textAfterCheck ? textAfterCheck : 'Kiểm tra'}
            disabled={!answer || (isChecked && !textAfterCheck)}
            onPress={press}
          />
        )
      }
      panel={
        !hasSpeedButtons && (
          <GlobalAudioPlayer
            uri={data.audio}
            isHeld={isSheetShown || isLeaving}
            onPressWhenNotActive={remind}
            onEnd={() => setHeard(true)}
            onError={() => setHeard(true)}
          />
        )
      }
      sheet={
        Sheet && (
          <Sheet
            data={data}
            isShown={isSheetShown}
            isLoading={isLoadingResultFinish}
            onContinue={finish}
          />
        )
      }
    >
      <Question text={data.question} underscore={underscore} />
      <View role="radiogroup">
        {answers.map((text, place) => (
          <GlobalButtonChoose
            key={place}
            title={text}
            isCorrect={isSameAnswer(text, data.answer_text_1)}
            isSelected={place === chosen}
            showRightAnswer={isChecked}
            isDisable={!isHeard}
            onPress={() => setChosen(place)}
            onPressDisable={isHeard ? undefined : remind}
          />
        ))}
      </View>
    </StepLayout>
  );
}
