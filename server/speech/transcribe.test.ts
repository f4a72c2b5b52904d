/** @jest-environment node */
import { openLearners } from '../core/learners';
import { expectToHear, type IfUnclear } from './expected';
import { earFor, sendTake } from './send-take';

jest.mock('./recordings', () => ({
  ...jest.requireActual('./recordings'),
  // Keeps the takes of this test from being written to disk.
  keepRecording: () => 'http://server/take.wav',
}));

const learners = openLearners();
const learner = learners.add({ token: 'lan', profile: { username: 'Lan' } });

const ANSWER = "I'm from Vietnam. I live in the city.";

/** Sends an answer of which only `text` is recognised, and returns what the learner sees. */
async function read(text: string | undefined, ifUnclear: IfUnclear) {
  expectToHear(learner, [ANSWER], ifUnclear);
  const said = text ? { sentence: ANSWER, text } : undefined;
  // `earFor` alone would recognise `text` only if it were one of the expected sentences. This ear
  // always matches `ANSWER` but reports just the words in `text`. The `score` of `earFor` stays,
  // and tells an empty text, where somebody spoke, from `undefined`, where nobody did.
  const ear = { ...earFor(text), recognise: async () => said };
  const path = 'communicate/practice/speak/text_answer';
  return (await sendTake(learners, { path, token: 'lan', ear })).data;
}

// The columns are the test's name, what was heard, what is shown with "askAgain", and what is
// shown with "tell". The last is left out where both are the same. They differ only for unclear
// speech, which shows nothing with "askAgain" but "…" with "tell".
it.each([
  ['shows an answer that was heard completely', ANSWER, ANSWER, ANSWER],
  [
    'shows the whole answer if only words such as "the" were missed',
    "I'm from Vietnam I live in city",
    ANSWER,
  ],
  [
    'shows a gap for other words that were missed',
    "I'm from Vietnam I live in",
    "I'm from Vietnam. I live in …",
  ],
  ['counts an answer as unclear if too little of it was heard', "I'm in city", '', '…'],
  ['counts any other speech as unclear', '', '', '…'],
  ['shows nothing after silence', undefined, '', ''],
])('%s', async (_, heard, asked, gone = asked) => {
  expect(await read(heard, 'askAgain')).toBe(asked);
  expect(await read(heard, 'tell')).toBe(gone);
});
