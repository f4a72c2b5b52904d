import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Images } from '#/assets/images';
import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { takeTurn } from '#/components/windows/turns';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { GESTURE, WIDGET } from '#/constants/tracking';
import { updateFirstShow } from '#/features/account/accounts/store/actions';
import { useBackPress } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { Image } from '#/platform/drawing/image';
import { closeAboveTabs } from '#/services/navigation';
import { trackingData, trackingScreen } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { useReply } from '#/store/use-reply';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { openLearner } from '../other-learner/open-learner';
import type { RuleSlide } from '../records';
import { requestLeaderboard, requestLeaderboardMechanism } from '../requests';
import { boardOf } from './board';
import { CARD_HEIGHT, LeagueCard } from './LeagueCard';
import { ListOfRankings } from './ListOfRankings';
import { NIGHT, Podium, PODIUM_HEIGHT } from './Podium';
import { PopupRules } from './PopupRules';

/** This week's league: the three best on a podium, and a list of the others. */
export default function WeeklyChartScreen() {
  const ownId = useSelector(({ user }) => user.profile?.id);
  const isFocused = useIsFocused();
  const { reply: league = {}, frame } = useReply(requestLeaderboard, undefined);
  const { openRules, ...rules } = useRules();
  // Also closes a finished lesson that may still be below this screen.
  const leave = useLeaveOnce(closeAboveTabs);
  useBackPress(leave);
  useEffect(() => trackingScreen(SCREEN_TRACKING.LEADERBOARD), []);

  const { podium, lines } = boardOf(league.detail ?? {});

  return (
    <View style={styles.screen}>
      {isFocused && <StatusBar style="light" />}
      <GlobalHeader
        title="Bảng xếp hạng tuần"
        titleStyle={styles.title}
        iconLeft={<Icon name="arrow-left" color={CommonColors.white} />}
        onPressLeft={leave}
        iconRight={<Icon name="info" color={CommonColors.white} />}
        labelRight="Luật chơi"
        onPressRight={openRules}
        containerStyle={styles.night}
      />
      <ScreenContent {...frame} onLeave={leave}>
        <ListOfRankings
          lines={lines}
          ownId={ownId}
          headHeight={CARD_HEIGHT + (podium.length ? PODIUM_HEIGHT : 0)}
          head={
            <View style={styles.night}>
              <LeagueCard header={league.header} />
              {podium.length > 0 && (
                <Podium learners={podium} ownId={ownId} onPress={onPressOtherUser} />
              )}
            </View>
          }
          empty={<NobodyElse />}
          onPress={onPressOtherUser}
        />
      </ScreenContent>
      <PopupRules {...rules} isVisible={rules.isVisible && isFocused} />
    </View>
  );
}

function onPressOtherUser(user_id: number) {
  openLearner(user_id);
  trackingData({
    screen_name: SCREEN_TRACKING.LEADERBOARD,
    gesture: GESTURE.TAP,
    widget_type: WIDGET.ITEM_LIST,
    widget_name: 'user_khac',
    widget_id: user_id,
  });
}

/**
 * Loads the rules of the league, and opens them when the learner asks. They open automatically once after
 * each sign-in.
 */
function useRules() {
  const dispatch = useDispatch();
  const isKnown = useSelector(({ user }) => user.isShowPopupRules);
  const [ask] = useRequest(requestLeaderboardMechanism);
  const [data, setData] = useState<RuleSlide[] | undefined>([]);
  const [isVisible, setVisible] = useState(false);
  const openRules = () => setVisible(true);

  const load = useEffectEvent(() =>
    ask({
      onSuccess(slides) {
        setData(slides);
        if (isKnown) return;
        takeTurn(() => {
          openRules();
          dispatch(updateFirstShow({ data: { isShowPopupRules: true } }));
        });
      },
    }),
  );
  useEffect(() => load(), []);

  return { data, isVisible, openRules, onClose: () => setVisible(false) };
}

const NobodyElse = () => (
  <View style={styles.empty}>
    <Image source={Images.img_empty} contentFit="contain" style={styles.picture} aria-hidden />
    <Text size={16} style={styles.emptyText}>
      {'Học thêm ở Learn để tham gia\nbảng xếp hạng tuần này nhé!'}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  night: { backgroundColor: NIGHT },
  title: { color: CommonColors.white },
  empty: { alignItems: 'center', gap: ratioW(16), padding: ratioW(32) },
  picture: { width: ratioW(160), height: ratioW(160) },
  emptyText: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text8 },
});
