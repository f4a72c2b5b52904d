import { useNavigation } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { StandsStill } from '#/hooks/timers';
import { pauseAudio } from '#/media/global-audio';
import { recorder } from '#/media/microphone/recorder';
import { reportProblem } from '#/services/problems';

export const sayTryAgain = () => showError({ title: 'Đã có lỗi xảy ra bạn vui lòng thử lại nhé!' });

/** What takes a lesson on: to its next step, or to its result. */
type Move = () => void;

export type LessonRun = ReturnType<typeof useLessonRun>;

/**
 * Decides when a lesson may move on. Steps end by their own clocks, so a move can come due at any
 * moment: it waits under a window, while the learner is asked whether to stop, and while they are on
 * another screen. It is dropped once the lesson is over.
 */
export function useLessonRun() {
  const navigation = useNavigation();
  const [stepKey, setStepKey] = useState(0);
  const [isOver, setOver] = useState(false);
  const [isHeld, setHeld] = useState(false);
  const isStill = use(StandsStill);
  /** Ahead of the state, for calls that come before the next draw. */
  const now = useRef({ stepKey, isOver, isHeld, isStill, due: undefined as Move | undefined });

  const isHere = useRef(true);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);
  const isOn = () => isHere.current && !now.current.isOver;

  function makeDueMove() {
    const { due } = now.current;
    const isWaiting = now.current.isHeld || now.current.isStill || !navigation.isFocused();
    if (!due || isWaiting || !isOn()) return;
    now.current.due = undefined;
    // The step has faded out: should the move fail, the new key shows its exercise afresh.
    setStepKey(now.current.stepKey);
    try {
      due();
    } catch (error) {
      reportProblem('lesson', error);
      sayTryAgain();
    }
  }

  function whenFree(move: Move) {
    now.current.due = move;
    makeDueMove();
  }

  const comeBack = useEffectEvent(makeDueMove);
  useEffect(() => navigation.addListener('focus', () => comeBack()), [navigation]);
  useEffect(() => {
    now.current.isStill = isStill;
    if (!isStill) comeBack();
  }, [isStill]);

  // A swipe back or a sign-out ends a lesson as well.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        if (now.current.isOver) return;
        now.current.isOver = true;
        setOver(true);
        pauseAudio();
      }),
    [navigation],
  );

  return {
    /** Every step is mounted under a key of its own. */
    stepKey,
    /** The lesson has been finished or stopped: it shows no step any more. */
    isOver,
    /** The opposite, as of now: for a reply that comes late. */
    isOn,
    /** Its step stands still, also between the stop question and what follows it. */
    isHeld: isHeld && !isOver,

    /**
     * The step that is shown has ended. A second call counts for nothing, nor does an older step's:
     * these give false.
     */
    endStep(move: Move) {
      if (now.current.stepKey !== stepKey || now.current.isOver) return false;
      now.current.stepKey += 1;
      recorder.cancel();
      whenFree(move);
      return true;
    },

    /** For a move that no step makes, such as the one after a reply. */
    whenFree,

    /** Until it is resumed, the lesson stands still and is silent. */
    hold() {
      now.current.isHeld = true;
      setHeld(true);
      pauseAudio();
    },

    resume() {
      now.current.isHeld = false;
      setHeld(false);
      makeDueMove();
    },

    /** Leaves the lesson in this way. Where that fails, the lesson goes on. */
    end(leave: () => void) {
      pauseAudio();
      leave();
      now.current.isOver = true;
      setOver(true);
    },
  };
}
