import { withName } from '../../../core/own-name';
import type { CourseMedia } from '../../../course/media-for';
import type { DialogueTurn } from './content/types';
import { outlineOf } from './outline';
import { allSituations, type Situation } from './situations';

export const dialoguesOf = ({ dialogue, extension }: Situation) =>
  [dialogue, extension].filter((each) => each !== undefined);

export const repliesIn = ({ reply, otherReply = [] }: DialogueTurn) => [...reply, ...otherReply];

/** Asks `media` for every file that the tutor's talks need. */
export function everySituation(media: CourseMedia) {
  for (const situation of allSituations) {
    outlineOf(situation, media);
    const { character, samples, isActed } = situation;
    for (const { opening, turns } of dialoguesOf(situation)) {
      for (const [text, , voice] of [opening, ...turns.map(repliesIn)].flat()) {
        if (voice !== 'silent') media.line(text, character.voice);
        if (isActed) media.lips(text, character.voice);
      }
      // Corrections have a voice. If the talk has sample sentences, so do all of its hints.
      for (const { hint, mistake } of turns)
        if (mistake || samples) media.line(withName(hint[0]), 'woman');
    }
    for (const [text] of samples?.flatMap(({ sentences }) => sentences) ?? [])
      media.line(withName(text), 'woman');
  }
  return allSituations;
}
