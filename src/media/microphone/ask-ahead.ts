import { useEffect } from 'react';

import { micPermission } from '#/platform/microphone/mic-permission';
import { reportProblem } from '#/services/problems';

import { handleCheckPermission } from './check-permission';
import { recorder, RecorderOptions } from './recorder';

async function prepare() {
  if (await handleCheckPermission(micPermission, false)) {
    recorder.init({ ...RecorderOptions, wavFile: 'rerezoza.wav' });
  }
}

/** Asks for the microphone when the component mounts, so that the learner's first press records at once. */
export function useMicrophoneAhead() {
  useEffect(() => {
    prepare().catch((error) => reportProblem('microphone', error));
  }, []);
}
