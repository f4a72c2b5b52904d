import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useReducer, useTransition } from 'react';
import { useDispatch } from 'react-redux';

import { showFailure } from '#/components/toasts/show-failure';
import { resetSearchStatus } from '#/features/course/learn-feed/store/hand-overs';
import { GlobalVariable } from '#/services/global-variable';
import { onUpdateLoadingHome } from '#/store/flags';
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
 * the search.
 */
export function useRoad({ onLoaded, onSearched }: Options) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const idSearch = useSelector(({ search }) => search.idSearch);
  const opened = useSelector(({ learnfeedLearning }) => learnfeedLearning.indexFocusing);
  const isPressed = useSelector(({ loading }) => loading.isLoadingHome);
  const isFirstInRun = useSelector(({ stage }) => !stage.is_show_popup_continue);
  const [request] = useRequest(requestSituationHome);
  const [{ road, goal, hasFailed }, send] = useReducer(roadState, NO_ROAD);
  const [isGrowing, startGrowing] = useTransition();

  function load() {
    const searchedId = searchedTopic(idSearch);
    const aim: Aim = {
      topicId: searchedId ?? opened?.topicId,
      isSearched: !!searchedId,
      isAskedFor: isPressed || !!searchedId,
    };

    function end(event: RoadEvent) {
      const rows = event.type === 'answer' ? event.rows : (road?.rows ?? []);
      send(event);
      dispatch(onUpdateLoadingHome({ data: { isLoadingHome: false } }));
      // A topic that shows clears the search itself. While one is wanted, no other load begins.
      if (searchedId && findTopic(rows, searchedId) < 0) dispatch(resetSearchStatus());
    }

    send({ type: 'begin', aim });
    request({
      data: { device_id: GlobalVariable.deviceId, is_open_app: isFirstInRun },
      onSuccess({ lessonSituation: reply }) {
        const rows = readRows(reply.stages);
        end({ type: 'answer', aim, rows, suggestedId: reply.suggest_lesson?.topic_id });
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
    if (!idSearch) load();
  });
  useEffect(() => {
    if (isFocused) comeBack();
  }, [isFocused]);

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
    addBefore: () => grow('nearStart'),
    addAfter: () => grow('nearEnd'),
  };
}
