import { firstSentences } from '../../../course/content/first-sentences';
import type { Sentence } from '../../../course/content/types';
import type { Line } from '../../../course/lesson-media';
import { talkStages, topicsOf } from '../../../course/topics';
import { sentencesIn } from '../../../speech/spelling';
import { films } from '../../films/videos/films';
import { allPhrases, allStructures, allWords } from '../../lessons/lesson-base/items';
import { listeningLessons } from '../../listening/listening-lessons/course';
import { coffeeLines } from '../../study/study-lessons/coffee/lessons';
import { longAnswer } from '../../study/study-lessons/course/extension';
import { everyLine } from '../../talks/ai-tutor/lines';
import { guidedLines } from '../../talks/guided-practice/lines';
import familyTalk from '../../talks/video-talk/family-talk.json';
import firstTalk from '../../talks/video-talk/first-talk.json';
import { reviewLines } from '../review-talk/script';
import { stories } from '../stories/stories';

const pairOf = ({ en, vi }: Pick<Line, 'en' | 'vi'>): Sentence => [en, vi];

/**
 * Adds a full stop to a Vietnamese title that ends without punctuation although its English is a question,
 * such as "Cho tôi gặp ông Hill" for "Could I speak to Mr Hill?". Otherwise, the translator would give it a
 * question mark too.
 */
const stopped = ([en, vi]: Sentence): Sentence =>
  en.endsWith('?') ? [en, vi.replace(/(?<![.!?])$/, '.')] : [en, vi];

/**
 * The titles of the lessons that are named after a sentence. All other titles only say what the learner does
 * in the lesson.
 */
const titles = topicsOf(talkStages)
  .flatMap(({ lessons }) => lessons)
  .filter(({ type }) => type === 'LEARN' || type === 'VIDEO')
  .map(({ english, vietnamese }) => stopped([english, vietnamese]));

/** The lines of the course, in English and Vietnamese. */
export const courseLines: Sentence[] = [
  ...everyLine(),
  ...coffeeLines,
  ...guidedLines,
  ...titles,
  ...Object.values(firstSentences).flatMap(({ cue, variant, extension }) => [
    cue,
    variant,
    ...(extension ? [longAnswer(extension)] : []),
  ]),
  ...allWords.flatMap(({ heard, read }) => [heard, read]),
  ...allPhrases.flatMap(({ text, meaning, heard, talk }): Sentence[] => [
    [text, meaning],
    heard,
    talk.reply,
  ]),
  ...allStructures.flatMap(({ examples, arrange }) => [...examples, arrange]),
  ...[firstTalk, familyTalk].flatMap(({ lines }) => Object.values(lines).map(pairOf)),
  ...listeningLessons.flatMap(({ content }) =>
    ('film' in content ? content.film : content.lines).map(pairOf),
  ),
  ...films.flatMap(({ lines }) => lines.map(pairOf)),
  ...reviewLines(),
  ...stories.flatMap(({ passages }) => passages.map(([en, vi]): Sentence => [en, vi])),
];

/**
 * Splits a text and its translation into pairs of sentences. Returns none if the two have different numbers
 * of sentences. Leaves out pairs in which only one side is a single word, such as "No, it doesn't." and
 * "Không."
 */
function partsOf([en, vi]: Sentence): Sentence[] {
  const [english, vietnamese] = [sentencesIn(en), sentencesIn(vi)];
  if (english.length !== vietnamese.length) return [];
  return english
    .map((sentence, at): Sentence => [sentence, vietnamese[at]!])
    .filter(([one, other]) => one.includes(' ') === other.includes(' '));
}

/**
 * The single sentences of all lines. Some translations only fit the line that they come from: when a man
 * says "I know.", it is "Anh biết." So the translator uses these last.
 */
export const lineParts: Sentence[] = courseLines.flatMap(partsOf);
