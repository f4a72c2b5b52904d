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
    const track = stream.getAudioTracks()[0]!;
    return { track, close: () => track.stop() };
  },

  play(voice) {
    const player = new Audio();
    const touches = new AbortController();
    const begin = () =>
      player.play().then(
        () => touches.abort(),
        () => {},
      );
    player.srcObject = voice;
    // A page that hasn't been touched for a while may play only with the next touch.
    document.addEventListener('click', begin, { capture: true, signal: touches.signal });
    void begin();
    return () => {
      touches.abort();
      player.pause();
      player.srcObject = null;
    };
  },
};
