import { useEffect, useEffectEvent, useReducer } from 'react';

import { useDueEvent } from '#/hooks/due-event';

import type { GapLine } from '../../content';
import { useLineQueue } from '../../logic/use-line-queue';
import { rowOf } from '../DialogueRow';
import { fillGaps, START } from './gaps';
import { findMissingText } from './missing-text';

export interface ConversationItem extends GapLine {
  /** What the learner has to say. Empty if the line has no gap. */
  missing: string;
}

const read = (line: GapLine): ConversationItem => ({
  ...line,
  missing: line.is_check_answer
    ? findMissingText(line.sentence_correct ?? '', rowOf(line).text)
    : '',
});

/**
 * The pauses between lines, in milliseconds. After a line with a gap, the learner gets a moment to breathe
 * before they can fill the gap.
 */
const WAITS = {
  afterLine: ({ audio }: GapLine) => (audio ? 0 : 2000),
  afterLast: (line?: ConversationItem) => (line?.missing ? 1000 : 0),
};

/** Runs a conversation from one gap to the next. */
export function useConversationComplete(conversation: readonly GapLine[]) {
  const { shown, isRunning, run, isHeld, audioRef, player } = useLineQueue<ConversationItem>(WAITS);
  const [{ gaps, due }, send] = useReducer(fillGaps, START);
  useDueEvent(isHeld ? undefined : due, send);

  const shownGaps = shown.filter(({ missing }) => missing);
  const isGapOpen = shownGaps.length === gaps.length;
  const isOver = !isRunning && !isGapOpen && shown.length === conversation.length;
  const isNextDue = !isRunning && !isGapOpen && !isOver;

  const runToNextGap = useEffectEvent(() => {
    const coming = conversation.slice(shown.length).map(read);
    const gap = coming.findIndex(({ missing }) => missing);
    run(gap < 0 ? coming : coming.slice(0, gap + 1));
  });
  useEffect(() => {
    if (isNextDue) runToNextGap();
  }, [isNextDue]);

  return {
    rows: shown.map((line) => ({ line, gap: gaps[shownGaps.indexOf(line)] })),
    /** The gap that the learner may fill now. */
    openGap: isGapOpen && !isRunning ? gaps.at(-1) : undefined,
    isOver,
    /** Fills the open gap with the words that were recognised in a take. */
    handleFill: (heard?: string) => send({ heard, missing: shown.at(-1)?.missing ?? '' }),
    audioRef,
    player,
  };
}
