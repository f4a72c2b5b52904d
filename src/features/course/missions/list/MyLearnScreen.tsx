import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import { useLeaveOnce } from '#/hooks/leave-once';
import { Image } from '#/platform/drawing/image';
import { trackingScreen, trackPress } from '#/services/tracking';
import { useReply } from '#/store/use-reply';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop, useNavPadding } from '#/theme/sizes';
import type { Id } from '#/utils/id';

import { Pictures } from '../pictures';
import { BUTTON_TYPE, type DiscoveryMission } from '../records';
import { receivePoint, requestMyMission } from '../requests';
import { MissionCountdown } from './MissionCountdown';
import { MissionItem } from './MissionItem';
import { MissionScoreProgress } from './MissionScoreProgress';
import { openMission } from './open-mission';

const SCREEN = 'newbie_mission_list';

/** The missions for newcomers, and the points that the learner has collected with them. */
function MyLearnScreen() {
  const isFocused = useIsFocused();
  // The list reloads when the learner comes back from a mission's lesson, because the mission may be done
  // now.
  const { reply: list, isBusy, frame } = useReply(requestMyMission, undefined, isFocused);
  const [claim, isClaiming] = useRequest(receivePoint);
  /** True after points have been collected. A loader then covers the screen while the list reloads. */
  const [isPaidOut, setPaidOut] = useState(false);
  /**
   * The missions whose points the learner has collected since the screen opened. They are shown as completed
   * even if the list can't be reloaded.
   */
  const [takenIds, setTakenIds] = useState<Id[]>([]);
  const isTaking = useRef(false);
  const paddingTop = useNavPadding();

  useEffect(() => trackingScreen(SCREEN), []);

  const begin = useLeaveOnce(({ learn_data }: DiscoveryMission) => {
    trackPress(SCREEN, 'lam_nhiem_vu');
    setPaidOut(false);
    return openMission(learn_data);
  });

  function take({ mission_user_id }: DiscoveryMission) {
    if (isTaking.current) return;
    isTaking.current = true;
    trackPress(SCREEN, 'nhan_qua');
    claim({
      data: { mission_user_id },
      onSuccess() {
        isTaking.current = false;
        setPaidOut(true);
        setTakenIds((before) => [...before, mission_user_id]);
        frame.onReload();
      },
      onFail(failure) {
        isTaking.current = false;
        showFailure(failure);
        // The server may have counted the points in spite of the failure.
        frame.onReload();
      },
    });
  }

  const upToDate = (mission: DiscoveryMission): DiscoveryMission =>
    takenIds.includes(mission.mission_user_id)
      ? { ...mission, status: BUTTON_TYPE.COMPLETED }
      : mission;

  function press(mission: DiscoveryMission) {
    if (mission.status === BUTTON_TYPE.PENDING) begin(mission);
    if (mission.status === BUTTON_TYPE.RECEIVE_SCORE) take(mission);
  }

  return (
    <View style={styles.screen}>
      <ScreenContent {...frame}>
        {isFocused && <StatusBar style="light" />}
        <Image source={Pictures.img_bg_my_mission} style={StyleSheet.absoluteFill} aria-hidden />
        <ScrollView bounces={false} contentContainerStyle={[styles.content, { paddingTop }]}>
          <Image source={Pictures.img_my_mission} style={styles.banner} aria-hidden />
          <Text accessibilityRole="header" size={16} weight="semibold" style={styles.title}>
            Hãy hoàn thành nhiệm vụ sau để nhận những phần thưởng xứng đáng nhé!
          </Text>
          <MissionScoreProgress score={list?.current_score} total={list?.total_score} />
          <MissionCountdown end={list?.expired_date} />
          <View style={styles.panel}>
            <Text accessibilityRole="header" size={16} weight="bold">
              Danh sách nhiệm vụ
            </Text>
            {list?.missions?.map(upToDate).map((mission) => (
              <MissionItem
                key={mission.mission_user_id}
                mission={mission}
                onPress={() => press(mission)}
              />
            ))}
          </View>
          <Pressable
            label="Đóng"
            hitSlop={hitSlop}
            style={[styles.close, { top: paddingTop + ratioW(8) }]}
            onPress={leaveScreen}
          >
            <Icon name="x" size={ratioW(24)} color={CommonColors.white} />
          </Pressable>
        </ScrollView>
      </ScreenContent>
      {(isClaiming || (isPaidOut && isBusy)) && <Loading />}
    </View>
  );
}

export default screen('MY_LEARN_SCREEN', MyLearnScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { flexGrow: 1, alignItems: 'center' },
  banner: { width: ratioW(311), height: ratioW(170), marginTop: ratioW(30) },
  title: {
    maxWidth: ratioW(311),
    marginTop: ratioW(8),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.white,
  },
  panel: {
    flexGrow: 1,
    alignSelf: 'stretch',
    gap: ratioW(12),
    marginTop: ratioW(20),
    paddingTop: ratioW(20),
    paddingHorizontal: ratioW(16),
    paddingBottom: 80,
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.bg1,
  },
  close: { position: 'absolute', right: ratioW(16) },
});
