import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { screen, type ScreenProps } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { holdSocket, subscribeSocket } from '#/features/club/club-base/connection/connections';
import { NAMELESS, type RoomInfo } from '#/features/club/club-base/records';
import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

type Props = ScreenProps<typeof SCREEN_NAME.ROOM_GAME_SCREEN, ['roomInfo', 'userInfo']>;

/** Stands in for the game room: who is there, and the way out. */
function RoomGameScreen({ roomInfo }: Props) {
  const { room } = roomInfo;
  const [users, setUsers] = useState(roomInfo.users ?? []);

  useEffect(() => holdSocket(), []);

  useEffect(() => {
    const endings = ['join', 'exit'].map((event) =>
      subscribeSocket<RoomInfo>(`/ovtopic-stream/${room}/${event}`, (info) => {
        if (info.users) setUsers(info.users);
      }),
    );
    return () => endings.forEach((end) => end());
  }, [room]);

  return (
    <View style={styles.screen}>
      <GlobalNewHeader
        iconLeft={<Icon name="arrow-left" />}
        title="Phòng chơi"
        onPressLeft={goBack}
      />
      {users.map(({ club_user_id, username, role }) => (
        <Text key={club_user_id} size={16} style={styles.user}>
          {`${username || NAMELESS} · ${role}`}
        </Text>
      ))}
    </View>
  );
}

export default screen(SCREEN_NAME.ROOM_GAME_SCREEN, RoomGameScreen, ['roomInfo', 'userInfo']);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  user: { paddingHorizontal: ratioW(24), paddingVertical: ratioW(8) },
});
