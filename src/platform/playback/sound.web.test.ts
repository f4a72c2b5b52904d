import { Sounds } from '#/assets/sounds';

import type { playSound as PlaySound } from './sound';

/** Lets the pending steps of a load finish. */
const settle = () => new Promise((resolve) => setImmediate(resolve));

let nodes: { onended?: () => void; start: jest.Mock; stop: jest.Mock }[];
let listeners: Map<string, () => void>;
let playSound: typeof PlaySound;

class FakeContext {
  state = 'running';
  resume = async () => {};
  createGain = () => ({ gain: {}, connect: () => {} });
  createBufferSource() {
    const node = { connect: () => {}, start: jest.fn(), stop: jest.fn() };
    nodes.push(node);
    return node;
  }
}

beforeEach(() => {
  nodes = [];
  listeners = new Map();
  Object.assign(globalThis, {
    window: {
      addEventListener: (name: string, listen: () => void) => listeners.set(name, listen),
      removeEventListener: (name: string) => listeners.delete(name),
    },
    navigator: {},
    AudioContext: FakeContext,
    OfflineAudioContext: class {
      decodeAudioData = async () => ({});
    },
    fetch: async () => ({ arrayBuffer: async () => new ArrayBuffer(0) }),
  });
  jest.isolateModules(() => {
    const sound = require('./sound.web') as typeof import('./sound');
    sound.startAudio();
    ({ playSound } = sound);
  });
});

const tap = () => listeners.get('pointerdown')?.();

describe('a sound in the browser', () => {
  it('is skipped before the first tap, but its end is still reported', async () => {
    const onEnd = jest.fn();
    playSound(Sounds.right, { onEnd });
    expect(onEnd).not.toHaveBeenCalled();
    await settle();
    tap();
    await settle();
    expect(onEnd).toHaveBeenCalledTimes(1);
    expect(nodes).toHaveLength(0);
  });

  it('plays after the first tap and reports its end once', async () => {
    const onEnd = jest.fn();
    tap();
    playSound(Sounds.right, { onEnd });
    await settle();
    expect(nodes[0]?.start).toHaveBeenCalledTimes(1);
    nodes[0]?.onended?.();
    nodes[0]?.onended?.();
    expect(onEnd).toHaveBeenCalledTimes(1);
  });

  it('never starts when it is stopped before it has loaded', async () => {
    const onEnd = jest.fn();
    tap();
    playSound(Sounds.right, { onEnd }).stop();
    await settle();
    expect(nodes).toHaveLength(0);
    expect(onEnd).not.toHaveBeenCalled();
  });
});
