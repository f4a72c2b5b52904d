/** @jest-environment node */
import { openLearners } from '../core/learners';
import { expectToHear, type IfUnclear } from './expected';
import { earFor, sendTake } from './send-take';

jest.mock('./recordings', () => ({
  ...jest.requireActual('./recordings'),
  keepRecording: () => 'http://server/take.wav',
}));

const learners = openLearners();
const learner = learners.add({ token: 'lan', profile: { username: 'Lan' } });

const ANSWER = "I'm from Vietnam. I live in the city.";

/** Answers with a take of which only the given words are heard. Returns what the learner then reads. */
async function read(text: string | undefined, ifUnclear: IfUnclear) {
  expectToHear(learner, [ANSWER], ifUnclear);
  const said = text ? { sentence: ANSWER, text } : undefined;
  const ear = { ...earFor(text), recognise: async () => said };
  const path = 'communicate/practice/speak/text_answer';
  return (await sendTake(learners, { path, token: 'lan', ear })).data;
}

it.each([
  ['all of it', ANSWER, ANSWER, ANSWER],
  ['all but a light word', "I'm from Vietnam I live in city", ANSWER],
  ['another place', "I'm from Vietnam I live in", "I'm from Vietnam. I live in …"],
  ['hardly a word', "I'm in city", '', '…'],
  ['something else', '', '', '…'],
  ['nothing', undefined, '', ''],
])('shows what was heard of an answer: %s', async (_, heard, asked, gone = asked) => {
  expect(await read(heard, 'askAgain')).toBe(asked);
  expect(await read(heard, 'tell')).toBe(gone);
});
