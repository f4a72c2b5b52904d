import type { Permission } from './mic-permission';

beforeEach(() => jest.resetModules());

const NAMED = [{ kind: 'audioinput', label: 'Built-in' }];
const NAMELESS = [
  { kind: 'audioinput', label: '' },
  { kind: 'videoinput', label: 'Camera' },
];

it.each([
  ['granted', NAMELESS, 'granted'],
  ['prompt', NAMELESS, 'denied'],
  // The learner has allowed the microphone for this visit only.
  ['prompt', NAMED, 'granted'],
  ['denied', NAMELESS, 'blocked'],
  ['denied', [], 'unavailable'],
  // This browser can't report the permission.
  [undefined, NAMELESS, 'denied'],
  [undefined, NAMED, 'granted'],
])(
  'turns the browser\'s permission "%s" and devices %j into the status "%s"',
  async (state, devices, status) => {
    const permissions = state && { query: async () => ({ state }) };
    const mediaDevices = { getUserMedia() {}, enumerateDevices: async () => devices };
    Object.assign(globalThis, { window: {}, navigator: { permissions, mediaDevices } });
    const { micPermission } = require('./mic-permission.web') as { micPermission: Permission };
    expect(await micPermission.read()).toBe(status);
  },
);

it('remembers that the microphone was allowed, even if the browser does not', async () => {
  const getUserMedia = jest.fn(async () => ({ getTracks: () => [] }));
  const mediaDevices = { getUserMedia, enumerateDevices: async () => NAMELESS };
  const permissions = { query: async () => ({ state: 'prompt' }) };
  const window = { addEventListener() {} };
  Object.assign(globalThis, { window, navigator: { permissions, mediaDevices } });
  const { micPermission } = require('./mic-permission.web') as { micPermission: Permission };
  expect(await micPermission.read()).toBe('denied');
  expect(await micPermission.request()).toBe('granted');
  expect(await micPermission.read()).toBe('granted');
});
