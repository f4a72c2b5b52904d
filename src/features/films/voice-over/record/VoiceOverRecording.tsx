import { Recording } from '#/media/mic-bars/Recording';

/** The height of each bar, the factor by which it stretches, and how long that takes in milliseconds. */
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

/** The bars that move on the record button during a recording. */
export const VoiceOverRecording = () => <Recording bars={BARS} />;
