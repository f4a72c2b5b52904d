import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { useLeadOn } from '#/hooks/lead-on';
import { useLeaveOnce } from '#/hooks/leave-once';
import { markFront } from '#/services/in-front';
import { goBack, replace, type RouteParams } from '#/services/navigation';
import { useCollectedSaves } from '#/store/saves/collected-saves';

import type { PlacedQuestion } from '../logic/sections';
import { findNext } from '../logic/walk';
import { answerOf } from '../question';
import { saveDataTestFinishAction, type StageTestAnswer } from '../requests';

export type Test = RouteParams[typeof SCREEN_NAME.FINISH_TEST_SCREEN];

/**
 * How the end of the test is going: its last saves are under way, one has failed, or all have been accepted.
 */
type Ending = 'saving' | 'failed' | 'saved';

/** Leads the learner through the test or, when they look back, through an answered one. */
export function useRun(test: Test) {
  const { data, stage_id, level_mission_user_id, re_learn, isDetail } = test;
  const { module, turn_play } = data;
  const saves = useCollectedSaves(saveDataTestFinishAction);
  const [first] = useState(() => findNext(module, -1, { isDetail }));
  /**
   * `at` is the index of the question on screen, `moves` the number of moves so far, and `turn` the
   * question's distance from the first one.
   */
  const [shown, setShown] = useState({ at: first.at, moves: 0, turn: 0 });
  /**
   * The index of the current question, updated before the next render, so that a second press on the same
   * question does nothing.
   */
  const standing = useRef(first.at);
  const [ending, setEnding] = useState<Ending>();
  const finishing = useRef<Promise<boolean>>(null);

  const save = ({ type, place }: PlacedQuestion, answer: StageTestAnswer) =>
    saves.save(place, { ...answer, turn_play, type, stage_id });

  function saveGiven(given: PlacedQuestion[]) {
    for (const question of given) {
      const { question_id, subtype } = question.data;
      const record = { question_id, subtype } as typeof question.data;
      save(question, answerOf(record, { fields: {}, isRight: true }));
    }
  }

  async function finishSaves() {
    const isStillHere = markFront();
    setEnding('saving');
    const isWhole = await saves.finish();
    if (!isWhole) finishing.current = null;
    setEnding(isWhole ? 'saved' : 'failed');
    if (!isWhole && isStillHere()) {
      showError({ title: 'Đã có lỗi xảy ra bạn vui lòng thử lại nhé!' });
    }
    return isWhole;
  }

  function finish() {
    finishing.current = finishing.current ?? finishSaves();
    return finishing.current;
  }

  const begin = useEffectEvent(() => {
    saveGiven(first.given);
    if (first.at === undefined && !isDetail) void finish();
  });
  useEffect(() => begin(), []);

  useLeadOn(ending === 'saved', () =>
    replace(SCREEN_NAME.DONE_FINISH_TEST_SCREEN, {
      turn_play,
      level_mission_user_id,
      re_learn,
      stage_id,
    }),
  );
  /**
   * Closes the answered test that the learner looks back at, but only once. The presses on its buttons are
   * delayed, so one may take effect after the test has already closed.
   */
  const closeReplay = useLeaveOnce(goBack);
  useLeadOn(!!isDetail && first.at === undefined, closeReplay);

  /** Moves on from the question at `from`, unless the learner has already left it. */
  function move(from: number, by: 1 | -1) {
    if (standing.current !== from) return;
    const to = findNext(module, from, { by, isDetail }).at;
    // There is nothing before the first question. After the last one, a test stays open until `finish` has
    // saved its answers. Only an answered test that the learner looks back at closes here.
    if (to === undefined && (!isDetail || by < 0)) return;
    standing.current = to;
    if (to === undefined) closeReplay();
    else setShown(({ moves, turn }) => ({ at: to, moves: moves + 1, turn: turn + by }));
  }

  /**
   * Saves the questions after `from` that are skipped but count as right. If no question is left, it also
   * ends the test, and resolves to false if that fails.
   */
  function pass(from: number) {
    const { at, given } = findNext(module, from);
    saveGiven(given);
    return at === undefined ? finish() : Promise.resolve(true);
  }

  return {
    ...shown,
    move,
    saveData(from: number, answer: StageTestAnswer) {
      if (standing.current !== from) return Promise.resolve(true);
      if (finishing.current) return finishing.current;
      save(module[from]!, answer);
      return pass(from);
    },
    /** Moves on without an answer. */
    skip(from: number) {
      if (!isDetail && standing.current === from) void pass(from);
      move(from, 1);
    },
    ending,
    finish: () => void finish(),
    closeReplay,
  };
}
