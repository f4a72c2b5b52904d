import { useEffect, useEffectEvent, useRef } from 'react';

import { settings } from '#/constants/settings';
import { handleGetOption } from '#/features/club/club-base/meeting-options';
import { useSelector } from '#/store/selectors';

interface Props {
  /** The room's name. */
  room: string;
  token: string;
  /** The learner is in the meeting, or on their way into it. */
  isIn: boolean;
  isMuted: boolean;
  /** The learner hears the others. */
  onReady: () => void;
}

type Meeting = ReturnType<(typeof import('./open-meeting'))['openMeeting']>;

/** Carries the voices of a room, and draws nothing. */
export function JitsiMeeting({ room, token, isIn, isMuted, onReady }: Props) {
  const isAllowed = useSelector((state) => state.micPermission.permissionStatusMic === 'granted');
  const meeting = useRef<Meeting>(undefined);
  const begin = useEffectEvent((opened: Meeting) => {
    meeting.current = opened;
    opened.setMuted(isMuted);
  });
  const tellReady = useEffectEvent(onReady);

  useEffect(() => {
    if (!isIn) return undefined;
    let isLeft = false;
    const options = handleGetOption({ url: settings.MEETING_URL, room });
    import('./open-meeting').then(
      ({ openMeeting }) => {
        if (!isLeft) begin(openMeeting({ room, token, options }, () => tellReady()));
      },
      () => {},
    );
    return () => {
      isLeft = true;
      meeting.current?.close();
      meeting.current = undefined;
    };
  }, [isIn, room, token]);

  useEffect(() => meeting.current?.setMuted(isMuted), [isMuted]);

  // Allowed in the middle of a game, the microphone joins it.
  useEffect(() => {
    if (isAllowed) meeting.current?.openMicrophone();
  }, [isAllowed]);

  return null;
}
