import { useEffect, useRef, useState } from 'react';

import { Sounds } from '#/assets/sounds';
import type { Verdict } from '#/components/answers/AnswerRow';
import { useStepExit } from '#/components/steps/step-exit';
import type { NextAction } from '#/features/study/study-lessons/step';
import { useShuffled } from '#/hooks/shuffled';
import { useTimers } from '#/hooks/timers';
import { usePauseRules } from '#/media/players/pause-rules';
import { playSound, type PlayingSound } from '#/platform/playback/sound';
import { shuffle } from '#/utils/lists';

import type { AnswerTip } from '../content';
import { followUpsOf, type Choice } from './choices';
import { GROUP_TYPE, type Comment } from './PopupV2';

type Comments = Record<Verdict, readonly Comment[]>;

/** The default comments on an answer. If there are several for a verdict, one is picked at random. */
const VARIED: Comments = { right: GROUP_TYPE.correct, wrong: GROUP_TYPE.promise };

/** A single comment for each verdict. */
export const PLAIN: Comments = {
  right: [GROUP_TYPE.correct[0]],
  wrong: [GROUP_TYPE.wrong[0]],
};

/**
 * Milliseconds after which the sound of a right answer counts as over, because an interrupted sound never
 * reports its end.
 */
const SOUND_LIMIT = 2000;

/** How long a step without `stays` shows the comment, in milliseconds. */
const COMMENT_STAYS = 3000;

interface Settings {
  toNextModule?: NextAction;
  comments?: Comments;
  /**
   * Milliseconds from the answer until the step ends, or explains why the answer was wrong. If this is
   * missing, the caller must end the step with `leave`.
   */
  stays?: number;
  onAnswer?: () => void;
  /**
   * Called once: after the sound of a right answer, or immediately after a wrong one, which has no sound.
   */
  onHeard?: () => void;
}

/**
 * A question with a single try. An answer closes the question and shows a comment. Then the step ends, or
 * explains a wrong answer first.
 */
export function useOneTry(
  choices: Choice[],
  { toNextModule, comments = VARIED, stays, onAnswer, onHeard }: Settings,
) {
  const answers = useShuffled(choices);
  const [given, setGiven] = useState<Choice>();
  const [comment, setComment] = useState<Comment>();
  const [explained, setExplained] = useState<AnswerTip>();
  const isClosed = useRef(false);
  const after = useTimers();
  const { leave } = useStepExit(toNextModule);

  const sound = useRef<PlayingSound>(undefined);
  usePauseRules(() => sound.current?.stop());
  useEffect(() => () => sound.current?.stop(), []);

  function playRight() {
    let isOver = false;
    function end() {
      if (!isOver) onHeard?.();
      isOver = true;
    }
    sound.current = playSound(Sounds.correct_answer, { onEnd: end });
    after(SOUND_LIMIT, end);
  }

  function pick(choice: Choice) {
    if (isClosed.current) return;
    isClosed.current = true;
    const { isRight, tip } = choice;
    setGiven(choice);
    setComment(shuffle([...comments[isRight ? 'right' : 'wrong']])[0]);
    onAnswer?.();
    if (isRight) playRight();
    else onHeard?.();

    if (stays === undefined) after(COMMENT_STAYS, () => setComment(undefined));
    else if (isRight || !followUpsOf(tip).length) leave({ wait: stays, fade: 0 });
    else after(stays, () => setExplained(tip));
  }

  /**
   * Returns the verdict that an answer shows, if any. After a wrong answer, the right one is revealed, too.
   */
  function verdictOf({ name, isRight }: Choice): Verdict | undefined {
    const isRevealed = given && (name === given.name || (isRight && !given.isRight));
    if (!isRevealed) return undefined;
    return isRight ? 'right' : 'wrong';
  }

  return {
    answers,
    comment,
    isAnswered: !!given,
    /** The explanation of the wrong answer, once it is time to show it. */
    explained,
    pick,
    verdictOf,
    leave: () => leave({ fade: 0 }),
  };
}

export type OneTry = ReturnType<typeof useOneTry>;
