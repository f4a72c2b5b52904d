import { CommonActions, useNavigation } from '@react-navigation/native';

import { showError } from '#/components/toasts/toast-facade';
import { TOAST_LENGTH } from '#/constants/interface';
import { useLeaveOnce } from '#/hooks/leave-once';
import { openLearnHome } from '#/services/navigation';

import type { VoiceChat } from './types';

const FAILED = 'Có chút sự cố rồi, chúng mình đang xử lý rồi nha 😢😢😭';

export const tellFailure = () => showError({ title: FAILED, time: TOAST_LENGTH.LONG });

/** The ways out of a talk, of which the first one counts. */
export function useLeaving() {
  const navigation = useNavigation();
  const leaveOnce = useLeaveOnce((way: () => unknown) => way());

  /** Only the talk's own screen goes: without a target, the topmost one would. */
  function goBack() {
    if (!navigation.canGoBack()) openLearnHome();
    else navigation.dispatch({ ...CommonActions.goBack(), target: navigation.getState()?.key });
  }

  return {
    /** By a press. From now on the tutor is silent. */
    leave: (chat: VoiceChat, way: () => unknown) =>
      leaveOnce(() => {
        chat.silence();
        return way();
      }),
    goBack,
    /** The talk couldn't be opened. */
    giveUp() {
      tellFailure();
      goBack();
    },
    /** The server wants no more of it. */
    refuse(message?: string) {
      showError({ title: message });
      goBack();
    },
  };
}
