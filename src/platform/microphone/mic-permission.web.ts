import type { Permission, PermissionStatus } from './mic-permission';

const FROM_BROWSER: Record<PermissionState, PermissionStatus> = {
  granted: 'granted',
  prompt: 'denied',
  denied: 'blocked',
};

const ask = () => navigator.permissions.query({ name: 'microphone' });

async function read(): Promise<PermissionStatus> {
  if (!navigator.mediaDevices?.getUserMedia) return 'unavailable';
  try {
    return FROM_BROWSER[(await ask()).state];
  } catch {
    // Not every browser answers. Only a page that may use the microphone is told its name.
    const devices = await navigator.mediaDevices.enumerateDevices();
    return devices.some(({ kind, label }) => kind === 'audioinput' && label) ? 'granted' : 'denied';
  }
}

export const micPermission: Permission = {
  read,

  async request() {
    try {
      const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
      stream.getTracks().forEach((track) => track.stop());
      return 'granted';
    } catch (error) {
      return (error as DOMException).name === 'NotFoundError' ? 'unavailable' : read();
    }
  },

  onChange(listener) {
    const answer = Promise.resolve().then(ask);
    answer.then((status) => status.addEventListener('change', listener)).catch(() => {});
    return () =>
      void answer.then((status) => status.removeEventListener('change', listener)).catch(() => {});
  },
};

export const openAppSettings: (() => Promise<void>) | undefined = undefined;
