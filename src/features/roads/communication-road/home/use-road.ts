import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useReducer, useRef, useTransition } from 'react';
import { useDispatch } from 'react-redux';

import { showFailure } from '#/components/toasts/show-failure';
import { resetSearchStatus } from '#/features/course/learn-feed/store/hand-overs';
import { GlobalVariable } from '#/services/global-variable';
import { actionRenderLearnfeed, onUpdateLoadingHome } from '#/store/flags';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';

import { requestSituationHome } from '../requests';
import type { SituationHomeReply } from '../road';
import { NO_ROAD, roadState, type Aim, type RoadEvent } from './road-state';
import { findTopic, readRows, searchedTopic } from './road-window';

interface Options {
  onLoaded: (reply: SituationHomeReply) => void;
  /** The learner has picked a topic in the search. */
  onSearched: () => void;
}

/**
 * The road. It loads whenever the learner comes to it, presses its tab once more or picks a topic in
 * the search, and when something has changed it under their eyes.
 */
export function useRoad({ onLoaded, onSearched }: Options) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const idSearch = useSelector(({ search }) => search.idSearch);
  const opened = useSelector(({ learnfeedLearning }) => learnfeedLearning.indexFocusing);
  const isPressed = useSelector(({ loading }) => loading.isLoadingHome);
  const isStale = useSelector(({ render }) => render.isRenderLearnFeed);
  const isFirstInRun = useSelector(({ stage }) => !stage.is_show_popup_continue);
  const [request] = useRequest(requestSituationHome);
  const [{ road, goal, hasFailed }, send] = useReducer(roadState, NO_ROAD);
  const [isGrowing, startGrowing] = useTransition();
  const isHeld = useRef(false);

  function load() {
    isHeld.current = false;
    const searchedId = searchedTopic(idSearch);
    const aim: Aim = {
      topicId: searchedId ?? opened?.topicId,
      isSearched: !!searchedId,
      isAskedFor: isPressed || !!searchedId,
    };

    function end(event: RoadEvent) {
      send(event);
      dispatch(onUpdateLoadingHome({ data: { isLoadingHome: false } }));
      // A topic that shows clears the search itself. While one is wanted, no other load begins.
      const isMissing = event.type === 'answer' && findTopic(event.rows, searchedId) < 0;
      if (searchedId && isMissing) dispatch(resetSearchStatus());
    }

    send({ type: 'begin', aim });
    request({
      data: { device_id: GlobalVariable.deviceId, is_open_app: isFirstInRun },
      onSuccess({ lessonSituation: reply }) {
        const rows = readRows(reply.stages);
        const suggestedId = reply.suggest_lesson?.topic_id;
        end({ type: 'answer', aim, rows, suggestedId, isHeld: isHeld.current });
        onLoaded(reply);
      },
      onFail(failure) {
        end({ type: 'failure' });
        // Without a road, the failure stands in its place.
        if (road && aim.isAskedFor) showFailure(failure);
      },
    });
  }

  const comeBack = useEffectEvent(() => {
    // The topic that was picked is still wanted after a failure.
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

  const reload = useEffectEvent(load);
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

  // A load whose home has gone tells nobody of its end.
  useEffect(
    () => () => void dispatch(onUpdateLoadingHome({ data: { isLoadingHome: false } })),
    [dispatch],
  );

  /** More rows are drawn bit by bit, while the learner scrolls on. */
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
    /** The learner has laid a hand on the road. */
    hold: () => void (isHeld.current = true),
    addBefore: () => grow('nearStart'),
    addAfter: () => grow('nearEnd'),
  };
}
