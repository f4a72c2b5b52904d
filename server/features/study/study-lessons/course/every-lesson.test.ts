/** @jest-environment node */
import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

import { ask } from '../../../../core/ask';
import { openLearners } from '../../../../core/learners';
import { lessonMedia } from '../../../../course/lesson-media';
import { voiceOf } from '../../../../course/media-for';
import { findLesson, talkStages, topicsOf } from '../../../../course/topics';
import { wordsOf } from '../../../../speech/spelling';
import { onboardingLessonIds } from '../../../onboarding/onboarding-lesson/lessons';
import { guidedRules } from '../../../talks/guided-practice/rules';
import { coffeeRules } from '../coffee/rules';
import { everyStudyLesson } from './every-lesson';
import { filmTalks } from './film-talks';
import { lessonIdOf, missionLessonIds } from './lesson';
import type { StudyStep } from './types';

/**
 * Collects the media paths that the lessons ask for. It fills up as a side effect of building the
 * lessons below, so it has to exist before them, and the test for missing files reads it later.
 */
const paths = new Set<string>();
/**
 * The comma expression records the path and then returns it unchanged, so this can stand wherever
 * a function from path to path is wanted.
 */
const note = (path: string) => (paths.add(path), path);
/**
 * Built once when the module loads and shared by all tests, which therefore must not modify it.
 * The overrides come after the spread so that they win, and they record pictures and filmed talks
 * too. The survey address isn't recorded, because it isn't a file.
 */
const lessons = everyStudyLesson({
  ...lessonMedia(note),
  picture: (name) => note(`pictures/${name}.png`),
  filmedTalk: (name) => note(`${name}.mp4`),
  survey: () => 'http://localhost/survey',
});
const stepsOf = (some: typeof lessons) =>
  some.flatMap(({ parts }) => parts.flatMap((part) => part.steps));
const steps = stepsOf(lessons);

/** The fields that the rules below check, from all types of steps. */
interface Data {
  word: string;
  sentence: string;
  sentence_en: string;
  sentence_hide: string;
  hide_sentence: string;
  sentences: string[];
  linking_word: string;
  right_answer_highlight: string;
  wrong_answer_highlight: string;
  answers: { answer?: string; answer_en?: string; answer_vi?: string; is_true_answer: boolean }[];
  improve_section: Data[];
  false_replies: { text: string; audio: string }[];
  true_replies: { text: string; audio: string }[];
  questions: Question[];
  animations: Data[];
  levels: Data[];
  /**
   * Lets has and isNarrated read fields by a name that is only known as text.
   */
  [field: string]: unknown;
}
interface Question {
  intro_start_timestamp: number;
  intro_end_timestamp: number;
  outro_start_timestamp?: number;
  outro_end_timestamp?: number;
  answers: { answer_start_timestamp: number; answer_end_timestamp: number }[];
}
/**
 * A cast without a check. It holds only as long as a rule reads the fields that belong to its own
 * type of step.
 */
const dataOf = ({ data }: StudyStep) => data as Data;

/**
 * Takes the field names as one text separated by spaces. A field that is empty or 0 counts as
 * missing.
 */
const has = (data: Data, fields: string) => fields.split(' ').every((field) => data[field]);
/**
 * Needs at least two texts, none of them empty and no duplicates, so a list with a single entry
 * fails.
 */
const areDistinct = (texts: unknown[]) =>
  texts.length > 1 && texts.every(Boolean) && new Set(texts).size === texts.length;

/**
 * Steps label their answers either with one text or with an English and a Vietnamese one. Both
 * labels are compared, because two answers that look the same in either language couldn't be told
 * apart.
 */
const hasOneRight = ({ answers }: Data) =>
  answers.filter((answer) => answer.is_true_answer).length === 1 &&
  areDistinct(answers.map((each) => each.answer ?? each.answer_en)) &&
  areDistinct(answers.map((each) => each.answer ?? each.answer_vi));

const offersWord = (data: Data) =>
  hasOneRight(data) && data.answers.find((each) => each.is_true_answer)?.answer_en === data.word;

/**
 * Whether the sentence has a single gap, which is as long as the word, and doesn't contain the word anywhere
 * else.
 */
const hasGap = (sentence: string, word: string) =>
  sentence.match(/_+/g)?.join(' ') === '_'.repeat(word.length) &&
  !wordsOf(sentence.toLowerCase()).includes(word.toLowerCase());

