import type { callAudio as forPhones } from './call-audio';

/**
 * How the microphone is opened for a call. Without echo cancellation and noise suppression, two browser
 * windows on one machine howl with feedback.
 */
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
    // Browsers may block playback if the page wasn't touched lately. The next click tries again.
    document.addEventListener('click', begin, { capture: true, signal: touches.signal });
    void begin();
    return () => {
      touches.abort();
      player.pause();
      player.srcObject = null;
    };
  },
};
