import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { AudioSpeak, type AudioSpeakHandle } from './AudioSpeak';
import { beatAfter, type Narrated, type Script } from './scripts';

/**
 * Plays a script from its first beat. The step renders `narrator`, and each field for which `isIn` is true.
 */
export function useBeats<Field extends string>(
  script: Script<Field>,
  data: Narrated<NoInfer<Field>>,
) {
  const [beat, setBeat] = useState(0);
  const voice = useRef<AudioSpeakHandle>(null);

  const beatOf = (field: Field) => script.findIndex((each) => each.field === field);
  // A video stays on screen after its beat, and may still fail then. Only the current beat can end.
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
    /** Whether the step has nothing to show. */
    isEmpty: script.every(({ field }) => !data[field]),
  };
}
