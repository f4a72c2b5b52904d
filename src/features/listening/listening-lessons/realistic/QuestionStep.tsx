import { useEffect, useEffectEvent, useReducer, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { praise, tryAgain } from '#/components/steps/reactions';
import { useStepExit } from '#/components/steps/step-exit';
import { VOLUME_RIGHT_WRONG } from '#/constants/media';
import { useDueEvent } from '#/hooks/due-event';
import { useShuffled } from '#/hooks/shuffled';
import type { GlobalVideoHandle } from '#/media/players/GlobalVideoComponent/video-props';
import { playSound } from '#/platform/playback/sound';
import { ratioW } from '#/theme/scale';

import { useToast } from '../parts/FloatingToast';
import { learnLater, notQuite } from '../parts/reactions';
import { FADE_IN } from '../parts/timing';
import { TipSentence, TipText } from '../sheet/texts';
import { TipSheet } from '../sheet/TipSheet';
import { useStepResult, type ListenStepProps } from '../step';
import {
  buttonText,
  lookOf,
  makeChoice,
  nextMove,
  showsMeaning,
  START,
  type Choice,
  type ChoiceEvent,
  type ChoiceRules,
} from './choice';
import { Clip } from './Clip';
import { QuestionFrame } from './QuestionFrame';
import { TranslateWordButton } from './TranslateWordButton';

export interface QuestionData {
  title?: string;
  question?: string;
  video?: string;
  /** Explains the right answer. The text between two underscores is highlighted. */
  tips?: string;
  sen_en?: string;
}

interface Answer {
  title?: string;
  titleVI?: string;
  isRight: boolean;
}

interface Props {
  step: ListenStepProps<QuestionData>;
  answers: Answer[];
  scores: ChoiceRules['scores'];
  isBrisk?: boolean;
  hasClip?: boolean;
  /** Milliseconds before the clip plays by itself. */
  clipAfter?: number;
  isGrid?: boolean;
  /** The button's text once the question is over. */
  wayOn?: string;
}

/** What the toast says right after a check. */
function reactionTo({ isRight, wrongCount }: Choice, { isBrisk, scores }: ChoiceRules) {
  if (isRight) return praise();
  if (!isBrisk) return notQuite();
  return wrongCount === scores.length ? learnLater() : tryAgain();
}

/** A question with one right answer. The learner first chooses an answer, then checks it. */
export function QuestionStep({
  step,
  answers,
  scores,
  isBrisk = false,
  hasClip = true,
  clipAfter,
  isGrid = false,
  wayOn = 'Câu tiếp theo',
}: Props) {
  const { title, question, video, tips, sen_en } = step.data;
  const rules = { scores, isBrisk, hasTips: !isBrisk && !!tips };
  const shown = useShuffled(answers);
  const [choice, send] = useReducer(
    (before: Choice, event: ChoiceEvent) => makeChoice(before, event, rules),
    START,
  );
  useDueEvent(choice.due, send);

  const clip = useRef<GlobalVideoHandle>(null);
  const [toast, say] = useToast();
  const { save } = useStepResult(step);
  const { leave, fading } = useStepExit(step.onNext, { fadeIn: FADE_IN });

  const react = useEffectEvent(() => {
    if (choice.phase === 'checked') say(reactionTo(choice, rules));
    if (choice.phase === 'judged') {
      playSound(choice.isRight ? Sounds.right : Sounds.wrong, { volume: VOLUME_RIGHT_WRONG });
    }
  });
  useEffect(() => react(), [choice.phase]);

  const end = useEffectEvent((score: number) => {
    // The clip is paused, because the last step stays on screen until the lesson's result covers it.
    clip.current?.changePause(true, false);
    save(score);
    leave({ fade: 0 });
  });
  useEffect(() => {
    if (choice.score !== undefined) end(choice.score);
  }, [choice.score]);

  const move = nextMove(choice, rules);
  const press = () => {
    if (move === 'check') send({ type: move, isRight: !!shown[choice.chosen!]?.isRight });
    else if (move) send({ type: move });
  };

  return (
    <QuestionFrame
      fading={fading}
      film={hasClip && !!video && <Clip ref={clip} uri={video} startAfter={clipAfter} />}
      title={title}
      question={question}
      toast={toast}
      isFaceBeside={isBrisk}
      isGrid={isGrid}
      button={{
        text: buttonText(choice, rules, wayOn),
        onPress: move && press,
      }}
      sheet={
        rules.hasTips && (
          <TipSheet
            isShown={choice.phase === 'explained' && choice.score === undefined}
            title="Mẹo nghe hiểu"
            buttonText={wayOn}
            onContinue={() => send({ type: 'end' })}
          >
            <TipText text={tips} />
            <TipSentence text={sen_en} />
          </TipSheet>
        )
      }
    >
      {shown.map((answer, place) => (
        <TranslateWordButton
          key={place}
          title={answer.title}
          titleVI={showsMeaning(choice, place) ? answer.titleVI : undefined}
          look={lookOf(choice, rules, { place, isRight: answer.isRight })}
          isSelected={choice.chosen === place}
          isDisable={choice.phase !== 'choosing'}
          onPress={() => send({ type: 'choose', place })}
          style={isGrid && styles.half}
        />
      ))}
    </QuestionFrame>
  );
}

const styles = StyleSheet.create({ half: { width: '48%', minHeight: ratioW(87) } });
