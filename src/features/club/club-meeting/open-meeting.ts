import type { handleGetOption } from '#/features/club/club-base/meeting-options';
import { tellMicFailure } from '#/media/microphone/failure';
import { callAudio, type OpenMicrophone } from '#/platform/calls/call-audio';
import { micPermission } from '#/platform/microphone/mic-permission';

import { Conference } from './conference';
import { Connection } from './connection';

/** Milliseconds until the next attempt after the call was lost, or couldn't be entered. */
const RETURNS_AFTER = 5000;

interface MeetingPlace {
  room: string;
  /** Lets the learner into the call. */
  token: string;
  options: ReturnType<typeof handleGetOption>;
}

interface Events {
  /**
   * Called when the learner has joined the call, and whenever a lost call has been restored. By then they
   * have allowed or refused the microphone. Without it, they can still hear the others.
   */
  onReady: () => void;
  onLost: () => void;
  /**
   * Called when the learner has been told that their microphone doesn't work, although they have allowed it.
   */
  onMicFailed: () => void;
}

/**
 * Takes the learner into the voice call of a room. The call reconnects automatically, because a phone may
 * break off its requests while the learner looks at another app.
 */
export function openMeeting(
  { room, token, options }: MeetingPlace,
  isMutedAtFirst: boolean,
  { onReady, onLost, onMicFailed }: Events,
) {
  const address = `${options.serviceUrl}&token=${encodeURIComponent(token)}`;
  const connect = () => new Connection(address, options.hosts.domain);
  let connection = connect();
  /** The functions that stop the voices, by the nickname of the member who is speaking. */
  const voices = new Map<string, () => void>();
  let conference: Conference | undefined;
  let microphone: OpenMicrophone | undefined;
  let isOpening = false;
  let isMuted = isMutedAtFirst;
  let isLeft = false;
  /**
   * Whether the last connection for the voices has failed. If so, the learner hears nobody, even if they
   * have joined the call again.
   */
  let isCutOff = false;
  let due: ReturnType<typeof setTimeout> | undefined;

  function stopVoice(owner: string) {
    voices.get(owner)?.();
    voices.delete(owner);
  }

  async function openMicrophone() {
    // Keeps a microphone that is already open. One that the system has taken away is opened again.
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
      // The system ends the track if the learner unplugs their headset, for example.
      opened.track.addEventListener('ended', () => void openMicrophone());
      conference?.addTrack(opened.track);
    } catch (error) {
      // A refused microphone needs no message, because its switch shows that it is off.
      const isAllowed = (await micPermission.read()) === 'granted';
      if (!isAllowed || isMuted || isLeft) return;
      tellMicFailure(error);
      onMicFailed();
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
    // Carries out every step, even if another one fails.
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
