import { useEffect, useEffectEvent, useState } from 'react';

import { useSelector } from '#/store/selectors';

/**
 * Props of a piece that can play. `index` is the post's index in the news, so all pieces of a post share it.
 */
export interface PlayingProps {
  index: number;
  /** Lets only the post with this index play. With null, none plays. */
  setCurrentPlayingIndex: (index: number | null) => void;
}

/**
 * Controls one audio or video of a post. When the learner starts it, the others in the same post start, too,
 * and all other posts stop.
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

  // A list unmounts rows that are scrolled far away. If this piece is paused, it must not start when it is
  // mounted again.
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
