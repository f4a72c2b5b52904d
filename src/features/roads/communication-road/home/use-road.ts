import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useReducer, useRef, useTransition } from 'react';
import { useDispatch } from 'react-redux';

import { showFailure } from '#/components/toasts/show-failure';
import { resetSearchStatus } from '#/features/course/learn-feed/store/hand-overs';
import { GlobalVariable } from '#/services/global-variable';
import { actionRenderLearnfeed, onUpdateLoadingHome } from '#/store/flags';
import { useSelector } from '#/store/selectors';
import { store } from '#/store/store';
import { useRequest } from '#/store/use-request';

import { requestSituationHome } from '../requests';
import type { SituationHomeReply } from '../road';
import { NO_ROAD, roadState, type Aim, type RoadEvent } from './road-state';
import { findTopic, readRows, searchedTopic } from './road-window';

interface Options {
  onLoaded: (reply: SituationHomeReply) => void;
  /** Called when the learner has picked a topic on another screen, such as the search. */
  onSearched: () => void;
}

/**
 * Loads the road and decides which part of it to show. The road loads when the learner comes to its screen,
 * presses the Learn tab again or picks a topic on another screen. It also reloads if its content changes
 * while they are looking at it.
 */
export function useRoad({ onLoaded, onSearched }: Options) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const idSearch = useSelector(({ search }) => search.idSearch);
  const isPressed = useSelector(({ loading }) => loading.isLoadingHome);
  const isStale = useSelector(({ render }) => render.isRenderLearnFeed);
  const isFirstInRun = useSelector(({ stage }) => !stage.is_show_popup_continue);
  const [request] = useRequest(requestSituationHome);
  const [{ road, goal, hasFailed }, send] = useReducer(roadState, NO_ROAD);
  const [isGrowing, startGrowing] = useTransition();
  const isHeld = useRef(false);

  function load() {
    isHeld.current = false;
    const { search: picked, learnfeedLearning } = store.getState();
    const searchedId = searchedTopic(picked.idSearch);
    const aim: Aim = {
      topicId: searchedId ?? picked.openedId ?? learnfeedLearning.indexFocusing?.topicId,
      isSearched: !!searchedId,
      isAskedFor: isPressed || !!searchedId,
    };

    function end(event: RoadEvent) {
      send(event);
      dispatch(onUpdateLoadingHome({ data: { isLoadingHome: false } }));
      // The picked topic's row clears the search. If the road has no such row, the search is cleared here.
      // As long as a search is set, coming back to the road doesn't reload it.
      const isMissing = event.type === 'answer' && findTopic(event.rows, searchedId) < 0;
      if (searchedId && isMissing) dispatch(resetSearchStatus());
    }

    send({ type: 'begin', aim });
    request({
      data: { device_id: GlobalVariable.deviceId, is_open_app: isFirstInRun },
      onSuccess({ lessonSituation: reply }) {
        const rows = readRows(reply.stages);
        const suggestedId = reply.suggest_lesson?.topic_id;
        end({
          type: 'answer',
          aim,
          rows,
          suggestedId,
          isHeld: isHeld.current,
          isFirst: !!reply.onboard_topic,
        });
        onLoaded(reply);
      },
      onFail(failure) {
        end({ type: 'failure' });
        // If there is no road to show, the screen shows the failure instead of a toast.
        if (road && aim.isAskedFor) showFailure(failure);
      },
    });
  }

  const comeBack = useEffectEvent(() => {
    // While a search is set, `search` below loads the road. Load it here only if that has failed.
    if (!idSearch || hasFailed) load();
  });
  const isDue = useRef(true);
  useEffect(() => {
    if (!isFocused || isStale) isDue.current = true;
    if (!isFocused || !isDue.current) return;
    isDue.current = false;
    if (isStale) dispatch(actionRenderLearnfeed({ data: { isRenderLearnFeed: false } }));
    comeBack();
  }, [dispatch, isFocused, isStale]);

  const reload = useEffectEvent(() => {
    dispatch(resetSearchStatus());
    load();
  });
  useEffect(() => {
    if (isPressed) reload();
  }, [isPressed]);

  const search = useEffectEvent(() => {
    onSearched();
    load();
  });
  useEffect(() => {
    if (idSearch) search();
  }, [idSearch]);

  // If the road unmounts during a load, the load's callbacks never run, so the loading flag is cleared here.
  useEffect(
    () => () => void dispatch(onUpdateLoadingHome({ data: { isLoadingHome: false } })),
    [dispatch],
  );

  /** Adds rows in a transition, so that rendering them doesn't interrupt scrolling. */
  function grow(type: 'nearStart' | 'nearEnd') {
    const hasMore = road && (type === 'nearStart' ? road.start > 0 : road.end < road.rows.length);
    if (hasMore) startGrowing(() => send({ type, seen: road }));
  }

  return {
    road,
    goal,
    hasFailed,
    isGrowing,
    load,
    /**
     * Call this when the learner touches the road, so that the reply to the current load doesn't scroll it.
     */
    hold: () => void (isHeld.current = true),
    addBefore: () => grow('nearStart'),
    addAfter: () => grow('nearEnd'),
  };
}
