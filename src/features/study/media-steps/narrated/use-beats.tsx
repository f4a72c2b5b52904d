import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { AudioSpeak, type AudioSpeakHandle } from './AudioSpeak';
import { beatAfter, type Narrated, type Script } from './scripts';

/**
 * Plays a narrated step, one field of its script after another. The step must render `narrator`, and each
 * field for which `isIn` returns true.
 */
export function useBeats<Field extends string>(
  script: Script<Field>,
  data: Narrated<NoInfer<Field>>,
) {
  const [beat, setBeat] = useState(0);
  const voice = useRef<AudioSpeakHandle>(null);

  const beatOf = (field: Field) => script.findIndex((each) => each.field === field);
  // A video stays on screen while the next fields follow, and may still fail then. So only the end of the
  // current field moves the step on.
  const end = (ended: number) =>
    setBeat((running) => (running === ended ? beatAfter(ended, script, data) : running));

  const narrate = useEffectEvent((begun: number) => {
    const line = script[begun];
    if (line && !line.isVideo) voice.current?.handlePlaySound(data[`audio_${line.field}`]);
  });
  useEffect(() => narrate(beat), [beat]);

  return {
    narrator: <AudioSpeak ref={voice} onPlayFinish={() => end(beat)} />,
    isIn: (field: Field) => beat >= beatOf(field),
    endVideo: (field: Field) => end(beatOf(field)),
    isOver: beat >= script.length,
    isEmpty: script.every(({ field }) => !data[field]),
  };
}
