import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { advanceMission, doneParts, isLevelDone } from '../../../core/progress';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { sum } from '../../../core/sum';
import { levels, stages } from '../../../course/levels';
import { openMission } from '../../course/missions/open-mission';
import { soundStatistic } from '../../profile/profile-tab/sounds';
import { timeSpent } from '../stage-end/time-spent';
import { levelCertificates, renameCertificate } from './level-certificates';
import { testList, testLock } from './test-list';

declare module '../../../core/learner' {
  interface Learner {
    /** When the learner completed the vocabulary road, as "DD-MM-YYYY". The road's certificate shows it. */
    completionDate?: string;
  }
}

const learntWords = (learner: Learner) =>
  sum(
    levels
      .flatMap(({ missions }) => missions)
      .filter(({ type }) => type === 'hoc_tu')
      .map((mission) => doneParts(learner, mission)),
  );

/** Today's date in Vietnam, whatever the server's time zone is, written "DD-MM-YYYY". */
const dateInVietnam = () =>
  new Date().toLocaleDateString('en-GB', { timeZone: 'Asia/Ho_Chi_Minh' }).replaceAll('/', '-');

/** The certificate at the end of the vocabulary road. Requesting it also completes its mission. */
function certificate(call: Call) {
  const { learner, query } = call;
  const { level, mission } = openMission(call, query.mission_id);
  const isEarned = levels.every((each) => each === level || isLevelDone(learner, each));
  if (!isEarned) throw new Refusal(100, 'Bạn hoàn thành các level trước đã nhé.');
  advanceMission(learner, mission.id);
  learner.completionDate ??= dateInVietnam();
  return {
    vocab_quantity: learntWords(learner),
    average_ipa_score: soundStatistic(learner).average_score,
    total_duration: timeSpent(call).days,
    completion_date: learner.completionDate,
    ability: stages.map(({ description }) => description),
  };
}

export const certificates: Routes = {
  'GET /kivo/api/v1/learnfeed/certificate': certificate,

  'GET /kivo/api/v1/level_test/tests': testList,
  'GET /kivo/api/v1/level_test/progress_lock_popup': testLock,
  'GET /kivo/api/v1/level_test/level_certificates': levelCertificates,
  'PUT /kivo/api/v1/level_test/certificate_name': renameCertificate,
};
