import { CommonActions } from '@react-navigation/native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { enterRoom, type Entry } from '#/features/club/club-base/entering/enter-room';
import { learnerIn } from '#/features/club/club-base/learner';
import { getDetailUserClubAction } from '#/features/club/club-base/requests';
import { navigationRef } from '#/services/navigation';
import { ask } from '#/store/ask';
import { store } from '#/store/store';

/** A room that is empty on the local server, so that its activity is still to be chosen. */
const ROOM = 'room-1';

/** Opens the screen within the club's own stack, above the lobby. */
function choose(entry: Entry) {
  const inClub = { screen: SCREEN_NAME.CHOOSE_ACTION_SCREEN, params: entry, initial: false };
  navigationRef.dispatch(CommonActions.navigate(SCREEN_NAME.LEARN_CLUB_SCREEN, inClub));
}

async function enter() {
  const userInfoFromApp = learnerIn(store.getState().user.profile);
  const { id, name, avatar } = userInfoFromApp;
  const user = await ask(getDetailUserClubAction, { user_id: id, avatar, name });
  const outcome = { onEntered: choose, onStopped: () => showError() };
  enterRoom({ room: ROOM }, { user, userInfoFromApp }, outcome);
}

/**
 * Opens the screen `ChooseAction`, to which nothing else in the app leads. The learner must have signed in.
 */
export default function ChooseActionDemo() {
  return (
    <GlobalButton
      isLinear
      text="Vào phòng và chọn"
      onPress={() => void enter().catch(() => showError())}
    />
  );
}