/**
 * Whether the sentence with hidden words matches the full sentence word for word, and has both hidden and
 * visible words.
 */
function maskFits({ sentence_en, sentence_hide }: Data) {
  // Compares the sentences position by position. For "No sugar, please." and "__ sugar, please."
  // there are three words, two shown and one hidden, so the counts agree at 3. A visible word that
  // differs from the original is in neither group, which makes the sum too small.
  const [words, masks] = [sentence_en.split(' '), sentence_hide.split(' ')];
  const shown = masks.filter((mask, at) => mask === words[at]);
  const hidden = masks.filter((mask) => mask.includes('_'));
  const counts = [words.length, shown.length + hidden.length];
  // The product is 0 when nothing is hidden or nothing is shown, so one comparison covers both
  // cases.
  return counts.every((count) => count === masks.length) && shown.length * hidden.length > 0;
}

/** All versions of the sentence: with the word in the first blank, in the second blank, and so on. */
function placements({ hide_sentence, word }: Data) {
  const [first = '', ...rest] = hide_sentence.split('_');
  return rest.map((_, chosen) =>
    rest
      .reduce((text, piece, at) => text + (at === chosen ? word : '') + piece, first)
      .replace(/ +(?=[ .?])/g, ''),
  );
}
/**
 * Strips the marks but keeps the text between the hide tags, so the result can be compared with a
 * plain sentence.
 */
const unmarked = (text: string) => text.replace(/[_|]|<\/?hide>/g, '');

/** Whether the film has two questions, and none of its shots overlap. */
function runsForward({ questions }: Data) {
  // Lists the times in the order in which the shots are expected in the film: introduction,
  // answers, then the outro. The outro is optional, and its missing times are dropped instead of
  // breaking the comparison.
  const times = questions.flatMap((question) => [
    question.intro_start_timestamp,
    question.intro_end_timestamp,
    ...question.answers.flatMap((each) => [each.answer_start_timestamp, each.answer_end_timestamp]),
    ...[question.outro_start_timestamp, question.outro_end_timestamp].flatMap((at) => at ?? []),
  ]);
  // Each time must be strictly later than the one before. The fallback of -1 lets the first shot
  // start at 0.
  return questions.length === 2 && times.every((time, at) => time > (times[at - 1] ?? -1));
}

/** Whether every line has audio. */
const isNarrated = (data: Data) =>
  Object.keys(data)
    .filter((field) => /^(text|title|question|answer|structure|example)_/.test(field))
    .every((field) => data[`audio_${field}`]);

/**
 * The last reply to a wrong answer must be the first accepted answer, so a learner who keeps
 * failing is finally given the words to say.
 */
const canBeTalked = (_: Data, { talk }: StudyStep) =>
  Boolean(talk?.questions.length) &&
  Boolean(talk?.questions.every(({ wrong, answers }) => wrong.at(-1)?.en === answers[0]));

/**
 * The learner is expected to say the complete sentence, not just the hidden words.
 */
const saysHiddenWords = (data: Data, { expected }: StudyStep) =>
  maskFits(data) && has(data, 'intro_audio') && expected?.[0] === data.sentence_en;

/**
 * Checks the data of each type of step: it must be complete, and an exercise must have exactly one right
 * answer.
 */
