import type { ExplanationData } from '../content';

/** The pieces of an explanation, in the order in which they appear. */
const PIECES = [
  { fields: ['thumbnail', 'text_1'], sound: 'audio_text_1' },
  {
    fields: ['question_highlight_en', 'question_highlight_vi'],
    sound: 'audio_question_highlight',
  },
  { fields: ['text_2'], sound: 'audio_text_2' },
  { fields: ['text_3', 'text_4'], sound: 'audio_text_3' },
  { fields: ['text_5'], sound: 'audio_text_5' },
] as const satisfies { fields: (keyof ExplanationData)[]; sound: keyof ExplanationData }[];

export type PieceName = (typeof PIECES)[number]['fields'][0];

export interface Piece {
  name: PieceName;
  audio?: string;
}

/** Returns the pieces that have content or a sound. An empty piece would only cost the learner a tap. */
export const piecesOf = (data: ExplanationData): Piece[] =>
  PIECES.filter(({ fields, sound }) => data[sound] || fields.some((field) => data[field])).map(
    ({ fields: [name], sound }) => ({ name, audio: data[sound] }),
  );
