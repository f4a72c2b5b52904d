import type { LessonMedia } from '../lessons/lesson-media';
import { entries } from './dictionary';
import { lookupEntries } from './lookup';
import { translations } from './translator';

/** All that the dictionary and the translator can answer, for making its voices. */
export function everyAnswer(media: LessonMedia) {
  for (const { word } of [...entries, ...lookupEntries]) media.voice(word);
  for (const wordings of Object.values(translations)) {
    for (const text of Object.values(wordings)) media.line(text, 'woman');
  }
}
