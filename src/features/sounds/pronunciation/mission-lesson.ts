import { IPA_TYPE } from '#/constants/pronunciation-codes';
import { LEARN_TYPE } from '#/constants/server-codes';
import type { ApiResponse } from '#/services/http/types';
import type { Id } from '#/utils/id';

import type { MissionContent } from './course';
import type { IpaLessonParams } from './route-params';
import type { IpaSelection } from './selected-lesson';

/** The part of a pronunciation lesson that each type of mission plays. */
export const IPA_MISSIONS = {
  [LEARN_TYPE.ipa_learn_pair]: IPA_TYPE.HOC_PHAT_AM,
  [LEARN_TYPE.ipa_div_pair]: IPA_TYPE.CAP_TU,
  [LEARN_TYPE.ipa_practice]: IPA_TYPE.LUYEN_TAP,
} as const;
export type IpaMission = keyof typeof IPA_MISSIONS;

/** Returns the route parameters that open a mission, once its content has been fetched. */
export function missionLesson(
  type: IpaMission,
  level_mission_user_id: Id,
  content: ApiResponse<MissionContent | undefined>,
) {
  const info: IpaSelection = {
    isFromHome: true,
    type_learn: IPA_MISSIONS[type],
    id: content.data?.course_ipa_id,
    level_mission_user_id,
  };
  return {
    data: content,
    info: { ...content, ...info },
    infoLession: info,
    isFromHome: true,
  } satisfies IpaLessonParams;
}
