import { useDispatch, useStore } from 'react-redux';

import { SCREEN_NAME } from '#/constants/route-names';
import { useLeaveOnce } from '#/hooks/leave-once';
import { goBack, replace } from '#/services/navigation';
import type { RootState } from '#/store/state';
import { formatLink } from '#/utils/links';

import { useMiniGame } from '../mini-game';
import type { CardAction } from '../records';
import { saveQuiboWorldAction } from '../requests';
import { trackWorld } from '../track-world';

/**
 * What the exit button, the Back button and the buttons of the cards do. Only the first press that leaves
 * the world counts.
 */
export function useWays() {
  const { topicId, typeformUrl, replay } = useMiniGame();
  const dispatch = useDispatch();
  const store = useStore<RootState>();

  const leave = useLeaveOnce((action?: CardAction) => {
    // The survey gets the learner's phone number and id only if they leave with a card's button, not with
    // the exit button.
    const { phone, id } = (action && store.getState().user.profile) || {};
    if (action) trackWorld('end_lesson', topicId);
    if (action === 'exitSave') dispatch(saveQuiboWorldAction({ data: { topic_id: topicId } }));
    if (typeformUrl) {
      replace(SCREEN_NAME.WEBVIEW_SCREEN, { url: formatLink(typeformUrl, phone, id) });
    } else goBack();
  });

  return {
    leave: () => leave(),
    act(action?: CardAction) {
      if (action === 'exitSave' || action === 'exitNoSave') leave(action);
      if (action === 'tryAgain') replay();
    },
  };
}
