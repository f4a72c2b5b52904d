import { whileAsked } from '../input/system-question';
import type { Permission, PermissionStatus } from './mic-permission';

const ask = async () => navigator.permissions.query({ name: 'microphone' });

/** Errors of the microphone itself. They only occur once the learner has allowed the app to use it. */
const OUT_OF_ORDER = ['NotReadableError', 'AbortError'];

const microphones = async () =>
  (await navigator.mediaDevices.enumerateDevices()).filter(({ kind }) => kind === 'audioinput');

/**
 * Whether the learner has allowed the microphone since the page loaded. Some browsers still report "prompt"
 * if it was only allowed for this visit.
 */
let isAllowedHere = false;

async function read(): Promise<PermissionStatus> {
  if (!navigator.mediaDevices?.getUserMedia) return 'unavailable';
  // Not every browser can report the permission.
  const { state } = await ask().catch(() => ({ state: 'prompt' }));
  if (state === 'granted') return 'granted';
  const found = await microphones();
  // "blocked" would send the learner to the settings, which can't help if there is no microphone.
  if (state === 'denied') return found.length ? 'blocked' : 'unavailable';
  // A page only gets the names of the microphones once it may use them.
  return isAllowedHere || found.some(({ label }) => label) ? 'granted' : 'denied';
}

export const micPermission: Permission = {
  read,

  async request() {
    try {
      const answer = navigator.mediaDevices.getUserMedia({ audio: true });
      // Some browsers hide their permission prompt. If the learner can press the page, no prompt covers it,
      // and the app needn't stay paused.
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
