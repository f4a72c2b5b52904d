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

/** The ways out of a world, of which the first one counts, and what else the buttons of its cards do. */
export function useWays() {
  const { topicId, typeformUrl, replay } = useMiniGame();
  const dispatch = useDispatch();
  const store = useStore<RootState>();

  const leave = useLeaveOnce((action?: CardAction) => {
    // The survey hears who has finished the world, and not who walks out of it.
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
