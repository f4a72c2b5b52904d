import type { LessonMedia } from '../../../course/lesson-media';
import { translations } from '../../../course/translator';
import { readEveryday } from '../translator/data';
import { entries } from './entries';

/** All that the dictionary and the translator can answer, for making its voices. */
export function everyAnswer(media: LessonMedia) {
  for (const { word } of entries) media.voice(word);
  // What has room for a name or a number has no voice.
  for (const { english } of readEveryday())
    if (!english.includes('{')) media.line(english, 'woman');
  for (const wordings of Object.values(translations)) {
    for (const text of Object.values(wordings)) media.line(text, 'woman');
  }
}