const RULES: Record<string, (data: Data, step: StudyStep) => boolean> = {
  ...coffeeRules,
  ...guidedRules,
  LEARNING_MEANING: hasOneRight,
  CHOOSE_PHRASE: hasOneRight,
  LISTEN_AND_CHOOSE_ANSWER_WORD: (data) => hasOneRight(data) && has(data, 'audio'),
  // The space in front means that the word can't be the first one in the sentence.
  CODE_SWITCHING_WORD: (data) => offersWord(data) && data.sentence.includes(` ${data.word}`),
  LISTEN_VIDEO_WORD: (data) => offersWord(data) && hasGap(data.hide_sentence, data.word),
  LISTEN_VIDEO_WORD_SPEAK: (data) =>
    hasGap(data.sentence, data.word) && data.word_en1 === data.word,
  // The pieces are stored in the order that spells the word, so joining them must give it back.
  LISTEN_ARRANGE_WORD: ({ sentence_en, word, answers, audio }) =>
    hasGap(sentence_en, word) &&
    answers.length > 1 &&
    answers.join('') === word &&
    // Only the word is played, because the step leaves no time for the whole sentence.
    audio === lessonMedia((path) => path).voice(word),
  LISTEN_ARRANGE_WORD_SPEAK: ({ sentence, word }) => hasGap(sentence, word),
  GUESSING_SENTENCE_WORD: ({ hide_sentence, word }) => hasGap(hide_sentence, word),
  GUESSING_IMAGE: (data) => has(data, 'word image'),
  // Filling either blank must produce one of two sentences: the right one or the one shown as
  // wrong. Both lists are sorted because it doesn't matter which blank is the right one. A third
  // blank would add a version and fail.
  DRAG_DROP_WORD: (data) =>
    unmarked(data.right_answer_highlight) === data.sentence_en &&
    placements(data).sort().join() ===
      [data.sentence_en, unmarked(data.wrong_answer_highlight)].sort().join(),
  SPEAKING_WORD: (data) => has(data, 'word meaning_vi intro_audio audio'),
  SPEAKING_PHRASE: (data) => has(data, 'phrase sentence intro_audio audio'),
  // The main card and its follow-up cards have to meet the same demands.
  LEARNING_CARD: (data) =>
    [data, ...data.improve_section].every((card) =>
      has(card, 'sentence_en intro_audio sentence_audio'),
    ),
  FLEXIBLE_PHRASE: saysHiddenWords,
  LEARNING_PHRASE_QNA: saysHiddenWords,
  INSTRUCTION_INTRODUCE: (data) => isNarrated(data) && has(data, 'thumbnail_1 thumbnail_2'),
  INSTRUCTION_FINISH: isNarrated,
  INSTRUCTION_EXTEND_IDEA: isNarrated,
  EXTEND_IDEA_QNA: ({ sentences: [first, second], linking_word, false_replies }, { expected }) => {
    const answer = `${first} ${linking_word} ${second}`;
    // A punctuation mark right after a hidden part would count as a word, which nobody can say.
    const isSayable = !/<\/hide>\S/.test(answer);
    const said = expected?.[0]?.replace(', so ', ' so ');
    return isSayable && unmarked(answer) === said && false_replies.length === 3;
  },
  INTERACTIVE_VIDEO: runsForward,
  MINI_PRODUCE: canBeTalked,
  PRACTICE: canBeTalked,
  SURVEY: (data) => has(data, 'link'),
  GPT_PRODUCE: (data) => has(data, 'id title situation tasks'),
  // The last message is left out, so it may come without answers. Every earlier one has to offer
  // at least two different ones.
  SALE_CONVERSATION: (data, { saleTalk }) =>
    has(data, 'bot_id') &&
    !!saleTalk?.messages.slice(0, -1).every(({ answers = [] }) => areDistinct(answers)),
  // Questions refer to lines of the film by key, and a key that the film doesn't have would leave
  // a question without its line.
  CONVERSATION: (data, { filmedTalk }) =>
    has(data, 'video_url') &&
    !!filmedTalk?.questions.every(({ lines }) =>
      lines.every((line) => filmedTalk.film.lines[line]),
    ),
};

/**
 * These clips belong to the app's own assets, not to the course media, so they are checked against
 * this folder and not through the recorded paths.
 */
const clips = readdirSync(join(__dirname, '../../../../../src/assets/videos'));
const hasClips = ({ animations }: Data, fields: string) =>
  animations.every((each) => clips.includes(`${String(each.name)}.mp4`) && has(each, fields));
/** Whether the question has audio and several accepted answers. */
const isAskedAloud = (data: Data, { expected = [], ifUnclear }: StudyStep) =>
  has(data, 'description sentence_en intro_audio sentence_audio') &&
  expected.length > 1 &&
  !!ifUnclear;

