import type { callAudio as forPhones } from './call-audio';

/** Without these, two windows on one machine howl. */
const CALL: MediaTrackConstraints = {
  echoCancellation: true,
  noiseSuppression: true,
  autoGainControl: false,
};

export const callAudio: typeof forPhones = {
  async start() {},
  async stop() {},

  async openMicrophone() {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: CALL });
    return stream.getAudioTracks()[0]!;
  },

  play(voice) {
    const player = new Audio();
    player.srcObject = voice;
    player.play().catch(() => {});
    return () => {
      player.pause();
      player.srcObject = null;
    };
  },
};
