import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { screen, type ScreenProps } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { useClub } from '#/features/club/club-base/club';
import { enterRoom } from '#/features/club/club-base/entering/enter-room';
import { goBack, replace } from '#/services/navigation';

type Props = ScreenProps<typeof SCREEN_NAME.FIND_FRIEND_SCREEN, ['room']>;

function FindFriendScreen({ room: activity }: Props) {
  const { user, userInfoFromApp } = useClub();

  const search = useEffectEvent(() =>
    enterRoom(
      { activity },
      { user: user!, userInfoFromApp },
      { onEntered: (entry) => replace(SCREEN_NAME.ROOM_GAME_SCREEN, entry), onStopped: goBack },
    ),
  );
  useEffect(() => search(), []);

  return (
    <View style={{ flex: 1 }}>
      <GlobalNewHeader iconLeft={<Icon name="arrow-left" />} onPressLeft={goBack} />
      <Text size={20}>Đang tìm bạn ...</Text>
    </View>
  );
}

export default screen(SCREEN_NAME.FIND_FRIEND_SCREEN, FindFriendScreen, ['room']);
