import type { CloseMicrophone, Listening } from './microphone';

/**
 * Runs beside the page, where the sound is: gathers samples and sends them over, the first ones at
 * once, later ones 32 ms at a time (at 16 kHz). Its own output stays silent.
 */
const GATHERER = `
  registerProcessor('gatherer', class extends AudioWorkletProcessor {
    samples = new Int16Array(128);
    count = 0;
    isOpen = true;
    constructor() {
      super();
      this.port.onmessage = () => (this.isOpen = false);
    }
    process([[heard = []]]) {
      for (const value of heard) {
        this.samples[this.count++] = Math.max(-1, Math.min(value, 1)) * 32767;
        if (this.count < this.samples.length) continue;
        this.port.postMessage(this.samples, [this.samples.buffer]);
        this.samples = new Int16Array(512);
        this.count = 0;
      }
      return this.isOpen;
    }
  });
`;

/**
 * As the voice input for recognition on a phone: the sound as it is, only loud enough. Effects that
 * serve calls cut off soft consonants, and take longer to start.
 */
const VOICE: MediaTrackConstraints = {
  channelCount: 1,
  echoCancellation: false,
  noiseSuppression: false,
  autoGainControl: true,
};

const ignore = () => {};

async function openEngine(options?: AudioContextOptions) {
  const context = new AudioContext(options);
  const code = URL.createObjectURL(new Blob([GATHERER], { type: 'text/javascript' }));
  try {
    await context.audioWorklet.addModule(code);
  } finally {
    URL.revokeObjectURL(code);
  }
  return context;
}

let engine: Promise<AudioContext> | undefined;

function build(options?: AudioContextOptions) {
  const building = openEngine(options);
  building.catch(() => {
    if (engine === building) engine = undefined;
  });
  engine = building;
  return building;
}

/** It takes a moment to build, so all recordings share one. */
const getEngine = (rate: number) => engine ?? build({ sampleRate: rate });

const wake = (context: AudioContext) => void context.resume().catch(ignore);

/** Some browsers connect a microphone only to an engine that runs at the microphone's own rate. */
async function connect(stream: MediaStream, rate: number) {
  const context = await getEngine(rate);
  try {
    return { context, source: context.createMediaStreamSource(stream) };
  } catch {
    context.close().catch(ignore);
    const atOwnRate = await build();
    wake(atOwnRate);
    return { context: atOwnRate, source: atOwnRate.createMediaStreamSource(stream) };
  }
}

export const microphone = {
  /** Builds what a recording needs, without touching the microphone. */
  prepare(rate: number) {
    getEngine(rate).catch(ignore);
  },

  async open(rate: number, { onSound, onLost }: Listening): Promise<CloseMicrophone> {
    // Before the first press, browsers keep it asleep; later than at the press, some do as well.
    getEngine(rate).then(wake, ignore);
    const stream = await navigator.mediaDevices.getUserMedia({ audio: VOICE });
    const [track] = stream.getTracks();
    try {
      const { context, source } = await connect(stream, rate);
      const gatherer = new AudioWorkletNode(context, 'gatherer');
      gatherer.port.onmessage = ({ data }) =>
        onSound({ samples: data, rate: context.sampleRate, channels: 1 });
      source.connect(gatherer).connect(context.destination);
      track?.addEventListener('ended', onLost);

      return async () => {
        gatherer.port.onmessage = null;
        gatherer.port.postMessage('close');
        source.disconnect();
        gatherer.disconnect();
        // The browser keeps the track; what has been recorded must not hang on it.
        track?.removeEventListener('ended', onLost);
        // The browser's recording sign goes out.
        track?.stop();
        // While the engine runs, browsers keep every microphone that was ever joined to it.
        context.suspend().catch(ignore);
      };
    } catch (error) {
      track?.stop();
      throw error;
    }
  },
};
