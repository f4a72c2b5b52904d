import { useEffect, useState } from 'react';

import { useTimers } from '#/hooks/timers';
import { GlobalDownloadAudioPlayer } from '#/media/players/GlobalDownloadAudioPlayer';
import { usePauseRules } from '#/media/players/pause-rules';

/** Milliseconds until the reply plays. By then, it has scrolled into view. */
const PLAY_AFTER = 1000;

interface Props {
  audioUrl?: string;
  /** Once this has been true, the reply stays silent. */
  isCutOff: boolean;
}

/** Plays one reply of the tutor, once. */
export function ReplyPlayer({ audioUrl, isCutOff }: Props) {
  const [isDue, setDue] = useState(false);
  const [isOver, setOver] = useState(false);
  const end = () => setOver(true);

  usePauseRules(end);
  if (isCutOff && !isOver) end();
  const after = useTimers();
  useEffect(() => after(PLAY_AFTER, () => setDue(true)), [after]);

  if (isOver) return null;
  return <GlobalDownloadAudioPlayer audioUrl={audioUrl} paused={!isDue} onEnd={end} />;
}
