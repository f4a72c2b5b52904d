import type { Permission } from './mic-permission';

const NAMED = [{ kind: 'audioinput', label: 'Built-in' }];
const NAMELESS = [
  { kind: 'audioinput', label: '' },
  { kind: 'videoinput', label: 'Camera' },
];

it.each([
  ['granted', NAMELESS, 'granted'],
  ['prompt', NAMELESS, 'denied'],
  // It was allowed for this visit alone.
  ['prompt', NAMED, 'granted'],
  ['denied', NAMELESS, 'blocked'],
  ['denied', [], 'unavailable'],
  // A browser that can't be asked.
  [undefined, NAMELESS, 'denied'],
  [undefined, NAMED, 'granted'],
])('takes "%s" of a browser with %j for "%s"', async (state, devices, status) => {
  const permissions = state && { query: async () => ({ state }) };
  const mediaDevices = { getUserMedia() {}, enumerateDevices: async () => devices };
  Object.assign(globalThis, { window: {}, navigator: { permissions, mediaDevices } });
  const { micPermission } = require('./mic-permission.web') as { micPermission: Permission };
  expect(await micPermission.read()).toBe(status);
});
