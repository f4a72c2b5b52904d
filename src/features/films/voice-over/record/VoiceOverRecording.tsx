import { Recording } from '#/media/mic-bars/Recording';

/** Height, peak and milliseconds of each bar. */
const BARS = [
  [8, 1.3, 300],
  [15, 1.2, 400],
  [24, 1.3, 250],
  [15, 1.3, 200],
  [12, 1.3, 400],
  [24, 1.3, 250],
  [15, 1.3, 200],
  [9, 1.3, 3500],
].map(([height = 0, peak = 1, duration = 0]) => ({ width: 4, height, peak, duration }));

/** The learner's voice, as a wave on the record button. */
export const VoiceOverRecording = () => <Recording bars={BARS} />;
