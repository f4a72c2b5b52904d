import type { CloseMicrophone, Listening } from './microphone';

/**
 * Runs on the browser's audio thread: gathers samples and sends them to the page. The first 128 are sent at
 * once, so that a very short recording isn't empty. Later ones are sent 512 at a time (32 ms at 16 kHz). The
 * output is silent, so that the learner doesn't hear their own voice.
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
 * How the microphone is opened for speech recognition. Echo cancellation and noise suppression are off,
 * because they cut off soft consonants and take longer to start.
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

/** Returns the audio engine. It takes a moment to build, so all recordings share one. */
const getEngine = (rate: number) => engine ?? build({ sampleRate: rate });

/** How many microphones are connected. One that was slow to open may close during the next recording. */
let connected = 0;

const wake = (context: AudioContext) => void context.resume().catch(ignore);

/**
 * Connects a microphone to the audio engine. Some browsers only do this if the engine runs at the
 * microphone's own sample rate.
 */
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
  /** Builds the audio engine in advance, without opening the microphone. */
  prepare(rate: number) {
    getEngine(rate).catch(ignore);
  },

  async open(rate: number, { onSound, onLost }: Listening): Promise<CloseMicrophone> {
    // Browsers keep the engine asleep until the learner has pressed something. Some only wake it during the
    // press itself, so this can't wait for the microphone.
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
      connected += 1;

      return async () => {
        connected -= 1;
        gatherer.port.onmessage = null;
        gatherer.port.postMessage('close');
        source.disconnect();
        gatherer.disconnect();
        // The browser keeps the track in memory, and this listener would keep the whole recording there,
        // too.
        track?.removeEventListener('ended', onLost);
        // Also turns off the browser's recording indicator.
        track?.stop();
        // A running engine keeps every microphone in memory that was ever connected to it.
        if (!connected) context.suspend().catch(ignore);
      };
    } catch (error) {
      track?.stop();
      throw error;
    }
  },
};
