import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { modalFindFriendRef } from '#/components/overlay-refs';
import { screen } from '#/components/screen';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { useClub } from '#/features/club/club-base/club';
import { enterRoom } from '#/features/club/club-base/entering/enter-room';
import { goBack, navigate } from '#/services/navigation';
import { useRequest } from '#/store/use-request';

import type { RoomCensusEntry } from './records';
import { getListRoomAction } from './requests';

/** A first sketch: everything can be reached from it. */
function ListRoomClubScreen() {
  const { enter, whenKnown, userInfoFromApp } = useClub();
  const [rooms, setRooms] = useState<RoomCensusEntry[]>([]);
  const [count] = useRequest(getListRoomAction);
  const attempt = useRef<() => void>(undefined);

  const load = useEffectEvent(() =>
    count({ onSuccess: ({ rooms: found = [] }) => setRooms(found) }),
  );
  const come = useEffectEvent(enter);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return undefined;
    come();
    load();
    const timer = setInterval(() => load(), 5000);
    return () => clearInterval(timer);
  }, [isFocused]);
  useEffect(() => () => attempt.current?.(), []);

  const join = (room = '') =>
    whenKnown((user) => {
      attempt.current = enterRoom(
        { room },
        { user, userInfoFromApp },
        {
          onEntered: (entry) => navigate(SCREEN_NAME.ROOM_GAME_SCREEN, entry),
          onStopped: () => showError(),
        },
      );
    });

  return (
    <ScrollView>
      <GlobalNewHeader iconLeft={<Icon name="arrow-left" />} title="Club" onPressLeft={goBack} />
      <GlobalButton
        isLinear
        text="Tìm bạn chơi ngay"
        onPress={() => whenKnown(() => modalFindFriendRef.current?.handleChangeVisible(true))}
      />
      <GlobalButton
        isLinear
        text="Tin nhắn"
        onPress={() => whenKnown(() => navigate(SCREEN_NAME.LIST_CONVERSATION_SCREEN))}
      />
      {rooms.map(({ id, room, activity = '' }) => (
        <GlobalButton
          key={id}
          isLinear
          text={`PHÒNG ${id} ${activity}`}
          onPress={() => join(room)}
        />
      ))}
    </ScrollView>
  );
}

export default screen(SCREEN_NAME.LIST_ROOM_CLUB_SCREEN, ListRoomClubScreen);
