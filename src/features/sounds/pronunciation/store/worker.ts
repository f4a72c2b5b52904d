import { saveProgress } from '#/components/saves/save-progress';
import type { Shape } from '#/store/reply-shape';
import { answer, every, latest, worker } from '#/store/requests';

import * as actions from './actions';
import { ipaEndPoints } from './endpoints';

const record: Shape = (v) => v.object({});
const records: Shape = (v) => v.optional(v.array(v.object({})));

export const ipaSaga = worker(
  latest(
    actions.getListIPA,
    answer(ipaEndPoints.getListIpa, { shape: (v) => v.object({ ipa_lessons: records(v) }) }),
  ),
  latest(
    actions.getQuestionsIPA,
    answer(ipaEndPoints.getQuestionsIpa, { shape: (v) => v.object({ questions: records(v) }) }),
  ),
  latest(
    actions.getQuestionsIPAFromLearnFeed,
    answer(ipaEndPoints.getQuestionsIpaFromLearnFeed, { give: (reply) => reply }),
  ),
  latest(
    actions.getOutlineIpa,
    answer(ipaEndPoints.getOutlineIpa, { shape: (v) => v.object({ groups: records(v) }) }),
  ),
  latest(
    actions.getDetailLessonIpa,
    answer(ipaEndPoints.getDetailIpa, { shape: (v) => v.object({ data: records(v) }) }),
  ),
  latest(actions.getSummaryIpaExtend, answer(ipaEndPoints.getIpaSummary, { shape: record })),
  every(actions.submitIPAResult, saveProgress(ipaEndPoints.submitIpaResult)),
  every(actions.saveResultIpa, saveProgress(ipaEndPoints.saveResultIpa)),
);
