import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';

import { screen } from '#/components/screen';
import { AboveWindows } from '#/components/windows/AboveWindows';
import { CLUB_SCREENS } from '#/constants/club-routes';
import { SCREEN_NAME } from '#/constants/route-names';
import { ClubRoot } from '#/features/club/club-base/ClubRoot';
import { ChatNotificationBanner } from '#/features/club/club-lobby/notices/ChatNotificationBanner';
import { ModalFindFriend } from '#/features/club/club-matching/ModalFindFriend';

import { ScreenFrame } from './ScreenFrame';
import { getScreen, loadScreenAhead } from './screens';
import { OPENING } from './transitions';

const Stack = createStackNavigator();

/** Loads the code of the game room in advance, so that the room doesn't miss its first messages. */
function RoomAhead() {
  useEffect(() => loadScreenAhead(SCREEN_NAME.ROOM_GAME_SCREEN), []);
  return null;
}

/** The speaking club, a stack of screens above the tabs. */
export default screen(SCREEN_NAME.LEARN_CLUB_SCREEN, () => (
  <ClubRoot>
    <Stack.Navigator
      screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}
      screenOptions={{ headerShown: false, animation: OPENING, cardStyle: { flex: 1 } }}
    >
      {CLUB_SCREENS.map((name) => (
        <Stack.Screen
          key={name}
          name={name}
          component={getScreen(name)}
          options={{ gestureEnabled: name === SCREEN_NAME.CHAT_SCREEN }}
        />
      ))}
    </Stack.Navigator>
    <ModalFindFriend />
    <AboveWindows>
      <ChatNotificationBanner />
    </AboveWindows>
    <RoomAhead />
  </ClubRoot>
));
