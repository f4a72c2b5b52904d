/** @jest-environment node */
import type { NudgeSummary } from '../../../../src/features/league/weekly-league/records';
import type { NudgePopup } from '../../../../src/features/roads/friend-nudge/records';
import { ask } from '../../../core/ask';
import { openLearners } from '../../../core/learners';
import { pastInvitations } from '../../../demo/fortnight';
import { minhAn } from '../../../demo/minh-an';
import { TALK_START } from '../../talks/free-talk/talk';
import { toTake } from '../../talks/free-talk/talk-results';

it('compares how the learner and the friend have spoken in the lesson of the friend’s invitation', async () => {
  const learners = openLearners(undefined, { demos: [minhAn] });
  const [learner] = learners.all;
  learner!.donePopups = pastInvitations.donePopups;
  const get = async <Data>(path: string) =>
    (await ask(learners, `GET /kivo/api/v1/communicate/${path}`, 'demo')).body.data as Data;
  const { popups } = await get<{ popups: NudgePopup[] }>('topics?is_open_app=true');
  const { lesson, detail } = popups[0]!.data!;

  const summary = () =>
    get<NudgeSummary>(`nudge_summary_result?lesson_id=${lesson!.lesson_id}&turn_play=1`);
  expect(await summary()).toMatchObject({ description: lesson!.lesson_name, user: { score: 0 } });

  const say = (text_refs: string, total_score: number) =>
    ask(learners, 'POST /kivo/api/v1/pronounce', 'demo', {
      response_speech: JSON.stringify({ text_refs, total_score }),
    });
  await say('Something from another lesson', 0.9);
  await say(`${lesson!.lesson_name}.`, 0.4);
  const take = toTake({ total_score: 0.553, words: [] });
  learner!.conversation = {
    id: 1,
    stepId: Number(lesson!.lesson_id) * 100 + 5,
    place: TALK_START,
    takes: { 0: take },
  };
  const { user, partner } = await summary();
  expect(user!.score).toBe(48);
  expect(partner).toMatchObject({ username: detail!.partner!.username });
});
