/** The sound of a call: others are heard as in a phone call, and echoes are taken out. */
export const callAudio = {
  /** Before anything else of a call. Loads what it needs with the first one. */
  async start() {
    const [{ registerGlobals }, { default: route }] = await Promise.all([
      import('react-native-webrtc'),
      import('react-native-incall-manager'),
    ]);
    registerGlobals();
    route.start({ media: 'video', auto: true });
    route.setKeepScreenOn(true);
  },

  async stop() {
    const { default: route } = await import('react-native-incall-manager');
    route.setKeepScreenOn(false);
    route.stop();
  },

  /** The system may ask the learner first. */
  async openMicrophone(): Promise<MediaStreamTrack> {
    const { mediaDevices } = await import('react-native-webrtc');
    const stream = await mediaDevices.getUserMedia({ audio: true, video: false });
    return stream.getAudioTracks()[0] as unknown as MediaStreamTrack;
  },

  /** Phones play by themselves what has come; the result ends it. */
  play: (_voice: MediaStream) => () => {},
};
