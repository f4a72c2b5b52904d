import type { LessonMedia } from '../../../course/lesson-media';
import type { Item } from '../../lessons/lesson-base/items';

/** An item as the books of what has been learned list it. */
export function bookEntry(item: Item, { voice }: Pick<LessonMedia, 'voice'>) {
  if (item.kind !== 'STRUCTURE') {
    const { id, text, meaning } = item;
    return { word_id: id, word: text, meaning, audio: voice(text) };
  }
  // The words that stay would say little by themselves.
  const [[question_en, question_vi]] = item.examples;
  return { question_en, question_vi, question_audio: voice(question_en) };
}
