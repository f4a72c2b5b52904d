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
import { settings } from '#/constants/settings';
import { isLearnerKnown, learnWho } from '#/features/account/accounts/requests/who-learns';
import { useTimers } from '#/hooks/timers';
import { completeClubEnv } from '#/services/club-env';
import { GlobalVariable } from '#/services/global-variable';
import { markFront } from '#/services/in-front';
import { ask } from '#/store/ask';
import { useSelector } from '#/store/selectors';
import { store } from '#/store/store';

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
import { learnerIn } from './learner';
import { APP, type DetailUserClub, type Notice } from './records';
import {
  getCountMessageUser,
  getDetailUserClubAction,
  getTokenJitsi,
  listenToLateGames,
} from './requests';

interface Props {
  children: ReactNode;
}

/** Reads the learner's profile from the store, because it may have changed since the last render. */
const learnerNow = () => learnerIn(store.getState().user.profile);

/** Wraps all screens of the club. It loads the learner's club profile, and keeps the chat connected. */
function Club({ children }: Props) {
  const { profile, access_token } = useSelector((state) => state.user);
  const userInfoFromApp = learnerIn(profile);
  const { id } = userInfoFromApp;
  const [known, setKnown] = useState<{ user: DetailUserClub; token: string }>();
  /**
   * The learner's club profile. Undefined until it has loaded, and again once another learner has signed in.
   */
  const user = known?.token === access_token ? known.user : undefined;
  const [unread, setUnread] = useState(0);
  const [isShowGuide, setShowGuide] = useState(false);
  const [isAwaited, setAwaited] = useState(false);
  const asking = useRef<Promise<DetailUserClub>>(undefined);
  const after = useTimers();
  const callOffRetry = useRef(() => {});
  /**
   * Whether the learner is in the club. Also false while a screen from another part of the app covers the
   * lobby.
   */
  const isHere = useRef(false);
  const isWaiting = useRef(false);

  // A layout effect, because it has to run before the lobby's effects, which send the first requests.
  useLayoutEffect(() => completeClubEnv({ id, app_v: GlobalVariable.appVersion }), [id]);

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
    const { name, phone } = learnerNow();
    const fields = { name, phone, club_user_id, user_from: APP, room: 'DEFAULT' };
    const token = await ask(getTokenJitsi, fields);
    if (!isHere.current) return;
    void countUnread().catch(() => {});
    initSocketChat(token, () => {
      sendSocketChat(`/app/ovdiscuss-stream/chat/join/${club_user_id}`);
    });
  }

  /** Connects to the chat in the background, and retries until it works. */
  const openChat = (found: DetailUserClub) => {
    callOffRetry.current();
    connectChat(found).catch(() => {
      if (isHere.current) callOffRetry.current = after(CHAT_RETURNS_AFTER, () => openChat(found));
    });
  };

  async function findOut() {
    const { access_token: token } = store.getState().user;
    if (isMember() && !isLearnerKnown()) await learnWho();
    const { id: user_id, avatar, name } = learnerNow();
    const found = await ask(getDetailUserClubAction, { user_id, avatar, name });
    setKnown({ user: found, token });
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

  /** Enters the club in the background, and retries until it works. */
  const come = () => {
    callOffRetry.current();
    enter().catch(() => {
      if (isHere.current) callOffRetry.current = after(CHAT_RETURNS_AFTER, come);
    });
  };

  const lookAgain = useEffectEvent(() => {
    if (isHere.current) come();
  });
  useEffect(() => lookAgain(), [id]);
  useEffect(() => listenToLateGames(() => lookAgain()), []);

  async function whenKnown(act: (user: DetailUserClub) => void) {
    if (user) {
      act(user);
      return;
    }
    // Ignores further presses while the first one waits.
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
        enter: come,
        leave,
        unread,
        countUnread: () => void countUnread().catch(() => {}),
        isShowGuide,
        setShowGuide,
      }}
    >
      {children}
      {settings.ENV !== 'production' && !isShowGuide && (
        <GuideSwitch onPress={() => setShowGuide(true)} />
      )}
    </JitsiContext>
  );
}

/** The club keeps running while a window is open, because the learner shares it with other people. */
export const ClubRoot = goesOn(Club);
