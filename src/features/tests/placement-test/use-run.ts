import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { Sounds } from '#/assets/sounds';
import { SCREEN_NAME } from '#/constants/route-names';
import { useLeadOn } from '#/hooks/lead-on';
import { useNetworkInfo } from '#/hooks/network-info';
import { playSound, type PlayingSound } from '#/platform/playback/sound';
import { device } from '#/services/device-facts';
import { replace } from '#/services/navigation';
import { useCollectedSaves } from '#/store/saves/collected-saves';

import type { LevelTest, LevelTestAnswer } from './records';
import { saveDataTestLevelAction } from './requests';
import { begin, goOn, placeQuestions } from './walk';

/**
 * Returns a function that plays the same sound after every answer, right or wrong. Each sound cuts off the
 * previous one.
 */
function useAudioNextExamTest() {
  const playing = useRef<PlayingSound>(undefined);
  return () => {
    playing.current?.stop();
    playing.current = playSound(Sounds.next_exam_test, { volume: 0.5 });
  };
}

/** Leads the learner through the questions, saves their answers, and opens the result at the end. */
export function useRun(test: LevelTest) {
  const saves = useCollectedSaves(saveDataTestLevelAction);
  const playNextSound = useAudioNextExamTest();
  const { isOffline } = useNetworkInfo();
  const [walk] = useState(() => placeQuestions(test));
  const [standing, setStanding] = useState(() => begin(walk));
  /**
   * The same as `standing`, but updated before the next render, so that a second press on the same question
   * does nothing.
   */
  const latest = useRef(standing);
  const [isSaved, setSaved] = useState(false);
  const turn = { ...device(), turn_play: test.turn_play, question_code: test.question_code };

  /** Moves on from a question. Returns false if the learner has already left it. */
  function move(from: number, scored?: number) {
    if (latest.current.isOver || latest.current.at !== from) return false;
    latest.current = goOn(walk, latest.current, scored);
    setStanding(latest.current);
    return true;
  }

  const waitForSaves = useEffectEvent(() => {
    let isAwaited = true;
    void saves.finish().then(() => isAwaited && setSaved(true));
    return () => {
      isAwaited = false;
      setSaved(false);
    };
  });
  // The result has to wait for a connection. Once the app is online again, `waitForSaves` first saves the
  // lost answers, because the result would lack them otherwise.
  const isDue = standing.isOver && !isOffline;
  useEffect(() => (isDue ? waitForSaves() : undefined), [isDue]);
  useLeadOn(isSaved, () => replace(SCREEN_NAME.EXAM_FINISH, turn));

  return {
    walk,
    standing,
    submit(from: number, answer: LevelTestAnswer) {
      if (!move(from, answer.scored)) return;
      playNextSound();
      saves.save(from, { ...turn, ...answer });
    },
    skip: (from: number) => void move(from),
  };
}
