/**
 * The fields of a narrated step, in the order in which they appear. Each has its own beat, which lasts as
 * long as the field's narration or video.
 */
export type Script<Field extends string> = readonly { field: Field; isVideo?: boolean }[];

/** The content of a narrated step. The narration of `text_1`, for example, is in `audio_text_1`. */
export type Narrated<Field extends string> = Partial<Record<Field | `audio_${Field}`, string>>;

export const INTRODUCTION = [
  { field: 'text_1_screen_1' },
  { field: 'thumbnail_1', isVideo: true },
  { field: 'question_highlight' },
  { field: 'text_2_screen_1' },
  { field: 'text_1_screen_2' },
  { field: 'thumbnail_2', isVideo: true },
  { field: 'text_2_screen_2' },
  { field: 'structure_en_highlight' },
  { field: 'structure_vi_highlight' },
  { field: 'text_3_screen_2' },
  { field: 'example_highlight' },
  { field: 'text_4_screen_2' },
] as const;

export const RECAP = [
  { field: 'text_1_screen_1' },
  { field: 'question_highlight' },
  { field: 'text_1_screen_2' },
  { field: 'structure_en_highlight' },
  { field: 'structure_vi_highlight' },
  { field: 'text_2_screen_2' },
  { field: 'text_3_screen_2' },
] as const;

export type Introduction = Narrated<(typeof INTRODUCTION)[number]['field']>;
export type Recap = Narrated<(typeof RECAP)[number]['field']> & { thumbnail?: string };

/** Returns the index of the next beat. Skips a video that is missing, because it would never end. */
export function beatAfter<Field extends string>(
  beat: number,
  script: Script<Field>,
  data: Narrated<Field>,
): number {
  const next = script[beat + 1];
  return next?.isVideo && !data[next.field] ? beatAfter(beat + 1, script, data) : beat + 1;
}
