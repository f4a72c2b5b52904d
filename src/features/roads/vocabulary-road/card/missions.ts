import { LEARN_TYPE, type LearnType } from '#/constants/server-codes';
import type { LevelMission } from '#/features/account/way-in/levels';

/** Whether a mission is shown on the card. The functions below count hidden missions, too. */
export const isDrawn = ({ total_quantity = 0, is_hidden }: LevelMission) =>
  total_quantity > 0 && !is_hidden;

/**
 * Whether the level's missions can be repeated. A mission that doesn't say whether it is done counts as
 * done.
 */
export const isLevelDone = (missions: LevelMission[]) =>
  missions.every(({ is_done_mission }) => is_done_mission !== false);

/** Returns the text of the card's main button. There is no button once everything is done. */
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

/** Returns the index of the mission to which the list scrolls at first: the first one that isn't done. */
export const openingPlace = (missions: LevelMission[]) =>
  Math.max(
    missions.findIndex(({ is_done_mission }) => is_done_mission === false),
    0,
  );
