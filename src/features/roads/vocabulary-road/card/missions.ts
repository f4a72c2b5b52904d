import { LEARN_TYPE, type LearnType } from '#/constants/server-codes';
import type { LevelMission } from '#/features/account/way-in/levels';

/** Hidden missions count in all of these but the first. */

export const isDrawn = ({ total_quantity = 0, is_hidden }: LevelMission) =>
  total_quantity > 0 && !is_hidden;

/** Its missions can be learned again. One that doesn't say whether it is done is no hindrance. */
export const isLevelDone = (missions: LevelMission[]) =>
  missions.every(({ is_done_mission }) => is_done_mission !== false);

/** Nothing once everything is done. */
export function mainButton(missions: LevelMission[]) {
  if (missions.every(({ is_done_mission }) => is_done_mission)) return undefined;
  return missions.some(({ current_quantity = 0 }) => current_quantity > 0) ? 'Tiếp tục' : 'Bắt đầu';
}

const DONE_FOR_GOOD: LearnType[] = [
  LEARN_TYPE.LO_TRINH,
  LEARN_TYPE.ON_TU,
  LEARN_TYPE.ON_CUM,
  LEARN_TYPE.ON_CAU_TRUC,
];

export const canRelearn = ({ is_done_mission, type_learn_symbol }: LevelMission) =>
  !!is_done_mission && !DONE_FOR_GOOD.includes(type_learn_symbol);

/** Where the list opens: at the first mission that isn't done. */
export const openingPlace = (missions: LevelMission[]) =>
  Math.max(
    missions.findIndex(({ is_done_mission }) => is_done_mission === false),
    0,
  );
