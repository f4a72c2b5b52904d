/** The sample rate of every recording, in Hz. */
export const SAMPLE_RATE = 16000;

/** The smallest size of a recording that `MicSpeak` accepts, in thousands of bytes. */
export const FILE_TOO_SHORT = 10;
export const STRING_AUDIO_SHORT = 'Bạn nói ngắn quá mình chưa kịp ghi âm 🥲';

/** The default volume of players, and the volume of the sounds for right and wrong answers. */
export const VOLUME = 1;
export const VOLUME_RIGHT_WRONG = 1;

/** The state of a speaking screen's recorder. A recording can only start from `NORMAL`. @public */
export const AUDIO_STATUS = { RECORDING: 'RECORDING', NORMAL: 'NORMAL' } as const;

export const SPEED = { speed75: 0.75, speed100: 1, speed125: 1.25 } as const;

/** Which subtitles a video shows: English with Vietnamese under it, one of the two, or none. */
export const SUBS = { ALL: 'ALL', ENG: 'ENG', VIE: 'VIE', OFF: 'OFF' } as const;
