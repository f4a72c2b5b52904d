/*
 * Builds the two instruction steps that frame a lesson's sentence pattern: one introduces it with
 * an example, the other recaps it with a tip. Both take the pattern from the taught entry and
 * return undefined if it has none, so the caller must drop the missing step. They share `formula`
 * for the coloured structure and `narrated` for the pairs of text and audio fields, in which
 * Vietnamese lines get either an English voice line or a pause.
 */
import type { PatternEntry } from '../../../../course/content/types';
import type { CourseMedia } from '../../../../course/media-for';
import { coloured } from '../../../lessons/structure-lessons/structure-steps';
import type { TaughtInFull } from './taught';
import type { Draft } from './types';

/**
 * Builds two fields for each narrated line: its text, and its audio under the same name with "audio_" in
 * front.
 */
const narrated = (lines: Record<string, [text: string, audio: string]>) =>
  Object.fromEntries(
    Object.entries(lines).flatMap(([field, [text, audio]]) => [
      [field, text],
      [`audio_${field}`, audio],
    ]),
  );

/**
 * Only the first English piece is voiced, since the pieces after it are slots to fill and not a
 * sentence to say.
 */
const formula = ({ en, vi }: PatternEntry, media: CourseMedia) =>
  narrated({
    structure_en_highlight: [coloured(en, ' + '), media.voice(en[0])],
    structure_vi_highlight: [coloured(vi, ' + '), media.pause()],
  });

export function introducePattern(taught: TaughtInFull, media: CourseMedia): Draft | undefined {
  const { pattern, scene, cue, variant } = taught.entry;
  if (!pattern) return undefined;
  const [fixed] = pattern.en;
  const example = coloured([fixed, variant[0].slice(fixed.length).trim()], ' ');
  // The underscores around the question belong to the displayed text only. The voice gets the
  // plain sentence.
  return {
    type: 'INSTRUCTION_INTRODUCE',
    data: {
      thumbnail_1: media.clip('meet', cue[0]),
      thumbnail_2: media.clip(scene, taught.sentence[0]),
      ...formula(pattern, media),
      ...narrated({
        text_1_screen_1: [pattern.setting, media.pause()],
        question_highlight: [`_${cue[0]}_`, media.voice(cue[0])],
        text_2_screen_1: [pattern.need, media.pause()],
        text_1_screen_2: ['Hãy nghe câu trả lời:', media.voice('Listen to the answer.')],
        text_2_screen_2: ['Cấu trúc của câu này là:', media.voice('Here is the pattern.')],
        text_3_screen_2: ['Ví dụ:', media.voice('For example.')],
        example_highlight: [example, media.voice(variant[0])],
        text_4_screen_2: ['Giờ đến lượt bạn nhé!', media.voice("Now it's your turn.")],
      }),
    },
  };
}

/**
 * Repeats the question and the formula of `introducePattern`, but gives the pattern's tip in place
 * of an example and shows a still scene instead of clips.
 */
export function recapPattern({ entry }: TaughtInFull, media: CourseMedia): Draft | undefined {
  const { pattern, scene, cue } = entry;
  if (!pattern) return undefined;
  return {
    type: 'INSTRUCTION_FINISH',
    data: {
      thumbnail: media.scene(scene),
      ...formula(pattern, media),
      ...narrated({
        text_1_screen_1: ['Khi có người hỏi bạn:', media.voice('When somebody asks you.')],
        question_highlight: [`_${cue[0]}_`, media.voice(cue[0])],
        text_1_screen_2: ['Hãy trả lời bằng cấu trúc:', media.voice('Answer like this.')],
        text_2_screen_2: [pattern.tip, media.pause()],
        text_3_screen_2: ['Giờ đến lượt bạn nhé!', media.voice("Now it's your turn.")],
      }),
    },
  };
}