/** The same checks for the types of steps that only newcomers get. */
const NEWCOMERS_RULES: typeof RULES = {
  TOPIC_INTRO: (data) => has(data, 'topic_thumbnail topic_title topic_name groups image sentence'),
  CHUNKING_BREAK: (data) => has(data, 'mascot_avatar description tip_title tip_content'),
  ONBOARD_ANSWER: isAskedAloud,
  ONBOARD_ANSWER_V2: (data, step) => isAskedAloud(data, step) && has(data, 'sentence_vi'),
  ONBOARD_SUMMARY: (data) => has(data, 'title description elements'),
  // The count is checked as well, because hasClips alone would accept an empty list.
  ROADMAP_INTRO: (data) => hasClips(data, 'text') && data.animations.length === 3,
  ROADMAP_OUTLINE: (data) => clips.includes(`${String(data.animation_name)}.mp4`),
  ROADMAP_ACHIEVEMENT: (data) => hasClips(data, 'title title_audio'),
  ANIMATION_BREAK: (data) => has(data, 'image title description'),
  // Accepts any data, but the key matters: the tests use the keys of this table as the list of
  // newcomers' types.
  ANIMATION_MOTIVATE: () => true,
  SUMMARY_MOTIVATE: (data) => has(data, 'image title description'),
  LEVEL_ASSESSMENT: ({ answers }) => answers.length > 1,
  ONBOARD_LESSON_ASSESSMENT: ({ levels }) =>
    levels.length > 1 && levels.every((level) => has(level, 'icon description response')),
  MKT_VIDEO: (data) => has(data, 'video_url'),
};

/** Exercises that need no microphone. */
const BY_TOUCH =
  /^(LEARNING_MEANING|CHOOSE_PHRASE|LISTEN_AND_CHOOSE_ANSWER_WORD|LISTEN_VIDEO_WORD|LISTEN_ARRANGE_WORD|DRAG_DROP_WORD)$/;

// The order counts as well: first the lessons of the road, then the missions, then the onboarding
// lessons. A lesson that is missing, doubled or out of place fails.
it('contains all study lessons, and the id of each step leads back to its lesson', () => {
  const road = topicsOf(talkStages).flatMap((topic) => topic.lessons.map(({ id }) => id));
  const apart = [...missionLessonIds, ...onboardingLessonIds];
  expect(lessons.map(({ lesson_id }) => lesson_id)).toEqual([...road, ...apart]);
  for (const { lesson_id, parts } of lessons) {
    // Parts have ids of their own, which must not clash with those of their steps.
    const ids = parts.flatMap((part) => [part, ...part.steps]).map((each) => each.lesson_detail_id);
    expect(areDistinct(ids)).toBe(true);
    expect(new Set(ids.map(lessonIdOf))).toEqual(new Set([lesson_id]));
  }
});

it('has only steps of known types, with valid data', () => {
  const rules = { ...RULES, ...NEWCOMERS_RULES };
  // A type without a rule yields undefined and is reported like invalid data. Comparing the
  // filtered list with an empty one makes a failure print the faulty steps themselves.
  expect(steps.filter((step) => !rules[step.type]?.(dataOf(step), step))).toEqual([]);
});

it('leads newcomers to the end of their lessons without a microphone', () => {
  const own = lessons.filter((lesson) => lesson.is_onboard_lesson);
  const types = own.map(({ parts }) => parts[0].steps.map(({ type }) => type));
  // The sets must match in both directions: no other type may need the learner's attention here,
  // and each newcomers' type must really occur in some lesson.
  expect(new Set(types.flat().filter((type) => !BY_TOUCH.test(type)))).toEqual(
    new Set([...Object.keys(NEWCOMERS_RULES), 'GPT_PRODUCE']),
  );
  for (const each of types) {
    // Each newcomers' lesson needs at least three exercises that work by touch.
    expect(each.filter((type) => BY_TOUCH.test(type)).length).toBeGreaterThan(2);
    // These two types can lead home, so no step may follow them.
    expect(each.slice(0, -1).filter((type) => /ONBOARD_SUMMARY|MKT_VIDEO/.test(type))).toEqual([]);
  }
});

it('teaches a sentence in four to six steps, and ends with the talk that the lesson’s outline offers', () => {
  // Only the first part of a lesson is examined, and lessons without an outline are skipped.
  const faulty = lessons.filter(({ has_outline, parts: [{ steps: own, tasks }] }) => {
    if (!has_outline) return false;
    const offered = tasks.at(-1)?.task_details[0]?.mark_lesson_detail_id;
    // The index of the offered talk equals the number of steps before it. If the talk isn't found,
    // the index is -1, which is below 4 and so marks the lesson as faulty.
    const drills = own.findIndex(({ talk, lesson_detail_id: id }) => talk && id === offered);
    return drills < 4 || drills > 6 || drills !== own.length - 1;
  });
  expect(faulty.map(({ lesson_id }) => lesson_id)).toEqual([]);
});

