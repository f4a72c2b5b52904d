/** @jest-environment node */
import type { Talk, TalkQuestion } from '../../study/study-lessons/course/types';
import { takeTurn, TALK_START } from './talk';

const lines = (en: string) => [{ en, vi: '', audio: '' }];

/**
 * Only the `ask` line carries the question's name, so the expected text shows which question the
 * bot goes on to.
 */
const question = (name: string, answers: string[]): TalkQuestion => ({
  answers,
  ask: lines(`ask ${name}`),
  right: lines('right'),
  wrong: lines('wrong'),
  silent: lines('silent'),
});

const talk: Talk = {
  introduction: { text: '', audio: '' },
  questions: [
    question('first', ['I drink tea every day.', 'I’m a tea drinker.']),
    question('second', ['Silent night.']),
  ],
  moveOn: lines('move on'),
  closing: lines('closing'),
};

/** Returns the bot's reply to the last of these messages, and the number of right answers. */
function after(messages: string[]) {
  // The closing lines are only a starting value, and the first message replaces them. Each turn
  // starts from the place that the previous one returned, so misses and right answers add up.
  let turn = { place: TALK_START, lines: talk.closing };
  for (const message of messages) turn = takeTurn(talk, turn.place, message);
  return [turn.lines.map(({ en }) => en).join(', '), turn.place.rightAnswers];
}

it.each([
  [['I drink tea every day. '], 'right, ask second', 1],
  [["i'm a tea drinker"], 'right, ask second', 1],
  [['I drink tea day'], 'right, ask second', 1],
  [['I drink tea'], 'wrong', 0],
  [['<silent>'], 'silent', 0],
  [['...'], 'silent', 0],
  [['…', '… '], 'wrong', 0],
  [['no', '<silent>', 'I drink tea every day'], 'right, ask second', 1],
  [['no', '<silent>', 'no'], 'move on, ask second', 0],
  [['no', 'no', 'no', '<silent>'], 'silent', 0],
  [['no', 'no', 'no', 'no', 'no', 'no'], 'move on, closing', 0],
  [['I drink tea every day', 'silent night'], 'right, closing', 2],
  [['I drink tea every day', 'silent night', 'silent night'], 'closing', 2],
])('answers %j with "%s"', (messages, said, rightAnswers) => {
  expect(after(messages)).toEqual([said, rightAnswers]);
});
