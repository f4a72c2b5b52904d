import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';

import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import {
  GlobalLoadingWithRef,
  type GlobalLoadingHandle,
} from '#/components/loaders/GlobalLoadingWithRef';
import { ScreenContent } from '#/components/ScreenContent';
import { showError } from '#/components/toasts/toast-facade';
import { LOADING_MODE } from '#/constants/interface';
import { SCREEN_NAME } from '#/constants/route-names';
import {
  ModalHighLight,
  type HighLightHandle,
} from '#/features/course/learn-feed/components/ModalHighLight';
import { requestBranches } from '#/features/course/learn-feed/requests';
import {
  updateBranchType,
  updateNavigationToScreen,
} from '#/features/course/learn-feed/store/road-actions';
import { onGetStatusRating } from '#/features/feedback/ratings/requests';
import { SituationHomeWithOnboard } from '#/features/roads/communication-road/home/SituationHomeWithOnboard';
import { useNudgeEnd } from '#/features/roads/friend-nudge/use-nudge-end';
import { HomeWordComponent } from '#/features/roads/vocabulary-road/home/HomeWordComponent';
import {
  ModalPratice,
  type PraticeHandle,
} from '#/features/roads/vocabulary-road/review/ModalPratice';
import { useBlockBack } from '#/hooks/back-press';
import { GlobalVariable } from '#/services/global-variable';
import { isSignedOut } from '#/services/http/session';
import { navigate } from '#/services/navigation';
import { onUpdateLoadingHome } from '#/store/flags';
import { useSelector } from '#/store/selectors';
import type { RootState } from '#/store/state';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';

import { HomeFallback } from './HomeFallback';
import { useTappedPush } from './tapped-push';

/** The Learn tab. It shows the road that the learner is on. */
export default function HomeScreen() {
  useBlockBack();
  useTappedPush();
  useNudgeEnd();
  useStageScreenRequest();

  return (
    <View style={styles.screen}>
      <GlobalErrorBoundries fallBackComponent={HomeFallback}>
        <Home />
      </GlobalErrorBoundries>
    </View>
  );
}

function Home() {
  const { isLoading, load } = useRoad();
  const branchType = useSelector(({ stage }) => stage.branch_type);
  const loadingRef = useRef<GlobalLoadingHandle>(null);
  const highLightRef = useRef<HighLightHandle>(null);
  const praticeRef = useRef<PraticeHandle>(null);

  return (
    <>
      {branchType === 'TU_VUNG' && (
        <HomeWordComponent loadingRemoteRef={loadingRef} modalHighLightRef={highLightRef} />
      )}
      {branchType === 'GIAO_TIEP' && <SituationHomeWithOnboard loadingRef={loadingRef} />}
      {!branchType && (
        <ScreenContent isLoading={isLoading} isFailed hasWayOut={false} onReload={load} />
      )}
      <ModalPratice ref={praticeRef} />
      <ModalHighLight ref={highLightRef} onHidden={() => praticeRef.current?.onShow()} />
      <GlobalLoadingWithRef ref={loadingRef} mode={LOADING_MODE.OVERLAY} />
    </>
  );
}

/** Finds out which road the learner is on. Once a road is shown, the road loads its own content. */
function useRoad() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const hasRoad = useSelector(({ stage }) => !!stage.branch_type);
  const isAsked = useSelector(({ loading }) => loading.isLoadingHome);
  // `branch.isLoading` is undefined before the first request. That counts as loading, because this screen
  // sends the request at once.
  const isLoading = useSelector(({ branch }) => branch.isLoading !== false);
  const [ask] = useRequest(requestBranches);

  /** Clears the flag that a press on the tab has set. If a road is shown, the road does this itself. */
  const rest = () => {
    if (!hasRoad) dispatch(onUpdateLoadingHome({ data: { isLoadingHome: false } }));
  };

  function load() {
    const shown = () => store.getState().stage.branch_type;
    const shownBefore = shown();
    dispatch(onGetStatusRating({}));
    ask({
      data: {},
      onSuccess: (reply) => {
        const { branches, cur_branch_id, is_use_asr_offline = false } = reply ?? {};
        const current = branches?.find(({ branch_id }) => branch_id === cur_branch_id);
        GlobalVariable.asrOffline = is_use_asr_offline;
        rest();
        // If the learner has switched to another road in the meantime, they stay there.
        if (shown() !== shownBefore) return;
        dispatch(updateBranchType({ branch_type: current?.branch_type }));
      },
      onFail: (failure) => {
        rest();
        // A sign-out shows its own message.
        if (isSignedOut(failure)) return;
        showError({ title: 'Đã có lỗi xảy ra, bạn thử lại sau nha!' });
      },
    });
  }

  const loadMissing = useEffectEvent(() => {
    if (!hasRoad) load();
  });
  useEffect(() => {
    if (isAsked) loadMissing();
  }, [isAsked]);

  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);
  // When a guest signs in, the guest's road is cleared, and the learner's road must be loaded.
  const hadRoad = useRef(hasRoad);
  useEffect(() => {
    if (hadRoad.current) loadMissing();
    hadRoad.current = hasRoad;
  }, [hasRoad]);

  return { isLoading, load };
}

/** Opens the list of stages when a road asks for it, as soon as the learner is on the Learn tab. */
function useStageScreenRequest() {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const road = useSelector(({ stage }) => stage.navigationToScreen.is_forward_to_stage_screen);

  useEffect(() => {
    if (!isFocused || !road) return;
    dispatch(updateNavigationToScreen({ data: { is_forward_to_stage_screen: null } }));
    navigate(road === 'TU_VUNG' ? SCREEN_NAME.MAPS_SCREEN : SCREEN_NAME.STAGES_SCREEN);
  }, [dispatch, isFocused, road]);
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white1 },
});
