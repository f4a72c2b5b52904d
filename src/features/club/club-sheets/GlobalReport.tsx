import type { Ref } from 'react';

import { getReportClub, reportClub } from '#/features/club/club-game/requests';
import { isGuessing, type Room } from '#/features/club/club-game/room';
import {
  GlobalReport as AppReport,
  type GlobalReportHandle,
  type ReportDesk,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import { formOf, problemParts } from '#/features/feedback/reports-and-surveys/issue-report-form';
import { clubEnv } from '#/services/club-env';
import { ask } from '#/store/ask';

/** The club has its own list of problems, and its own requests for reports. */
const desk: ReportDesk = {
  getOptions: getReportClub,
  async send(problem) {
    const user_id = String(clubEnv.globalVariant?.id);
    await ask(reportClub, await formOf({ ...problemParts(problem), user_id }));
    clubEnv.onShowPopupReport?.();
  },
};

interface Props {
  ref?: Ref<GlobalReportHandle>;
  room: Room;
  /** The address of a picture of the room, which is sent with the report. */
  imageUri?: string;
}

/** The sheet on which the learner reports a problem in the room. */
export const GlobalReport = ({ room, ...sheet }: Props) => (
  <AppReport
    {...sheet}
    desk={desk}
    feature="club"
    screenName={isGuessing(room) ? 'DOAN_TU' : 'MINITALK'}
  />
);
