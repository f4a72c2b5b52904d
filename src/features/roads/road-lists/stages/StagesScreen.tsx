import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { Loading } from '#/components/loaders/Loading';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { stageRequests } from '#/features/course/learn-feed/requests';
import type { StageItem } from '#/features/course/learn-feed/store/road';
import { useDelaySingleAction } from '#/hooks/single-action';
import { useTimers } from '#/hooks/timers';
import { cardFromStart, snappingList } from '#/platform/input/snapping-row';
import { GlobalVariable } from '#/services/global-variable';
import { useShallowEqualSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';

import { ItemStages } from './ItemStages';
import { markStages } from './marks';
import { PopupLock, type LockKind, type PopupLockHandle } from './PopupLock';

/** How long the lists are covered while they scroll to the learner's place, in milliseconds. */
const ARRIVAL = 500;

/** The stages of the communication road, each with its situations. */
export default function StagesScreen() {
  const road = useShallowEqualSelector(({ stage }) => stage);
  const [request] = useRequest(stageRequests.getStageInfoAction);
  const [state, setState] = useState<'loading' | 'failed' | 'arriving' | 'shown'>('loading');
  const after = useTimers();
  const [lock, setLock] = useState<{ kind: LockKind; stage?: StageItem }>({ kind: 'IS_LOCK' });
  const popup = useRef<PopupLockHandle>(null);
  const { delaySingleAction } = useDelaySingleAction();

  const load = () =>
    request({
      data: { device_id: GlobalVariable.deviceId },
      onSuccess() {
        setState('arriving');
        after(ARRIVAL, () => setState('shown'));
      },
      onFail: () => setState('failed'),
    });
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);

  function reload() {
    setState('loading');
    load();
  }

  function handleShowPopupLock(kind: LockKind, stage: StageItem) {
    setLock({ kind, stage });
    delaySingleAction(() => popup.current?.onShow());
  }

  return (
    <View style={styles.screen}>
      <GlobalHeader
        title={road.branch_name}
        numberOfLines={1}
        iconLeft={<Icon name="arrow-left" />}
        containerStyle={styles.header}
        onPressLeft={leaveScreen}
      />
      <View style={styles.body}>
        <ScreenContent
          isLoading={state === 'loading'}
          isFailed={state === 'failed'}
          isEmpty={!road.stages.length}
          onReload={reload}
        >
          <FlatList
            data={markStages(road)}
            keyExtractor={({ id }) => String(id)}
            initialScrollIndex={road.current_stage_index ?? 0}
            getItemLayout={(_, index) => ({ index, length: STEP, offset: index * STEP })}
            contentContainerStyle={styles.list}
            bounces={false}
            decelerationRate={0.8}
            showsVerticalScrollIndicator={false}
            {...snappingList(STEP)}
            renderItem={({ item }) => (
              <View style={[styles.slot, cardFromStart(TOP)]}>
                <ItemStages data={item} handleShowPopupLock={handleShowPopupLock} />
              </View>
            )}
          />
        </ScreenContent>
        {state === 'arriving' && <Loading color={CommonColors.jade_green} style={styles.cover} />}
      </View>
      <PopupLock ref={popup} type={lock.kind} arr={lock.stage} />
    </View>
  );
}

const SLOT = ratioH(298);
const GAP = ratioH(40);
const STEP = SLOT + GAP;
/** The space between the header and the topmost stage. */
const TOP = ratioH(16);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white1 },
  header: { backgroundColor: CommonColors.white1 },
  body: { flex: 1 },
  // Makes a short list fill the screen. In browsers, a list that ends above the bottom of the screen never
  // renders the stages before `initialScrollIndex`.
  list: { flexGrow: 1, paddingTop: TOP },
  slot: { height: SLOT, marginBottom: GAP },
  cover: { backgroundColor: CommonColors.white1 },
});
