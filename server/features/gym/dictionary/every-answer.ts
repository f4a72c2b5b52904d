import type { LessonMedia } from '../../../course/lesson-media';
import { translations } from '../../../course/translator';
import { entries } from './entries';
import { lookupEntries } from './lookup';

/** All that the dictionary and the translator can answer, for making its voices. */
export function everyAnswer(media: LessonMedia) {
  for (const { word } of [...entries, ...lookupEntries]) media.voice(word);
  for (const wordings of Object.values(translations)) {
    for (const text of Object.values(wordings)) media.line(text, 'woman');
  }
}
