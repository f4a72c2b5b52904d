import { audioSession } from '../playback/audio-session';
import { askForHeadphones } from './headphones-permission';

export interface OpenMicrophone {
  track: MediaStreamTrack;
  close: () => void;
}

/**
 * The latest `start` or `stop`. They run one after another, because a call may end while it is still
 * starting, and the next call may begin at once.
 */
let work: Promise<void> = Promise.resolve();
const inTurn = (task: () => Promise<void>) => (work = work.catch(() => {}).then(task));

const loadRoute = async () => (await import('react-native-incall-manager')).default;

/** The audio of a voice call: opens the microphone with echo cancellation, and plays the other voices. */
export const callAudio = {
  /**
   * Prepares the phone for a voice call. It also defines the globals of WebRTC, such as `RTCPeerConnection`,
   * so it has to finish before anything else of the call begins.
   */
  start: () =>
    inTurn(async () => {
      const [{ registerGlobals }, route] = await Promise.all([
        import('react-native-webrtc'),
        loadRoute(),
      ]);
      registerGlobals();
      await askForHeadphones();
      route.start({ media: 'video', auto: true });
      route.setKeepScreenOn(true);
    }),

  stop: () =>
    inTurn(async () => {
      const route = await loadRoute();
      route.stop();
      // The app always keeps the screen on. On Android, `stop` undoes this, but only after it has returned.
      // `abandonAudioFocus` resolves later than that, so the next line can keep the screen on again.
      await route.abandonAudioFocus();
      route.setKeepScreenOn(true);
      // Waits until `stop` has finished on iOS, which runs the library's functions one after another. `stop`
      // itself returns no promise.
      await route.getIsWiredHeadsetPluggedIn();
      await audioSession.restore();
    }),

  /** Opens the microphone. The system may ask the learner for permission first. */
  async openMicrophone(): Promise<OpenMicrophone> {
    const { mediaDevices } = await import('react-native-webrtc');
    const stream = await mediaDevices.getUserMedia({ audio: true, video: false });
    const track = stream.getAudioTracks()[0]!;
    return {
      track: track as unknown as MediaStreamTrack,
      close() {
        track.stop();
        stream.release();
      },
    };
  },

  /**
   * Does nothing on phones, which play incoming voices by themselves. In the browser, it plays the voice and
   * returns a function that stops it.
   */
  play: (_voice: MediaStream) => () => {},
};
