/*
 * Lists the activities held in the store, sends the chosen one to the room over the socket, and
 * then gives way to the game screen. The room it was opened with is copied into state and
 * refreshed by join and exit events, so the message and the game screen use the latest one.
 * Leaving by the header or failing to send disconnects the socket and goes back.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { screen, type ScreenProps } from '#/components/screen';
import { Text } from '#/components/Text';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import {
  disconnectSocket,
  sendSocket,
  subscribeSocket,
} from '#/features/club/club-base/connection/connections';
import { ItemChoose } from '#/features/club/club-base/ItemChoose';
import type { ClubActivity, RoomInfo } from '#/features/club/club-base/records';
import { CLUB_TRACKING, trackingScreen } from '#/features/club/club-base/tracking';
import { useBlockBack } from '#/hooks/back-press';
import { useSingleAction } from '#/hooks/single-action';
import { goBack, replace } from '#/services/navigation';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

type Props = ScreenProps<typeof SCREEN_NAME.CHOOSE_ACTION_SCREEN, ['roomInfo', 'userInfo']>;

/**
 * A successful choice must not come through here, because the game room goes on with the same
 * connection.
 */
function leave() {
  disconnectSocket();
  goBack();
}

/** Lets a learner who has entered a room choose its activity. */
function ChooseAction({ roomInfo, userInfo, jitsiToken }: Props) {
  const activities = useSelector(({ club }) => club.activities);
  const { paddingBottom } = useSafeAreaPadding();
  const { singleAction } = useSingleAction();
  const isFocused = useIsFocused();
  // Takes the route's room only as its first value. From then on the socket events decide what it
  // holds.
  const [latest, setLatest] = useState(roomInfo);
  const { room } = latest;
  useBlockBack();

  useEffect(() => trackingScreen(CLUB_TRACKING.ACTION_SCREEN), []);

  // An event may carry another room id. If `r1` becomes `r2`, the cleanup ends both subscriptions
  // to `r1` and the effect subscribes to the topics of `r2`.
  useEffect(() => {
    if (!isFocused) return undefined;
    const endings = ['join', 'exit'].map((event) =>
      subscribeSocket<RoomInfo>(`/ovtopic-stream/${room}/${event}`, (info) => {
        // An event without a room id is dropped, because the id is part of the socket addresses.
        // Writing `room` again keeps its narrowed type, which the spread alone would lose.
        if (info.room) setLatest({ ...info, room: info.room });
      }),
    );
    return () => endings.forEach((end) => end());
  }, [isFocused, room]);

  function choose(activity: ClubActivity) {
    if (sendSocket(`/app/ovdiscuss-stream/v2/${room}/activity/${activity}`)) {
      // The activity is filled in here without waiting for the server to send it back, so the game
      // screen knows it from its first render.
      const entry = { userInfo, jitsiToken, roomInfo: { ...latest, activity } };
      // Replacing this screen keeps the learner from coming back to a choice that has already been
      // sent.
      replace(SCREEN_NAME.ROOM_GAME_SCREEN, entry);
    } else {
      showError();
      leave();
    }
  }

  return (
    <View style={styles.screen}>
      <GlobalNewHeader iconLeft={<Icon name="arrow-left" />} onPressLeft={leave} />
      <Text accessibilityRole="header" size={20} weight="bold" style={styles.title}>
        Lựa chọn hoạt động
      </Text>
      <ScrollView bounces={false} contentContainerStyle={[styles.list, { paddingBottom }]}>
        {activities.map((item) => (
          <ItemChoose
            key={item.activity}
            item={item}
            handleChoose={(activity) => singleAction(choose, activity)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

export default screen(SCREEN_NAME.CHOOSE_ACTION_SCREEN, ChooseAction, ['roomInfo', 'userInfo']);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  title: { textAlign: 'center' },
  list: { gap: ratioW(20), paddingTop: ratioW(61) },
});
