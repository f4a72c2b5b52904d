import { useEffect, useEffectEvent, useState } from 'react';

import { useSelector } from '#/store/selectors';

/** A piece that can be heard. All pieces of a post have its place among the news. */
export interface PlayingProps {
  index: number;
  /** From now on, this post alone plays, or none. */
  setCurrentPlayingIndex: (index: number | null) => void;
}

/**
 * Whether a sound or film plays. It begins when its post's turn comes, along with the piece that was
 * pressed, and is silent as soon as another post has its turn.
 */
export function usePlayback({ index, setCurrentPlayingIndex }: PlayingProps) {
  const hasTurn = useSelector(({ noti }) => noti.playingIndex === index);
  const [followed, setFollowed] = useState(hasTurn);
  const [paused, setPaused] = useState(!hasTurn);
  const [isPressed, setPressed] = useState(false);
  if (followed !== hasTurn) {
    setFollowed(hasTurn);
    setPaused(!hasTurn);
    if (!hasTurn) setPressed(false);
  }

  function play() {
    setPaused(false);
    setPressed(true);
    setCurrentPlayingIndex(index);
  }

  // A list drops the rows that are scrolled far away. One that was silent is so when it comes back.
  const leave = useEffectEvent(() => {
    if (hasTurn && paused) setCurrentPlayingIndex(null);
  });
  useEffect(() => () => leave(), []);

  return {
    paused,
    playsAlong: !isPressed,
    pause: () => setPaused(true),
    play,
    toggle: () => (paused ? play() : setPaused(true)),
  };
}
