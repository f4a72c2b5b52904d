import type { LessonMedia } from '../../../course/lesson-media';
import { translations } from '../../../course/translator';
import { readEveryday } from '../translator/data';
import { entries } from './entries';

/**
 * Asks `media` for the voices of everything that the dictionary and the translator can answer, so that
 * `art/lessons.mjs` can make them.
 */
export function everyAnswer(media: LessonMedia) {
  for (const { word } of entries) media.voice(word);
  // Sentences with a placeholder, such as one for a name, have no voice.
  for (const { english } of readEveryday())
    if (!english.includes('{')) media.line(english, 'woman');
  for (const wordings of Object.values(translations)) {
    for (const text of Object.values(wordings)) media.line(text, 'woman');
  }
}
