import { CommonActions, useNavigation } from '@react-navigation/native';

import { showError } from '#/components/toasts/toast-facade';
import { TOAST_LENGTH } from '#/constants/interface';
import { useLeaveOnce } from '#/hooks/leave-once';
import { openLearnHome } from '#/services/navigation';

import type { VoiceChat } from './types';

const FAILED = 'Có chút sự cố rồi, chúng mình đang xử lý rồi nha 😢😢😭';

export const tellFailure = () => showError({ title: FAILED, time: TOAST_LENGTH.LONG });

/** The ways out of a talk. */
export function useLeaving() {
  const navigation = useNavigation();
  const leaveOnce = useLeaveOnce((way: () => unknown) => way());

  /** Closes the talk's own screen. Without a `target`, the topmost screen would close instead. */
  function goBack() {
    if (!navigation.canGoBack()) openLearnHome();
    else navigation.dispatch({ ...CommonActions.goBack(), target: navigation.getState()?.key });
  }

  return {
    /** Silences the tutor, then leaves the talk by calling `way`. Only the learner's first press counts. */
    leave: (chat: VoiceChat, way: () => unknown) =>
      leaveOnce(() => {
        chat.silence();
        return way();
      }),
    goBack,
    /** Leaves a talk that couldn't be opened, and tells the learner. */
    giveUp() {
      tellFailure();
      goBack();
    },
    /** Leaves a talk that the server refuses to continue, and shows its reason. */
    refuse(message?: string) {
      showError({ title: message });
      goBack();
    },
  };
}
