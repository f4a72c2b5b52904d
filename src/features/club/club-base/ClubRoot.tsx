import {
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  type ReactNode,
} from 'react';

import { notificationRef } from '#/components/overlay-refs';
import { showError } from '#/components/toasts/toast-facade';
import { goesOn } from '#/components/windows/goes-on';
import type { ClubLaunchParams } from '#/features/gym/gym/route-params';
import { useTimers } from '#/hooks/timers';
import { completeClubEnv } from '#/services/club-env';
import { markFront } from '#/services/in-front';
import { ask } from '#/store/ask';

import { isMember, JitsiContext } from './club';
import {
  CHAT_RETURNS_AFTER,
  disconnectSocket,
  disconnectSocketChat,
  initSocketChat,
  sendSocketChat,
  subscribeSocketChat,
} from './connection/connections';
import { GuideSwitch } from './GuideSwitch';
import { APP, type DetailUserClub, type Notice } from './records';
import { getCountMessageUser, getDetailUserClubAction, getTokenJitsi } from './requests';

interface Props extends Omit<ClubLaunchParams, 'appFrom'> {
  children: ReactNode;
}

/** Around all screens of the club: who the learner is there, and the line for messages. */
function Club({ userInfoFromApp, app_v, env, children }: Props) {
  const { id, name, phone, avatar } = userInfoFromApp;
  const [user, setUser] = useState<DetailUserClub>();
  const [unread, setUnread] = useState(0);
  const [isShowGuide, setShowGuide] = useState(false);
  const [isAwaited, setAwaited] = useState(false);
  const asking = useRef<Promise<DetailUserClub>>(undefined);
  const after = useTimers();
  const callOffRetry = useRef(() => {});
  /** False also while a screen from outside the club lies above it. */
  const isHere = useRef(false);
  const isWaiting = useRef(false);

  // Before the lobby's first requests, which its effects send.
  useLayoutEffect(() => completeClubEnv({ id, app_v }), [id, app_v]);

  function leave() {
    isHere.current = false;
    callOffRetry.current();
    disconnectSocketChat();
  }
  const leaveForGood = useEffectEvent(leave);
  useEffect(
    () => () => {
      leaveForGood();
      disconnectSocket();
    },
    [],
  );

  const countUnread = async () => {
    if (isMember()) setUnread(Number(await ask(getCountMessageUser, undefined)) || 0);
  };

  async function connectChat({ id: club_user_id }: DetailUserClub) {
    if (!isMember()) return;
    const fields = { name, phone, club_user_id, user_from: APP, room: 'DEFAULT' };
    const token = await ask(getTokenJitsi, fields);
    if (!isHere.current) return;
    void countUnread().catch(() => {});
    initSocketChat(token, () => {
      sendSocketChat(`/app/ovdiscuss-stream/chat/join/${club_user_id}`);
    });
  }

  /** Nobody waits for it: what fails is tried again, as a lost line is. */
  const openChat = (found: DetailUserClub) => {
    callOffRetry.current();
    connectChat(found).catch(() => {
      if (isHere.current) callOffRetry.current = after(CHAT_RETURNS_AFTER, () => openChat(found));
    });
  };

  async function findOut() {
    const found = await ask(getDetailUserClubAction, { user_id: id, avatar, name });
    setUser(found);
    openChat(found);
    return found;
  }

  function enter() {
    isHere.current = true;
    if (asking.current) return asking.current;
    const answer = findOut().finally(() => {
      asking.current = undefined;
    });
    asking.current = answer;
    return answer;
  }

  async function whenKnown(act: (user: DetailUserClub) => void) {
    if (user) {
      act(user);
      return;
    }
    // Of two quick presses the first one counts.
    if (isWaiting.current) return;
    isWaiting.current = true;
    setAwaited(true);
    const isStillHere = markFront();
    const found = await (asking.current?.catch(enter) ?? enter()).catch(() => undefined);
    isWaiting.current = false;
    setAwaited(false);
    if (!isStillHere()) return;
    if (found) act(found);
    else showError();
  }

  const hearNotice = useEffectEvent(async (notice: Partial<Notice>) => {
    await countUnread();
    notificationRef.current?.onShow(notice);
  });
  const clubId = user?.id;
  useEffect(() => {
    if (clubId === undefined) return undefined;
    return subscribeSocketChat<Notice>(`/ovtopic-stream/list_room/${clubId}`, (notice) => {
      hearNotice(notice).catch(() => {});
    });
  }, [clubId]);

  return (
    <JitsiContext
      value={{
        userInfoFromApp,
        user,
        whenKnown,
        isAwaited,
        enter: () => void enter().catch(() => {}),
        leave,
        unread,
        countUnread: () => void countUnread().catch(() => {}),
        isShowGuide,
        setShowGuide,
      }}
    >
      {children}
      {env !== 'production' && !isShowGuide && <GuideSwitch onPress={() => setShowGuide(true)} />}
    </JitsiContext>
  );
}

/** What is shared with others doesn't wait for the learner's windows. */
export const ClubRoot = goesOn(Club);
