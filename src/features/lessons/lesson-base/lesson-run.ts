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
 * Decides when a lesson may move on. Steps end on their own timers, so a move can come due at any moment. It
 * then waits while a window is open, while the learner is asked whether to stop, and while they are on
 * another screen. Once the lesson is over, it is dropped.
 */
export function useLessonRun() {
  const navigation = useNavigation();
  const [stepKey, setStepKey] = useState(0);
  const [isOver, setOver] = useState(false);
  const [isHeld, setHeld] = useState(false);
  const isStill = use(StandsStill);
  /**
   * The current values. They are ahead of the state, because several calls can come before the next render.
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
    // The step has already faded out. If the move fails, the new key renders the same exercise again.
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
    /** Whether the lesson has been finished or stopped. It shows no steps any more. */
    isOver,
    /** Whether the lesson is still on at the moment of the call. Late replies must check this. */
    isOn,
    /**
     * Whether `hold` has paused the lesson: while the learner is asked whether to stop, and until the lesson
     * resumes or ends.
     */
    isHeld: isHeld && !isOver,

    /**
     * Ends the current step, then makes the move. Repeated calls, and calls from an earlier step, do nothing
     * and return false.
     */
    endStep(move: Move) {
      if (now.current.stepKey !== stepKey || now.current.isOver) return false;
      now.current.stepKey += 1;
      recorder.cancel();
      whenFree(move);
      return true;
    },

    /**
     * Makes a move that doesn't end a step, such as one after a reply, as soon as the lesson may move on.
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
