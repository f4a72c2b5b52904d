/** A packaged sound: a number on the phone, an address in the browser. */
export type SoundFile = number | string;

/** The short sound effects with which the app responds to the learner. */
export const Sounds = {
  right: require('./audios/right.mp3') as SoundFile,
  wrong: require('./audios/wrong.mp3') as SoundFile,
  end_record: require('./audios/end_record_sound.mp3') as SoundFile,
  next_audio: require('./audios/next_audio.mp3') as SoundFile,
  next_exam_test: require('./audios/next_exam_test.mp3') as SoundFile,
  nudge_01: require('./audios/nudge_01.mp3') as SoundFile,
  nudge_02: require('./audios/nudge_02.mp3') as SoundFile,
  nudge_03: require('./audios/nudge_03.mp3') as SoundFile,
  correct_answer: require('./audios/correct_answer.mp3') as SoundFile,
  correct_answer_v2: require('./audios/correct_answer_v2.mp3') as SoundFile,
  time_count_down: require('./audios/time_count_down.mp3') as SoundFile,
  xylophone_fail: require('./audios/xylophone_fail.mp3') as SoundFile,
} as const;
