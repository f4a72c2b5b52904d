import type { LessonMedia } from '../../../course/lesson-media';
import type { Item } from '../../lessons/lesson-base/items';

/** An entry in the learner's book of words and phrases, or of sentence patterns. */
export function bookEntry(item: Item, { voice }: Pick<LessonMedia, 'voice'>) {
  if (item.kind !== 'STRUCTURE') {
    const { id, text, meaning } = item;
    return { word_id: id, word: text, meaning, audio: voice(text) };
  }
  // A sentence pattern is shown by its first example, because its fixed words alone would say little.
  const [[question_en, question_vi]] = item.examples;
  return { question_en, question_vi, question_audio: voice(question_en) };
}
