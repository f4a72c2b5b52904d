import { useImperativeHandle, useState } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { modalFindFriendRef } from '#/components/overlay-refs';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { SCREEN_NAME } from '#/constants/route-names';
import { CLUB_ACTIVITY } from '#/features/club/club-base/records';
import { navigate } from '#/services/navigation';

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    modalFindFriendRef: {
      /** Opened from the team's message, it is another button to analytics. */
      handleChangeVisible: (isVisible: boolean, isFromTeam?: boolean) => void;
    };
  }
}

/** Where the learner picks what to do with a partner. */
export function ModalFindFriend() {
  const [isVisible, setVisible] = useState(false);
  useImperativeHandle(modalFindFriendRef, () => ({ handleChangeVisible: setVisible }), []);

  return (
    <ModalWindow isVisible={isVisible} onPressOutside={() => setVisible(false)}>
      {Object.values(CLUB_ACTIVITY).map((room) => (
        <GlobalButton
          key={room}
          isLinear
          text={room}
          onPress={() => {
            setVisible(false);
            navigate(SCREEN_NAME.FIND_FRIEND_SCREEN, { room });
          }}
        />
      ))}
    </ModalWindow>
  );
}
