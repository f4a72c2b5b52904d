/*
 * Plays the film whose address comes in the route params and, alongside it, requests the level and
 * stage selected in the store. The answer is kept in state only for its list of knowledge, which
 * goes to the assessment screen. The film does not wait for that request, but a failed request
 * replaces it with the reload view. The close cross, there from the start, and the button that
 * appears once the film has ended both leave through the same function.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { LEARN_TYPE } from '#/constants/server-codes';
import { useRoadInFront } from '#/features/learn-feed/roads';
import { getInfoLevelAction } from '#/features/learn-feed/store/actions';
import type { LevelInfo } from '#/features/learn-feed/store/road';
import { GlobalVideoComponent } from '#/media/players/GlobalVideoComponent/GlobalVideoComponent';
import { GlobalVariable } from '#/services/global-variable';
import { navigate, type RouteParams } from '#/services/navigation';
import type { RootState } from '#/store/state';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';

/** What the learner will need next is kept with the mission that ends the stage. */
const knowledgeOf = (level?: LevelInfo) =>
  level?.mission?.find(({ type_learn_symbol }) =>
    type_learn_symbol.includes(LEARN_TYPE.DANH_GIA_CHANG),
  )?.knowledge_next_stage ?? [];

/** The video that sums a stage up. It leads on to what the next stage asks for. */
export default function VideoRoute() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'VIDEO_ROUTE'>>>();
  // The road in front names the slice of the store that holds the selection, so one screen serves
  // each road.
  const { slice } = useRoadInFront();
  const { selectedLevelId, selectedStageId } = useSelector((state: RootState) => state[slice]);
  const [requestLevel, isLoading] = useRequest(getInfoLevelAction);
  // Undefined until the request succeeds; `knowledgeOf` then gives an empty list, so leaving early
  // still passes an array.
  const [level, setLevel] = useState<LevelInfo>();
  const [isFailed, setFailed] = useState(false);
  const [hasEnded, setEnded] = useState(false);

  // Runs on mount and again from the reload button. A null stage becomes undefined, which JSON
  // leaves out.
  const load = () =>
    requestLevel({
      data: {
        level_id: selectedLevelId,
        stage_id: selectedStageId ?? undefined,
        device_id: GlobalVariable.deviceId,
      },
      // The failure is cleared here and not when a retry starts. That keeps `isFailed &&
      // isLoading` true during a retry, so the loader shows then but not over the film on the
      // first load.
      onSuccess(info) {
        setLevel(info);
        setFailed(false);
      },
      onFail: () => setFailed(true),
    });
  // The effect event reads the current selection while the effect keeps an empty dependency list
  // and runs once per mount.
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);

  const goOn = () =>
    navigate(SCREEN_NAME.KNOWLEDGE_ASSESSMENT_SCREEN, { knowledge_next_stage: knowledgeOf(level) });

  return (
    <View style={[styles.screen, isFailed && styles.failed]}>
      <StatusBar style={isFailed ? 'dark' : 'light'} />
      <ScreenContent isLoading={isFailed && isLoading} isFailed={isFailed} onReload={load}>
        <GlobalVideoComponent
          uri={params.stage_summary_video}
          style={styles.video}
          isShowSpeed={false}
          isShowSubTitle={false}
          isShowSliderTimer={false}
          onEnded={() => setEnded(true)}
        />
        <Pressable label="Đóng" style={styles.close} onPress={goOn}>
          <Icon name="x" size={ratioH(24)} color={CommonColors.white} />
        </Pressable>
        {hasEnded && (
          <GlobalButton
            isLinear
            text="Tôi đã hiểu"
            containerStyle={styles.understood}
            onPress={goOn}
          />
        )}
      </ScreenContent>
    </View>
  );
}

/** The player's own frame lies at 1. */
const ABOVE_PLAYER = 2;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.black },
  failed: { backgroundColor: CommonColors.white },
  video: { flex: 1 },
  close: {
    position: 'absolute',
    zIndex: ABOVE_PLAYER,
    top: ratioH(80),
    left: ratioH(20),
    width: ratioH(30),
    height: ratioH(30),
    alignItems: 'center',
    justifyContent: 'center',
  },
  understood: { position: 'absolute', zIndex: ABOVE_PLAYER, bottom: 64, alignSelf: 'center' },
});
