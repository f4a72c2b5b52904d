/** @jest-environment node */
import type { CompleteStageData } from '../../../../src/features/course/learn-feed/store/road';
import { ask } from '../../../core/ask';
import { today } from '../../../core/days';
import { openLearners } from '../../../core/learners';
import { stages } from '../../../course/levels';

it.each([
  [0.48, false],
  [0.82, true],
])(
  'praises the pronunciation only if the mean score is good (%d: %s)',
  async (score, isPraised) => {
    const learners = openLearners();
    const learner = learners.add({ token: 'lan', profile: { username: 'Lan' } });
    const sounds = { b: { count: 1, total: 0.98 }, ð: { count: 1, total: 0.3 } };
    learner.spokenDays = {
      [today()]: { presses: 1, words: 1, takes: { count: 1, total: score }, sounds },
    };

    const path = `GET /kivo/api/v1/learnfeed/stage/${stages[0]!.id}/review-stage`;
    const { data } = (await ask(learners, path, 'lan')).body as { data: CompleteStageData };
    const pages = data.stage_summary_data!.map(({ type }) => type);
    expect(pages.includes('ipa_reward')).toBe(isPraised);
    expect(pages).toContain('ipa_improve');
  },
);
