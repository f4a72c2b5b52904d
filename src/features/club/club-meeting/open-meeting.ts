import type { handleGetOption } from '#/features/club/club-base/meeting-options';
import { callAudio } from '#/platform/calls/call-audio';

import { Conference } from './conference';
import { Connection } from './connection';

export interface MeetingPlace {
  /** The room's name. */
  room: string;
  /** Lets the learner in. */
  token: string;
  options: ReturnType<typeof handleGetOption>;
}

/** One stay in a room's meeting. It hears the others also without a microphone. */
export function openMeeting({ room, token, options }: MeetingPlace, onReady: () => void) {
  const address = `${options.serviceUrl}&token=${encodeURIComponent(token)}`;
  const connection = new Connection(address, options.hosts.domain);
  const voices = new Map<string, () => void>();
  let conference: Conference | undefined;
  let microphone: MediaStreamTrack | undefined;
  let isMuted = false;
  let isOver = false;

  function stopVoice(owner: string) {
    voices.get(owner)?.();
    voices.delete(owner);
  }

  /** Once it is allowed. */
  async function openMicrophone() {
    if (microphone || isOver) return;
    const track = await callAudio.openMicrophone();
    if (isOver || microphone) {
      track.stop();
      return;
    }
    microphone = track;
    track.enabled = !isMuted;
    await conference?.addTrack(track);
  }

  async function join() {
    await callAudio.start();
    await connection.open();
    if (isOver) return;
    const joined = new Promise<void>((resolve) => {
      conference = new Conference(connection, options, room, {
        onJoined: resolve,
        onVoice(owner, stream) {
          stopVoice(owner);
          voices.set(owner, callAudio.play(stream));
        },
        onVoiceGone: stopVoice,
      });
    });
    void conference!.join();
    await openMicrophone().catch(() => {});
    await joined;
    if (!isOver) onReady();
  }
  join().catch(() => {});

  return {
    openMicrophone: () => void openMicrophone().catch(() => {}),

    setMuted(next: boolean) {
      isMuted = next;
      if (microphone) microphone.enabled = !next;
      conference?.setMuted(next);
    },

    /** Every step is taken, whatever becomes of the others. */
    close() {
      isOver = true;
      microphone?.stop();
      conference?.leave();
      void connection.close().catch(() => {});
      for (const owner of [...voices.keys()]) stopVoice(owner);
      void callAudio.stop().catch(() => {});
    },
  };
}
