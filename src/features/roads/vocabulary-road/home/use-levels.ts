import { useEffect, useEffectEvent, useReducer, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import type { LevelItem } from '#/features/account/way-in/levels';
import { getLevelAction } from '#/features/account/way-in/requests';
import { getInfoLevelAction } from '#/features/course/learn-feed/requests';
import type { Road } from '#/features/course/learn-feed/roads';
import type { StageItem } from '#/features/course/learn-feed/store/road';
import { updateNavigationToScreen } from '#/features/course/learn-feed/store/road-actions';
import { useDueEvent } from '#/hooks/due-event';
import { prefetchImages } from '#/platform/drawing/image';
import { GlobalVariable } from '#/services/global-variable';
import { trackingScreen } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { store } from '#/store/store';
import { useRequest } from '#/store/use-request';
import { isSame, type Id } from '#/utils/id';

import { cardState, startCard } from './card-state';
import { useReloads } from './use-reloads';

/**
 * A request for the card: for the levels of a stage, or for one level's details. Only the reply to the
 * latest request counts.
 */
type Ask =
  /**
   * Requests the levels of a stage. Without a stage, the server sends the levels of the learner's current
   * stage.
   */
  { stageOfLevels?: Id } | { levelId: Id; stageId?: Id; isForwarded?: boolean };

const noLevels: LevelItem[] = [];

/** The levels of the road's selected stage, and the level whose card is shown. */
export function useLevels({ slice, actions }: Road) {
  const dispatch = useDispatch();
  const isOnlyTuVung = slice === 'stageWords';
  const branch = isOnlyTuVung ? { branch_type: 'TU_VUNG' as const } : {};
  const road = useSelector((state) => state[slice]);
  const { stages, selectedStageId } = road;
  // If another screen has loaded the road already, its current level is shown at once.
  const selectedLevelId = road.selectedLevelId ?? road.current_level_id;
  const situationId = road.observeData?.situation_id ?? null;
  const [card, send] = useReducer(cardState, selectedLevelId, startCard);
  useDueEvent(card.due, send);
  // While another stage is loading, the store still has the levels of the previous one.
  const levels = card.levelId === null ? noLevels : road.levels;

  const [requestLevels] = useRequest(getLevelAction);
  const [requestLevel] = useRequest(getInfoLevelAction);
  const [requestStages] = useRequest(actions.getStageInfoAction);

  const asked = useRef<Ask>({});
  /**
   * The stage and the situation that the levels belong to. If the store has others, the levels are loaded
   * again.
   */
  const place = useRef({ stageId: selectedStageId, situationId });

  function selectStage(stageId: Id, among: StageItem[]) {
    place.current.stageId = stageId;
    const indexStage = among.findIndex(({ id }) => id === stageId) + 1;
    dispatch(actions.updateSelectedStageId({ data: { stageId, indexStage } }));
  }

  function loadStages() {
    requestStages({
      data: { device_id: GlobalVariable.deviceId, ...branch },
      onSuccess(reply) {
        const { current_stage_id, stages: list } = { ...reply, ...reply?.data };
        selectStage(place.current.stageId ?? current_stage_id ?? 1, list ?? []);
      },
    });
  }

  function loadLevel(ask: Extract<Ask, { levelId: Id }>) {
    const { levelId, isForwarded } = ask;
    const stageId = ask.stageId ?? place.current.stageId ?? 1;
    asked.current = ask;
    send({ type: 'levelAsked', levelId });
    requestLevel({
      data: { level_id: levelId, stage_id: stageId, device_id: GlobalVariable.deviceId },
      onSuccess(info) {
        if (asked.current !== ask) return;
        send({ type: 'loaded', info: info ?? null });
        // The picture of the lesson's introduction is shown only for a moment, so it is preloaded.
        if (info?.intro_image) void prefetchImages(info.intro_image);
        if (!isForwarded || isOnlyTuVung) return;
        dispatch(updateNavigationToScreen({ data: { is_forward_to_stage_screen: 'TU_VUNG' } }));
      },
      onFail(failure) {
        if (asked.current !== ask) return;
        send({ type: 'failed' });
        showFailure(failure);
      },
    });
  }

  function loadLevels(stageOfLevels?: Id) {
    const ask: Ask = { stageOfLevels };
    asked.current = ask;
    send({ type: 'levelsAsked', isOtherStage: !!stageOfLevels });
    // If the learner has left the road before the reply comes, the levels are stored only if they were
    // requested for the stage that is selected by then.
    let isWanted = () =>
      isSame(stageOfLevels, store.getState()[slice].selectedStageId ?? undefined);
    requestLevels({
      data: { ...(stageOfLevels && { stage_id: stageOfLevels }), ...branch },
      isOnlyTuVung,
      isWanted: () => isWanted(),
      // This runs before the reply is stored. By setting `isWanted`, it decides whether the reply is stored
      // at all.
      onSuccess(reply) {
        loadStages();
        const picked = asked.current;
        if (picked !== ask && 'levelId' in picked) {
          // The learner has picked a level in the meantime, and stays there.
          isWanted = () => !!reply?.levels?.some(({ id }) => id === picked.levelId);
          return;
        }
        isWanted = () => true;
        const levelId = reply?.current_level_id ?? 1;
        const stageId = reply?.stage_id;
        if (stageId) selectStage(stageId, stages);
        dispatch(actions.updateSelectedLevelId({ data: { levelId } }));
        // The map isn't opened for a stage that the learner has just chosen, perhaps on the map itself.
        const isForwarded = !stageOfLevels && reply?.is_forward_to_stage_screen;
        loadLevel({ levelId, stageId, isForwarded });
      },
      onFail(failure) {
        if (asked.current === ask) send({ type: 'failed' });
        showFailure(failure);
      },
    });
  }

  /** Repeats the request that has failed. The one for the stages may have failed as well. */
  function loadAgain() {
    if (!('levelId' in asked.current)) return loadLevels(asked.current.stageOfLevels);
    loadStages();
    loadLevel(asked.current);
  }

  function selectLevel(level: LevelItem) {
    if (level.id === selectedLevelId) {
      if (card.phase === 'failed') loadAgain();
      return;
    }
    // While the road still loads, only the picked level says which stage it belongs to.
    place.current.stageId = place.current.stageId ?? level.stage_id ?? null;
    if (!selectedStageId) loadStages();
    dispatch(actions.updateSelectedLevelId({ data: { levelId: level.id } }));
    if (level.is_lock) {
      asked.current = { levelId: level.id };
      send({ type: 'lockedPicked', levelId: level.id });
    } else {
      loadLevel({ levelId: level.id, stageId: level.stage_id });
    }
  }

  useReloads(() => loadLevels());

  const follow = useEffectEvent(() => {
    const isSame = selectedStageId === place.current.stageId;
    if (isSame && situationId === place.current.situationId) return;
    place.current = { stageId: selectedStageId, situationId };
    if (!selectedStageId) return;
    if (!isOnlyTuVung) trackingScreen(SCREEN_TRACKING.LEARN_FEED);
    loadLevels(selectedStageId);
  });
  useEffect(() => follow(), [selectedStageId, situationId]);

  /** The index of the selected level, or -1 if it isn't in this stage. */
  const selected = levels.findIndex(({ id }) => id === selectedLevelId);

  return {
    levels,
    selected,
    selectLevel,
    /** Selects the next or the previous level of the row. At the ends of the row, it does nothing. */
    step(by: number) {
      const level = levels[selected + by];
      if (level) selectLevel(level);
    },
    levelInfo: card.info ?? levels.find(({ id }) => id === card.levelId) ?? null,
    isLoading: card.phase === 'loading',
    isFailed: card.phase === 'failed',
    loadAgain,
    reload: () => loadLevels(),
  };
}
