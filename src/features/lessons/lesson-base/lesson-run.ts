import { useNavigation } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { StandsStill } from '#/hooks/timers';
import { pauseAudio } from '#/media/global-audio';
import { recorder } from '#/media/microphone/recorder';
import { reportProblem } from '#/services/problems';

export const sayTryAgain = () => showError({ title: 'Đã có lỗi xảy ra bạn vui lòng thử lại nhé!' });

/** Takes a lesson to its next step or its result. */
type Move = () => void;

export type LessonRun = ReturnType<typeof useLessonRun>;

/**
 * Decides when a lesson may move on. Steps often end on a timer, so a move can come due at any moment. The
 * move then waits while a window is open, while the learner is asked whether to stop, and while another
 * screen is in front. Once the lesson is over, a waiting move is never made.
 */
export function useLessonRun() {
  const navigation = useNavigation();
  const [stepKey, setStepKey] = useState(0);
  const [isOver, setOver] = useState(false);
  const [isHeld, setHeld] = useState(false);
  const isStill = use(StandsStill);
  /**
   * The latest values of the states above, and the move that is waiting. The states only change at the next
   * render, and several calls can come before that.
   */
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
    // The finished step has already faded out. If the move fails, the new key makes the same exercise appear
    // again.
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
    /** The key of the current step. Each step gets a new one, so that it mounts from scratch. */
    stepKey,
    /** Whether the lesson has been finished or stopped. If so, it shows no more steps. */
    isOver,
    /** Returns whether the lesson is still on. Check this before acting on a late reply. */
    isOn,
    /** Whether `hold` has paused the lesson, for example while the learner is asked whether to stop. */
    isHeld: isHeld && !isOver,

    /**
     * Ends the current step, and makes the move as soon as the lesson may move on. Repeated calls, and calls
     * from an earlier step, do nothing and return false.
     */
    endStep(move: Move) {
      if (now.current.stepKey !== stepKey || now.current.isOver) return false;
      now.current.stepKey += 1;
      recorder.cancel();
      whenFree(move);
      return true;
    },

    /**
     * Makes a move that doesn't end a step, as soon as the lesson may move on. For example, it opens the
     * result when the server has replied.
     */
    whenFree,

    /** Pauses and silences the lesson until `resume` is called. */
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

    /** Ends the lesson and leaves its screen with `leave`. If `leave` throws, the lesson continues. */
    end(leave: () => void) {
      pauseAudio();
      leave();
      now.current.isOver = true;
      setOver(true);
    },
  };
}
