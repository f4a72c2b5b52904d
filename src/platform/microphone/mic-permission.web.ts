import { whileAsked } from '../input/system-question';
import type { Permission, PermissionStatus } from './mic-permission';

const ask = async () => navigator.permissions.query({ name: 'microphone' });

/** These come from the device itself: the learner has allowed it by then, which not every browser remembers. */
const OUT_OF_ORDER = ['NotReadableError', 'AbortError'];

const microphones = async () =>
  (await navigator.mediaDevices.enumerateDevices()).filter(({ kind }) => kind === 'audioinput');

/** Some browsers go on to say "prompt" where it was allowed, but not for good. */
let isAllowedHere = false;

async function read(): Promise<PermissionStatus> {
  if (!navigator.mediaDevices?.getUserMedia) return 'unavailable';
  // Not every browser answers.
  const { state } = await ask().catch(() => ({ state: 'prompt' }));
  if (state === 'granted') return 'granted';
  const found = await microphones();
  // Nobody is sent into the settings to allow what isn't there.
  if (state === 'denied') return found.length ? 'blocked' : 'unavailable';
  // Only where it was allowed is a page told its name.
  return isAllowedHere || found.some(({ label }) => label) ? 'granted' : 'denied';
}

export const micPermission: Permission = {
  read,

  async request() {
    try {
      const answer = navigator.mediaDevices.getUserMedia({ audio: true });
      // Some browsers hide their question: a press on the page shows that nothing lies over it.
      const press = new Promise((resolve) =>
        window.addEventListener('pointerdown', resolve, { once: true, capture: true }),
      );
      await whileAsked(Promise.race([answer, press]));
      const stream = await answer;
      stream.getTracks().forEach((track) => track.stop());
      isAllowedHere = true;
    } catch (error) {
      const { name } = error as DOMException;
      if (name === 'NotFoundError') return 'unavailable';
      isAllowedHere = OUT_OF_ORDER.includes(name);
    }
    return isAllowedHere ? 'granted' : read();
  },

  onChange(listener) {
    const answer = Promise.resolve().then(ask);
    answer.then((status) => status.addEventListener('change', listener)).catch(() => {});
    return () =>
      void answer.then((status) => status.removeEventListener('change', listener)).catch(() => {});
  },
};

export const isMicWithheld = !window.isSecureContext;

export const openAppSettings: (() => Promise<void>) | undefined = undefined;
