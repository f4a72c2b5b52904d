import { useState } from 'react';

import { useSelector } from '#/store/selectors';

/** A piece that can be heard. All pieces of a post have its place among the news. */
export interface PlayingProps {
  index: number;
  /** From now on, this post alone plays. */
  setCurrentPlayingIndex: (index: number) => void;
}

/**
 * Whether a sound or film plays. It begins when its post's turn comes, and is silent as soon as
 * another post has its turn.
 */
export function usePlayback({ index, setCurrentPlayingIndex }: PlayingProps) {
  const hasTurn = useSelector(({ noti }) => noti.playingIndex === index);
  const [followed, setFollowed] = useState(hasTurn);
  const [paused, setPaused] = useState(!hasTurn);
  if (followed !== hasTurn) {
    setFollowed(hasTurn);
    setPaused(!hasTurn);
  }

  return {
    paused,
    pause: () => setPaused(true),
    /** Without asking for its turn: after a move on the time line. */
    play: () => setPaused(false),
    toggle() {
      setPaused(!paused);
      if (paused) setCurrentPlayingIndex(index);
    },
  };
}
