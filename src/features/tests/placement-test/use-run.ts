import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { Sounds } from '#/assets/sounds';
import { useCollectedSaves } from '#/components/saves/collected-saves';
import { SCREEN_NAME } from '#/constants/route-names';
import { useLeadOn } from '#/hooks/lead-on';
import { useNetworkInfo } from '#/hooks/network-info';
import { playSound, type PlayingSound } from '#/platform/playback/sound';
import { device } from '#/services/device-facts';
import { replace } from '#/services/navigation';

import type { LevelTest, LevelTestAnswer } from './records';
import { saveDataTestLevelAction } from './requests';
import { begin, goOn, placeQuestions } from './walk';

/** The sound that follows every answer, right or wrong. It cuts off the one before. */
function useAudioNextExamTest() {
  const playing = useRef<PlayingSound>(undefined);
  return () => {
    playing.current?.stop();
    playing.current = playSound(Sounds.next_exam_test, { volume: 0.5 });
  };
}

/** The learner's way through the test, and on to its result. */
export function useRun(test: LevelTest) {
  const saves = useCollectedSaves(saveDataTestLevelAction);
  const playNextSound = useAudioNextExamTest();
  const { isOffline } = useNetworkInfo();
  const [walk] = useState(() => placeQuestions(test));
  const [standing, setStanding] = useState(() => begin(walk));
  /** A second press, before the next question is drawn, is still one at the question before. */
  const latest = useRef(standing);
  const [isSaved, setSaved] = useState(false);
  const turn = { ...device(), turn_play: test.turn_play, question_code: test.question_code };

  /** Whether the learner still stood there. */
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
  // Without a line there is no result, and one asked for as soon as it is back would lack answers.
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
