/** Every recording, in Hz. */
export const SAMPLE_RATE = 16000;

/** The least size of a recording in thousands of bytes: a shorter one is refused. */
export const FILE_TOO_SHORT = 10;
export const STRING_AUDIO_SHORT = 'Bạn nói ngắn quá mình chưa kịp ghi âm 🥲';

/** The volume of every player, and of the right and wrong answer sounds. */
export const VOLUME = 1;
export const VOLUME_RIGHT_WRONG = 1;

/** What a speaking screen keeps about its recorder: it starts a recording only from "NORMAL". */
export const AUDIO_STATUS = { RECORDING: 'RECORDING', NORMAL: 'NORMAL' } as const;

export const SPEED = { speed75: 0.75, speed100: 1, speed125: 1.25 } as const;

/** Subtitles: English with Vietnamese under it, one of the two, or none. */
export const SUBS = { ALL: 'ALL', ENG: 'ENG', VIE: 'VIE', OFF: 'OFF' } as const;
