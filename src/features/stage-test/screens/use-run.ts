/*
 * Keeps the learner's place in a test and gets the answers saved. findNext gives the next question
 * together with those counted as given; saveData stores the current answer and the given ones, and
 * finishes the test when no question follows. Moving on is a separate call and saves nothing. Once
 * all saves are accepted the done screen replaces this one, while a look back returns to where it
 * came from.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { useCollectedSaves } from '#/features/study-requests/collected-saves';
import { saveDataTestFinishAction, type StageTestAnswer } from '#/features/test-requests/actions';
import { useLeadOn } from '#/hooks/lead-on';
import { markFront } from '#/services/in-front';
import { goBack, replace, type RouteParams } from '#/services/navigation';

import type { PlacedQuestion } from '../logic/sections';
import { findNext, type NextQuestion } from '../logic/walk';
import { answerOf } from '../question';

type Test = RouteParams[typeof SCREEN_NAME.FINISH_TEST_SCREEN];

/** How the test ends: its saves are waited for, one of them has failed, or all are accepted. */
type Ending = 'saving' | 'failed' | 'saved';

/** The learner's way through the test. Each of its moves counts only from the question it is made at. */
export function useRun({ data, stage_id, level_mission_user_id, re_learn, isDetail }: Test) {
  const { module, turn_play } = data;
  const saves = useCollectedSaves(saveDataTestFinishAction);
  const [first] = useState(() => findNext(module, -1, { isDetail }));
  const [at, setAt] = useState(first.at);
  // Changes at once, while `at` inside a callback stays that of its render. On a quick second
  // press at question 3, standing is already 4, so the call is dropped and 4 isn't skipped.
  const standing = useRef(first.at);
  const [ending, setEnding] = useState<Ending>();
  // The finish under way, shared by all who ask meanwhile. It is cleared when done, so a failed
  // finish can be tried again.
  const finishing = useRef<Promise<boolean>>(null);

  const save = ({ type, place }: PlacedQuestion, answer: StageTestAnswer) =>
    saves.save(place, { ...answer, turn_play, type, stage_id });

  function saveGiven({ given }: NextQuestion) {
    for (const question of given) {
      const { question_id, subtype } = question.data;
      const data = { question_id, subtype } as typeof question.data;
      // No learner's input exists for these, so they are saved with empty fields and as right.
      save(question, answerOf(data, { fields: {}, isRight: true }));
    }
  }

  async function finishSaves() {
    // Taken before the wait, so a late failure raises no toast once the learner has gone
    // elsewhere.
    const isStillHere = markFront();
    setEnding('saving');
    const isWhole = await saves.finish();
    finishing.current = null;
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

  // If there is nothing to ask from the start, no saveData call will come, and the finish has to
  // begin here.
  const begin = useEffectEvent(() => {
    saveGiven(first);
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
  // Holds when the look back moves past its last question, or has none to show at all.
  useLeadOn(!!isDetail && at === undefined, goBack);

  function saveData(answer: StageTestAnswer) {
    // A call from a question already left saves nothing, and true tells it that there is nothing
    // to wait for.
    if (at === undefined || standing.current !== at) return Promise.resolve(true);
    // The last answer is already being saved, so a repeated press gets the same promise and no
    // second save.
    if (finishing.current) return finishing.current;
    const next = findNext(module, at);
    save(module[at]!, answer);
    saveGiven(next);
    // Before the last question the caller isn't held up by the save; at the last one it gets the
    // outcome of all saves.
    return next.at === undefined ? finish() : Promise.resolve(true);
  }

  function move(by: 1 | -1) {
    if (at === undefined || standing.current !== at) return;
    const next = findNext(module, at, { by, isDetail }).at;
    // The last answer's save leads on from the test; there is nothing before the first question.
    if (next === undefined && !(isDetail && by > 0)) return;
    standing.current = next;
    setAt(next);
  }

  return {
    at,
    question: at === undefined ? undefined : module[at],
    isFinish: at !== undefined && findNext(module, at, { isDetail }).at === undefined,
    ending,
    finish: () => void finish(),
    resend: saves.resend,
    saveData,
    onNextQuestion: () => move(1),
    onBackQuestion: () => move(-1),
  };
}
