import { SAMPLE_RATE } from '#/constants/media';

/** How every recording is made: what the scoring understands. */
export const RecorderOptions = {
  sampleRate: SAMPLE_RATE,
  channels: 1,
  bitsPerSample: 16,
  /** Android's input for voice recognition. */
  audioSource: 6,
} as const;

export interface RecorderSetup {
  sampleRate: number;
  channels: number;
  bitsPerSample: number;
  audioSource: number;
  /** The file's name. The last `init` decides where the next recording goes. */
  wavFile: string;
}

/** The samples of a moment: 16 bits each, little-endian, mono. */
export type Chunk = Int16Array;

/** The app has one recorder. Whoever records counts on nobody else doing so. */
export const recorder = {
  /** Makes ready, so that `start` is quick. Does nothing but note the name while recording. */
  init(_setup: RecorderSetup): void {
    throw new Error('Not built yet');
  },
  /** Completes when the microphone is being asked for sound; rejects when it can't be had. */
  async start(): Promise<void> {
    throw new Error('Not built yet');
  },
  /**
   * The address of the finished WAV file, playable and fit for a form. Rejects when nothing was being
   * recorded: an older recording is never handed out again.
   */
  async stop(): Promise<string> {
    throw new Error('Not built yet');
  },
  /** Samples as they come; the result ends the listening. */
  onData(_listener: (chunk: Chunk) => void): () => void {
    throw new Error('Not built yet');
  },
};
