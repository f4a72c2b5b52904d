import type { handleGetOption } from '#/features/club/club-base/meeting-options';
import { tellMicFailure } from '#/media/microphone/failure';
import { callAudio, type OpenMicrophone } from '#/platform/calls/call-audio';
import { micPermission } from '#/platform/microphone/mic-permission';

import { Conference } from './conference';
import { Connection } from './connection';

/** Milliseconds until a meeting that was lost, or couldn't be had, is entered anew. */
const RETURNS_AFTER = 5000;

interface MeetingPlace {
  /** The room's name. */
  room: string;
  /** Lets the learner in. */
  token: string;
  options: ReturnType<typeof handleGetOption>;
}

interface Events {
  /**
   * The learner is in, and has answered whether they may be heard; they hear the others either way. Also
   * when the meeting is back.
   */
  onReady: () => void;
  onLost: () => void;
}

/**
 * One stay in a room's meeting. One that was lost comes back: a phone may break off its requests while
 * the learner looks at another app.
 */
export function openMeeting(
  { room, token, options }: MeetingPlace,
  isMutedAtFirst: boolean,
  { onReady, onLost }: Events,
) {
  const address = `${options.serviceUrl}&token=${encodeURIComponent(token)}`;
  const connect = () => new Connection(address, options.hosts.domain);
  let connection = connect();
  /** What ends each of them, by their owners. */
  const voices = new Map<string, () => void>();
  let conference: Conference | undefined;
  let microphone: OpenMicrophone | undefined;
  let isOpening = false;
  let isMuted = isMutedAtFirst;
  let isLeft = false;
  /** No voice has found its way since the last one failed, though the learner may be in again. */
  let isCutOff = false;
  let due: ReturnType<typeof setTimeout> | undefined;

  function stopVoice(owner: string) {
    voices.get(owner)?.();
    voices.delete(owner);
  }

  async function openMicrophone() {
    // One that was taken away is opened anew.
    if (!conference || isLeft || isOpening || microphone?.track.readyState === 'live') return;
    isOpening = true;
    try {
      const opened = await callAudio.openMicrophone();
      if (isLeft) {
        opened.close();
        return;
      }
      microphone = opened;
      opened.track.enabled = !isMuted;
      conference?.addTrack(opened.track);
    } catch (error) {
      // That it was refused, its switch shows.
      const isAllowed = (await micPermission.read()) === 'granted';
      if (isAllowed && !isMuted && !isLeft) tellMicFailure(error);
    } finally {
      isOpening = false;
    }
  }

  async function enter() {
    await connection.open();
    connection.onLost = comeBack;
    const entered = new Conference(connection, options, room, {
      onVoice(owner, stream) {
        stopVoice(owner);
        voices.set(owner, callAudio.play(stream));
      },
      onVoiceGone: stopVoice,
      onWay(isOpen) {
        const wasCutOff = isCutOff;
        isCutOff = !isOpen;
        if (isCutOff) comeBack();
        else if (wasCutOff) onReady();
      },
    });
    conference = entered;
    if (microphone) entered.addTrack(microphone.track);
    await Promise.all([entered.join(), openMicrophone()]);
    if (!isLeft && !isCutOff && conference === entered) onReady();
  }

  const tryToEnter = () => void enter().catch(comeBack);

  function comeBack() {
    if (isLeft) return;
    onLost();
    conference?.leave();
    conference = undefined;
    void connection.close();
    clearTimeout(due);
    due = setTimeout(() => {
      connection = connect();
      tryToEnter();
    }, RETURNS_AFTER);
  }

  function leave() {
    if (isLeft) return;
    isLeft = true;
    clearTimeout(due);
    const steps = [
      () => microphone?.close(),
      () => conference?.leave(),
      () => [...voices.keys()].forEach(stopVoice),
      () => connection.close(),
      () => callAudio.stop(),
    ];
    // Each is taken, whatever becomes of the others.
    void Promise.allSettled(steps.map(async (take) => take()));
  }

  callAudio.start().then(tryToEnter, leave);

  return {
    openMicrophone,

    setMuted(next: boolean) {
      isMuted = next;
      if (!next) void openMicrophone();
      if (!microphone) return;
      microphone.track.enabled = !next;
      conference?.tellPresence();
    },

    leave,
  };
}

export type Meeting = ReturnType<typeof openMeeting>;
