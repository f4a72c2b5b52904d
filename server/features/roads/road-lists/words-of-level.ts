import type { VocabOutline } from '../../../../src/features/roads/road-lists/words/requests';
import type { Call } from '../../../core/call';
import { Refusal } from '../../../core/refusal';
import { levels } from '../../../course/levels';
import { mediaFor } from '../../../course/media-for';
import { allWords } from '../../lessons/lesson-base/items';
import { groupOf, isLearned, type MemoryGroup } from '../../lessons/lesson-base/memory';

const STATUSES: Record<MemoryGroup, string> = {
  new: 'NEW_LEARN',
  practice: 'NEW_PRACTICE',
  close_memorize: 'NEARLY_MEMORIZED',
  memorize: 'MEMORIZED',
};

/** The words of a level, and how well the learner remembers each. */
export function wordsOfLevel(call: Call): VocabOutline {
  const { learner, query } = call;
  const level = levels.find(({ id }) => id === Number(query.level_id));
  if (!level) throw new Refusal(100, 'Không tìm thấy level này.');
  const words = allWords.filter((word) => word.level === level);
  return {
    name: level.name,
    vocabs: words.map((word) => ({
      word_id: word.id,
      word: word.text,
      meaning: word.meaning,
      audio: mediaFor(call).voice(word.text),
      status: isLearned(learner, word) ? STATUSES[groupOf(learner, word)] : undefined,
    })),
    is_continue: words.some((word) => isLearned(learner, word)),
  };
}
