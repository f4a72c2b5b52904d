import { AnimationRegistry } from '#/assets/animations';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { ratioW } from '#/theme/scale';

/** The icon of a wide microphone button while it records. */
export const RecordingWave = () => (
  <AnimationPlayer
    source={AnimationRegistry.mic}
    style={{ width: ratioW(100), height: ratioW(50) }}
  />
);
