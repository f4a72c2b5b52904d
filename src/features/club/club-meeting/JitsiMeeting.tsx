import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { settings } from '#/constants/settings';
import { handleGetOption } from '#/features/club/club-base/meeting-options';
import { onCheckPermissionMic } from '#/media/microphone/requests';
import { useTimers } from '#/hooks/timers';
import { useSelector } from '#/store/selectors';

import type { Meeting } from './open-meeting';

interface Props {
  /** The room's name. */
  room: string;
  token: string;
  /** The learner is in the meeting, or on their way into it. */
  isIn: boolean;
  isMuted: boolean;
  /** The learner hears the others. */
  onReady: () => void;
  /** They don't any more. The meeting comes back by itself. */
  onLost: () => void;
}

/** Its libraries come with the first game. */
const load = () => import('./open-meeting');

/** Milliseconds until they are asked for again. */
const LOADS_AGAIN_AFTER = 3000;

/** Carries the voices of a room, and draws nothing. */
export function JitsiMeeting({ room, token, isIn, isMuted, onReady, onLost }: Props) {
  const dispatch = useDispatch();
  const isAllowed = useSelector((state) => state.micPermission.permissionStatusMic === 'granted');
  const meeting = useRef<Meeting>(undefined);
  const after = useTimers();

  const tellReady = useEffectEvent(() => {
    // Not every browser tells by itself that the learner has allowed the microphone.
    dispatch(onCheckPermissionMic());
    onReady();
  });
  const tellLost = useEffectEvent(() => onLost());
  const enter = useEffectEvent(({ openMeeting }: Awaited<ReturnType<typeof load>>) => {
    const options = handleGetOption({ url: settings.MEETING_URL, room });
    meeting.current = openMeeting({ room, token, options }, isMuted, {
      onReady: () => tellReady(),
      onLost: () => tellLost(),
    });
  });

  useEffect(() => {
    if (!isIn) return undefined;
    let isLeft = false;
    const come = () =>
      load().then(
        (loaded) => !isLeft && enter(loaded),
        () => !isLeft && after(LOADS_AGAIN_AFTER, come),
      );
    void come();
    return () => {
      isLeft = true;
      meeting.current?.leave();
      meeting.current = undefined;
    };
  }, [isIn, room, token, after]);

  useEffect(() => meeting.current?.setMuted(isMuted), [isMuted]);

  // Allowed in the middle of a game, the microphone joins it.
  useEffect(() => {
    if (isAllowed) void meeting.current?.openMicrophone();
  }, [isAllowed]);

  return null;
}