it('contains every type of step, and in the first two topics every optional feature of a lesson', () => {
  // Relies on the numbering of lessons: ids between 100 and 300 belong to the first two topics.
  const first = lessons.filter(({ lesson_id }) => lesson_id > 100 && lesson_id < 300);
  // Reduces values to present or absent and counts the kinds. A result of 2 means that the feature
  // occurs both with and without a value.
  const kinds = (all: unknown[]) => new Set(all.map(Boolean)).size;
  const road = lessons.filter((lesson) => !lesson.is_onboard_lesson);
  // Works in both directions, so a rule for a type that no lesson uses fails just like a type
  // without a rule. The newcomers' lessons are left out, since their own types aren't in this
  // table.
  expect(new Set(stepsOf(road).map(({ type }) => type))).toEqual(new Set(Object.keys(RULES)));
  expect(kinds(first.map(({ parts }) => parts[0].progress_bar))).toBe(2);
  expect(kinds(first.map((lesson) => lesson.is_show_drop_survey))).toBe(2);
  const talks = stepsOf(first).flatMap(({ talk }) => talk ?? []);
  expect(kinds(talks.map((talk) => talk.practice_data))).toBe(2);
  const extended = lessons.filter(({ parts }) => parts.length > 1);
  // Lists the lessons with more than one part exactly, so giving another lesson a second part
  // means updating this line.
  expect(extended.map(({ lesson_id }) => lesson_id)).toEqual([101, 201]);
});

it('gives each video lesson its own film, in which the lesson’s title is said', () => {
  const filmed = lessons.filter(({ lesson_id }) => findLesson(lesson_id)?.lesson.type === 'VIDEO');
  // Also fails if a step has no video, or if there are fewer than two video lessons.
  expect(areDistinct(stepsOf(filmed).map((step) => dataOf(step).video))).toBe(true);
  const titles = filmed.map(({ lesson_name_en }) => lesson_name_en);
  // Searches the whole talk as JSON text, so it doesn't matter which line contains the title. A
  // title without a talk is reported too.
  expect(titles.filter((title) => !JSON.stringify(filmTalks[title])?.includes(title))).toEqual([]);
});

it('has a file for every picture, sound and clip that the lessons name', () => {
  // Without this check, the test would pass on an empty set if the paths were no longer recorded.
  expect(paths.size).toBeGreaterThan(0);
  const isMissing = (path: string) =>
    !existsSync(join(__dirname, '../../../../course/media', path));
  expect([...paths].filter(isMissing)).toEqual([]);
});

it('has a voice for every word of the sentences to repeat, and none for unknown texts', () => {
  // The smallest request that the lookup of voices needs here: a host and a learner.
  const asker = { headers: { host: 'here' }, learner: { id: 0, profile: { username: '' } } };
  const cards = steps.filter(({ type }) => type === 'LEARNING_CARD').map(dataOf);
  // Splitting at spaces keeps punctuation attached, so voiceOf has to cope with words such as
  // "please." as they stand in the sentence.
  const words = new Set(cards.flatMap(({ sentence_en }) => sentence_en.split(' ')));
  expect([...words].filter((word) => !voiceOf(asker, word))).toEqual([]);
  // One of the unknown texts looks like a relative path, to show that a text can't lead to a file
  // outside the voices.
  expect(['zebra', '', '../NOTICE'].filter((text) => voiceOf(asker, text))).toEqual([]);
});

it('can translate each word in the typing exercises, and in the tutor’s replies to long answers', async () => {
  const learners = openLearners();
  // Gathers the texts whose words get looked up: the gapped sentences of the typing exercises and
  // the tutor's replies, both to right and to wrong answers. Other steps add nothing.
  const tappable = steps.flatMap((step) => {
    const data = dataOf(step);
    if (step.type === 'GUESSING_SENTENCE_WORD') return data.hide_sentence;
    if (step.type !== 'EXTEND_IDEA_QNA') return [];
    return [...data.false_replies, ...data.true_replies].map(({ text }) => text);
  });
  const unknown = [];
  // The set makes sure that a word used in several texts is asked for only once.
  for (const word of new Set(tappable.flatMap(wordsOf))) {
    const { body } = await ask(learners, `GET /translate?q=${word}`);
    // A translation identical to the word itself is taken as a sign that the translator doesn't
    // know it.
    if (JSON.stringify(body).includes(`"trans":"${word}"`)) unknown.push(word);
  }
  expect(unknown).toEqual([]);
});
