import { audioSession } from '../playback/audio-session';
import { askForHeadphones } from './headphones-permission';

export interface OpenMicrophone {
  track: MediaStreamTrack;
  /** Gives it back. */
  close: () => void;
}

/** A call may end while it still begins, and the next one begin at once: each waits for the last. */
let work: Promise<void> = Promise.resolve();
const inTurn = (task: () => Promise<void>) => (work = work.catch(() => {}).then(task));

const loadRoute = async () => (await import('react-native-incall-manager')).default;

/** The sound of a call: others are heard as in a phone call, and echoes are taken out. */
export const callAudio = {
  /** Before anything else of a call. Loads what it needs with the first one. */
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
      // The end of a call, for which Android takes its time, also lets the screen go out. The app keeps it on.
      await route.abandonAudioFocus();
      route.setKeepScreenOn(true);
      // It answers in turn: by then iOS, too, has ended the call.
      await route.getIsWiredHeadsetPluggedIn();
      await audioSession.restore();
    }),

  /** The system may ask the learner first. */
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

  /** Phones play by themselves what has come; the result ends it. */
  play: (_voice: MediaStream) => () => {},
};
