import { serve } from '#/services/http/fake-server';
import { ask } from '#/store/ask';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import { requestTestFinish } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/problems');

beforeAll(() => startStore([{ slices: flagSlices }]));

it.each([
  ['fails if the test has no questions', { vocabulary: [], speaking: null, turn_play: 3 }, false],
  ['succeeds if all questions are answered', { grammar: [{ is_pass: true }] }, true],
])('%s', async (_, test, isLoaded) => {
  serve(test);
  const found = ask(requestTestFinish, { stage_id: 1 });
  await (isLoaded ? expect(found).resolves.toEqual(test) : expect(found).rejects.toBeTruthy());
});

it('keeps the nulls in the questions, and no others', async () => {
  const vocabulary = [{ question_id: 1, answers: null }];
  serve({ vocabulary, speaking: null, turn_play: null });
  expect(await ask(requestTestFinish, { stage_id: 1 })).toStrictEqual({ vocabulary });
});
