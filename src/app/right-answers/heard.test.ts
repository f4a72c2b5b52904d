import {
  handleFormatData,
  scoreAnswer,
} from '#/features/study/phrase-steps/extend-idea/chat/practice';
import {
  markWords,
  scoreOf,
  spokenWords,
  wordsOf,
  type WordMapping,
} from '#/features/study/phrase-steps/hidden-words/sentence';
import { reflexDrill, startDrill } from '#/features/study/speaking-drills/reflex/drill';
import { fillGaps, START } from '#/features/talks/chunking-steps/dialogue/conversation/gaps';
import { guessing, openGuessing } from '#/features/talks/chunking-steps/spoken/picture/guessing';

/** Whether a step finds all of the text in what was heard. */
type IsSaid = (text: string, heard: string, word_mapping?: WordMapping) => boolean;

/** The steps in which a `word_mapping` may add to what was heard. */
const WITH_MAPPING: Record<string, IsSaid> = {
  phrase: (text, heard, word_mapping) =>
    scoreOf(markWords(wordsOf(text), heard, word_mapping)) === 100,
  quickAnswer(text, heard, word_mapping) {
    const script = { messages: [{ type: 'text', tip: 'Say it', true_answer: text }], word_mapping };
    const open = reflexDrill(startDrill(script), { type: 'openMic' }, script);
    const { takes } = reflexDrill(open, { type: 'result', text: heard }, script);
    return scoreOf(takes[0]!.marks) === 100;
  },
};

const ALL: Record<string, IsSaid> = {
  ...WITH_MAPPING,
  twoIdeas: (text, heard) => scoreAnswer(handleFormatData([text]), spokenWords(heard)) === 100,
  gap: (missing, heard) => !!fillGaps(START, { missing, heard }).gaps[0]!.attempt?.isRight,
  picture(full_sentence, text) {
    const data = { full_sentence };
    return guessing(openGuessing(data), { type: 'hear', text, luck: 0 }, data).misses === 0;
  },
};

type Pair = [text: string, heard: string, word_mapping?: WordMapping];

const RIGHT: Pair[] = [
  ["It's 50.000 dong.", "It's 50,000 dong"],
  ['Call me at 0901.234.567.', 'Call me at 0901234567'],
  ['Call me at 0901.23.45.67.', 'Call me at 0901234567'],
  ["It's 3,5 km away.", "It's 3.5 km away"],
  ['The bus leaves at 7.30.', 'The bus leaves at 7:30'],
  ['The bus leaves at 07:30.', 'The bus leaves at 7:30'],
  ['We open at 9 a.m.', 'We open at 9:00 a.m.'],
  ['Read pages 1,2,3.', 'Read pages 1, 2, 3'],
  ['Send me an e-mail.', 'Send me an email'],
  ['Read pages 5-6.', 'Read pages 5 to 6', {}],
  ['We buy it by the sea', 'We by it by the sea', { by: 'buy', buy: 'by' }],
  ['I have two cats', 'I have too cats', { too: 'to', to: 'two' }],
  ["Anna's job is hard.", "Ana's job is hard", { Ana: 'Anna' }],
  ['Anna likes Anna’s job.', "Ana likes Ana's job", { Ana: 'Anna' }],
  ['What is your name?', "What's your name?", { '’s': 'is' }],
  ['I do not know', "I don't know", { "n't": 'not' }],
  ['Ask them, because I can’t.', "Ask 'em 'cause I can't", { "'em": 'them', "'cause": 'because' }],
  ["It's seven o'clock.", "It's 7:00", { 7: 'seven', ':00': "o'clock" }],
];

const WRONG: Pair[] = [
  ["It's 3.5 km away.", "It's 35 km away"],
  ['See you at 10:10.', 'See you at 10:20'],
  ['I am 15.', 'I am 5'],
  ['I am 5.', 'I am 15'],
  ["It's 50.000 dong.", "It's 50 dong"],
  ['We buy it', 'We sell it', { by: 'buy' }],
  ['Two teas', '12 teas', { 2: 'two' }],
  ['What is here?', 'What cats here', { "'s": 'is' }],
  ['He is here', "She's here", { "he's": 'he is' }],
  ['Tea and milk', 'Tea in milk', { "n'": 'and' }],
];

const stepsThatAccept = (...[text, heard, word_mapping]: Pair) =>
  Object.entries(word_mapping ? WITH_MAPPING : ALL).flatMap(([step, isSaid]) =>
    isSaid(text, heard, word_mapping) ? step : [],
  );

it.each(RIGHT)('for %j, every step accepts %j', (...pair) =>
  expect(stepsThatAccept(...pair)).toEqual(Object.keys(pair[2] ? WITH_MAPPING : ALL)),
);

it.each(WRONG)('for %j, no step accepts %j', (...pair) =>
  expect(stepsThatAccept(...pair)).toEqual([]),
);
