/** @jest-environment node */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import defaults from '../../src/constants/setting-defaults.json';
import { decrypt } from '../../src/utils/decrypt';
import { minhAn } from '../demo/minh-an';
import { ask } from './ask';
import { openLearners } from './learners';

const folder = mkdtempSync(join(tmpdir(), 'learners-'));
const file = join(folder, 'learners.json');
afterAll(() => rmSync(folder, { recursive: true }));

it.each([
  ['a learner', 'GET /usersv/api/v1/user', 'demo', 200],
  ['a guest', 'GET /kivo/api/v1/kivo-open/learnfeed/level', undefined, 200],
  [
    'a guest at a path that begins with /learnext',
    'GET /learnext/api/v1/kivo-open/issue',
    undefined,
    200,
  ],
  [
    'a guest at a path with /learnext after /kivo',
    'GET /kivo/api/v1/kivo-open/learnext/api/v1/recommend-rating',
    undefined,
    200,
  ],
  [
    'a guest with 401 where an account is needed',
    'GET /kivo/api/v1/learnfeed/level',
    undefined,
    401,
  ],
  ['an outdated token with 448', 'GET /usersv/api/v1/user', 'old', 448],
  ['an unknown path with 404', 'GET /usersv/api/v1/nothing', 'demo', 404],
])('answers %s', async (_, route, token, status) => {
  const reply = await ask(openLearners(undefined, { demos: [minhAn] }), route, token);
  expect(reply.httpStatus).toBe(status);
  expect(reply.body.status).toBe(status);
  // Some screens show any message that comes with a successful reply, so these replies must have none.
  expect(!reply.body.message).toBe(status === 200);
});

it('remembers learners and guests after a restart', async () => {
  const before = openLearners(file, { demos: [minhAn] });
  await ask(before, 'PUT /usersv/api/v1/user', 'demo', { username: 'Lan' });
  await ask(before, 'POST /kivo/api/v2/kivo-open/onboarding', undefined, {
    onboarding_answers: [{ type: 'AGE', answer: 'sinh_vien' }],
  });
  before.save();

  const after = openLearners(file, { demos: [minhAn] });
  expect((await ask(after, 'GET /usersv/api/v1/user', 'demo')).body.data).toMatchObject({
    id: 1,
    username: 'Lan',
  });
  expect(after.guestOn('phone').onboardingAnswers).toHaveLength(1);

  writeFileSync(file, '[{');
  expect(() => openLearners(file, { demos: [minhAn] })).toThrow('Delete it to start afresh');
});

it('keeps working when its file cannot be written, reports it once, and tries again', () => {
  const told = jest.spyOn(console, 'error').mockImplementation();
  const blocked = join(folder, 'data');
  const learners = openLearners(join(blocked, 'learners.json'));
  writeFileSync(blocked, 'a file where the folder should be');
  learners.add({ profile: { username: 'Lan' } });
  learners.save();
  learners.save();
  expect(told).toHaveBeenCalledTimes(1);

  rmSync(blocked);
  learners.save();
  expect(openLearners(join(blocked, 'learners.json')).all).toHaveLength(1);
});

it('scrambles a looked-up word so that the app can read it', async () => {
  const path = 'GET /learnext/api/v1/dictionary?encrypt=true&word=Coffee,';
  const { body } = await ask(openLearners(undefined, { demos: [minhAn] }), path, 'demo');
  expect(decrypt(defaults.KEY_XOR_ENCODE, body.data as string)).toEqual([
    expect.objectContaining({ word: 'coffee', pronunciation: '/ˈkɒfi/' }),
  ]);
});
