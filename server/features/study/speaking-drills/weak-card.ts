import type { WeakCard } from '../../../../src/features/study/speaking-drills/weak-card/requests';
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { voiceOf } from '../../../course/media-for';
import { findLesson, talkStages, topicsOf } from '../../../course/topics';
import { textKey } from '../../../speech/spelling';
import { openLesson } from '../study-lessons/access';
import { lessonIdOf } from '../study-lessons/course/lesson';
import { isInFull, learnLessonsOf, taughtIn } from '../study-lessons/course/taught';

/** The sentences whose pronunciation is written down in the course. */
const sentences = topicsOf(talkStages).flatMap(learnLessonsOf).map(taughtIn).filter(isInFull);
const byKey = new Map(sentences.map((taught) => [textKey(taught.sentence[0]), taught]));

/** The sentence that the learner has pronounced worst. Only their latest score for each sentence counts. */
function weakest({ sentenceScores = {} }: Learner) {
  const [worst] = Object.entries(sentenceScores)
    .filter(([key]) => byKey.has(key))
    .sort(([, a], [, b]) => a - b);
  return worst && byKey.get(worst[0]);
}

export function weakCard(call: Call): WeakCard {
  const { lesson_id } = openLesson(call, lessonIdOf(Number(call.query.lesson_detail_id)));
  const topic = findLesson(lesson_id)?.topic;
  const ofTopic = topic && learnLessonsOf(topic).map(taughtIn).find(isInFull);
  const weak = weakest(call.learner);
  const { sentence, entry } = weak ?? ofTopic ?? sentences[0]!;
  const [phrase, meaning_vi] = sentence;
  return {
    // Replaces the app's default title, which says that this is one of the learner's weak sentences.
    ...(!weak && { title: 'Luyện một câu của chủ đề' }),
    phrase,
    ipa: entry.ipa,
    meaning_vi,
    audio: voiceOf(call, phrase),
  };
}
