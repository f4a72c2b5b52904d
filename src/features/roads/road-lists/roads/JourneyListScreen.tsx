import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { Shimmer } from '#/components/loaders/Shimmer';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { SnappingPager, type SnappingPagerHandle } from '#/components/SnappingPager';
import { requestBranches } from '#/features/course/learn-feed/requests';
import type { Branch } from '#/features/course/learn-feed/store/branches';
import { useTimers } from '#/hooks/timers';
import { Image, prefetchImages } from '#/platform/drawing/image';
import { GlobalVariable } from '#/services/global-variable';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import { RoadCard } from './RoadCard';
import { useRoadSwap } from './use-road-swap';

/**
 * How long the first road's card is shown before the pager moves to the learner's own road, in milliseconds.
 */
const SNAP_AFTER = 1000;

/** The roads to choose from. The last card announces that more will follow. */
export default function JourneyListScreen() {
  const [request] = useRequest(requestBranches);
  const [roads, setRoads] = useState<Partial<Branch>[] | 'loading' | 'failed'>('loading');
  const [place, setPlace] = useState(0);
  const pager = useRef<SnappingPagerHandle>(null);
  const after = useTimers();
  const callOffSnap = useRef(() => {});
  const { swap, isSwapping } = useRoadSwap();
  const pages = typeof roads === 'string' ? [] : roads;

  const load = () =>
    request({
      data: {},
      onSuccess(reply) {
        const { branches = [], cur_branch_id, is_use_asr_offline = false } = reply ?? {};
        GlobalVariable.asrOffline = is_use_asr_offline;
        setRoads([...branches, {}]);
        void prefetchImages(branches.flatMap(({ thumbnail }) => thumbnail ?? []));
        const own = branches.findIndex(({ branch_id }) => branch_id === cur_branch_id);
        if (own > 0) callOffSnap.current = after(SNAP_AFTER, () => pager.current?.snapTo(own));
      },
      onFail: () => setRoads('failed'),
    });
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);

  function reload() {
    setRoads('loading');
    load();
  }

  return (
    <View style={styles.screen}>
      <GlobalHeader
        title="Lộ trình học"
        iconLeft={<Icon name="arrow-left" />}
        containerStyle={styles.header}
        onPressLeft={leaveScreen}
      />
      <ScreenContent
        isLoading={roads === 'loading'}
        isFailed={roads === 'failed'}
        waiting={<Bones />}
        onReload={reload}
      >
        <Image
          source={pages[place]?.thumbnail || Pictures.img_road_end}
          contentFit="contain"
          style={styles.picture}
          aria-hidden
        />
        <SnappingPager
          ref={pager}
          pages={pages}
          width={CARD_WIDTH}
          restingDotStyle={styles.restingDot}
          style={styles.pager}
          onSettle={(next) => {
            // If the learner has already swiped, the pager no longer moves to their own road.
            callOffSnap.current();
            setPlace(next);
          }}
          renderPage={(road) => (
            <RoadCard road={road} isBusy={isSwapping} onPress={() => swap(road.branch_id)} />
          )}
        />
      </ScreenContent>
    </View>
  );
}

const Bones = () => (
  <View role="progressbar" aria-label="Đang tải" style={styles.bones}>
    <Shimmer style={styles.bone} />
    <Shimmer style={styles.bone} />
  </View>
);

const CARD_WIDTH = ratioW(330);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white1 },
  header: { backgroundColor: CommonColors.white1 },
  picture: { flex: 1, margin: ratioW(16) },
  pager: { marginBottom: ratioH(32) },
  restingDot: { opacity: 0.4, transform: [{ scale: 0.6 }] },
  bones: { flex: 1, alignItems: 'center', gap: ratioW(24), paddingVertical: ratioW(16) },
  bone: { width: CARD_WIDTH, backgroundColor: CommonColors.white },
});
