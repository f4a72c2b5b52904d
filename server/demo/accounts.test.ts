/** @jest-environment node */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import type { LevelListResponse } from '../../src/features/account/way-in/levels';
import { ask } from '../core/ask';
import { openLearners } from '../core/learners';
import { demoAccounts } from './accounts';

const folder = mkdtempSync(join(tmpdir(), 'demo-'));
const file = join(folder, 'learners.json');
afterAll(() => rmSync(folder, { recursive: true }));

it('adds to a file from earlier what it lacks, and keeps what the first account has done', async () => {
  const first = {
    id: 1,
    profile: { username: 'Minh An', phone: '0900000000' },
    progress: { missions: { 101: 2 }, lessons: [] },
  };
  const guest = { id: 2, deviceId: 'phone', profile: { username: 'Bạn' } };
  writeFileSync(file, JSON.stringify([first, guest]));
  openLearners(file, { demos: demoAccounts }).save();
  const learners = openLearners(file, { demos: demoAccounts });
  const tested = { testResults: [{ id: 1 }], season: { league: 2 }, club: { number_partners: 11 } };
  const others = [3, 4, 5, 6].map((id) => ({ id }));
  expect(learners.all).toMatchObject([{ ...first, ...tested }, guest, ...others]);

  const returning = { retention_ab_type: 'B', course_combo_ab_type: 'A' };
  for (const [phone, groups] of Object.entries({
    '0900000000': { retention_ab_type: 'A' },
    '0900000002': returning,
    '0900000003': { retention_ab_type: 'A' },
    '0900000004': returning,
    '0900000005': {
      retention_ab_type: 'A',
      learning_by_choice_ab_type: 'B',
      learning_energy_ab_type: 'B',
    },
  })) {
    const account = { phone, password: 'lumora' };
    const signedIn = await ask(learners, 'POST /auth', undefined, account);
    const { Authorization } = signedIn.body.data as { Authorization: string };
    const path = 'GET /kivo/api/v1/learnfeed/level';
    const {
      retention_ab_type,
      course_combo_ab_type,
      learning_by_choice_ab_type,
      learning_energy_ab_type,
    } = (await ask(learners, path, Authorization)).body.data as LevelListResponse;
    expect({
      retention_ab_type,
      course_combo_ab_type,
      learning_by_choice_ab_type,
      learning_energy_ab_type,
    }).toEqual(groups);
  }
});
