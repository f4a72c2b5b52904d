import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { settings } from '#/constants/settings';
import { handleGetOption } from '#/features/club/club-base/meeting-options';
import { onCheckPermissionMic } from '#/media/microphone/requests';
import { useTimers } from '#/hooks/timers';
import { useSelector } from '#/store/selectors';

import type { Meeting } from './open-meeting';

interface Props {
  room: string;
  token: string;
  /** Whether the learner takes part in the voice call. The call connects as soon as this is true. */
  isIn: boolean;
  isMuted: boolean;
  /** Called when the learner can hear the others. */
  onReady: () => void;
  /** Called when the learner can't hear the others any more. The call reconnects automatically. */
  onLost: () => void;
  /** Called when the learner's microphone doesn't work, so that it can be shown as off. */
  onMicFailed: () => void;
}

/** Loads the code of the voice call, which isn't needed until the learner joins one. */
const load = () => import('./open-meeting');

/** Milliseconds until the next attempt if the code of the call couldn't be loaded. */
const LOADS_AGAIN_AFTER = 3000;

/** The voice call of a room. Renders nothing. */
export function JitsiMeeting({ room, token, isIn, isMuted, onReady, onLost, onMicFailed }: Props) {
  const dispatch = useDispatch();
  const isAllowed = useSelector((state) => state.micPermission.permissionStatusMic === 'granted');
  const meeting = useRef<Meeting>(undefined);
  const after = useTimers();

  const tellReady = useEffectEvent(() => {
    // Checks the permission here, because not every browser reports that the learner has allowed the
    // microphone.
    dispatch(onCheckPermissionMic());
    onReady();
  });
  const tellLost = useEffectEvent(() => onLost());
  const tellMicFailed = useEffectEvent(() => onMicFailed());
  const enter = useEffectEvent(({ openMeeting }: Awaited<ReturnType<typeof load>>) => {
    const options = handleGetOption({ url: settings.MEETING_URL, room });
    meeting.current = openMeeting({ room, token, options }, isMuted, {
      onReady: () => tellReady(),
      onLost: () => tellLost(),
      onMicFailed: () => tellMicFailed(),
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

  // Opens the microphone when the learner allows it during the call.
  useEffect(() => {
    if (isAllowed) void meeting.current?.openMicrophone();
  }, [isAllowed]);

  return null;
}
