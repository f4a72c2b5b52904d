import type { Page } from '@playwright/test';

export type Clock = 'fast' | 'real';

/**
 * How many of the page's seconds pass in a real second. A higher speed would save nothing, because rendering
 * takes its time.
 */
const SPEEDS: Record<Clock, number> = { fast: 4, real: 1 };

/**
 * Timers of this length or more, in milliseconds, are timeouts for failures. They keep their real length.
 */
const LONG_WAIT = 10_000;

declare global {
  interface Window {
    setClockSpeed?: (speed: number) => void;
  }
}

/**
 * Runs in the page, before the app. Speeds up only the app's own waits. While the app waits for a reply, a
 * file, the microphone or the end of a touch, time is real. Otherwise, on a busy machine, the app would take
 * the connection for slow and the microphone for broken.
 */
function hurry({ speed, longWait }: { speed: number; longWait: number }) {
  if (window !== window.top || !isSecureContext) return;
  const { setTimeout, clearTimeout, setInterval, requestAnimationFrame, fetch } = window as Window;
  const realNow = performance.now.bind(performance);

  let last = { real: 0, shown: 0, pace: speed };
  const now = () => last.shown + (realNow() - last.real) * last.pace;

  /**
   * The app's running timers, by the ids that the app got for them. `handle` is the id of the browser's own
   * timer, which is replaced when the speed changes.
   */
  const timers = new Map<number, { due: number; handle: number; ring: () => void }>();
  const arm = (due: number, ring: () => void) =>
    setTimeout(ring, Math.ceil((due - now()) / last.pace));

  const awaited = new Set<unknown>();
  function adjust() {
    const pace = awaited.size ? 1 : speed;
    if (pace === last.pace) return;
    last = { shown: now(), real: realNow(), pace };
    for (const timer of [...timers.values()].sort((a, b) => a.due - b.due)) {
      clearTimeout(timer.handle);
      timer.handle = arm(timer.due, timer.ring);
    }
  }
  function begin(what: unknown) {
    awaited.add(what);
    adjust();
  }
  function end(what: unknown) {
    awaited.delete(what);
    adjust();
  }
  function waitFor<Value>(promise: Promise<Value>) {
    begin(promise);
    return promise.finally(() => end(promise));
  }

  const timersLike =
    (native: Window['setTimeout']) =>
    (action: (...values: unknown[]) => void, wait = 0, ...values: unknown[]) => {
      if (!(wait > 0 && wait < longWait)) return native(action, wait, ...values);
      const ring = () => {
        if (native === setInterval) set(now() + wait);
        else timers.delete(id);
        action(...values);
      };
      const set = (due: number) => timers.set(id, { due, ring, handle: arm(due, ring) });
      const id = setTimeout(() => {});
      set(now() + wait);
      return id;
    };
  function clear(id: number) {
    clearTimeout(timers.get(id)?.handle ?? id);
    timers.delete(id);
  }

  const today = () => Math.floor(performance.timeOrigin + now());
  performance.now = now;
  Date.now = today;
  Object.assign(window, {
    Date: new Proxy(Date, {
      construct: (real, values, heir) =>
        Reflect.construct(real, values.length ? values : [today()], heir),
    }),
    setTimeout: timersLike(setTimeout),
    setInterval: timersLike(setInterval),
    clearTimeout: clear,
    clearInterval: clear,
    requestAnimationFrame: (draw: FrameRequestCallback) => requestAnimationFrame(() => draw(now())),
    setClockSpeed(next: number) {
      speed = next;
      adjust();
    },
  });

  // Sounds and videos play faster, too. If the speed changes, those that have already started keep theirs.
  const { play } = HTMLMediaElement.prototype;
  const rate = Object.getOwnPropertyDescriptor(HTMLMediaElement.prototype, 'playbackRate')!;
  Object.defineProperty(HTMLMediaElement.prototype, 'playbackRate', {
    set(wanted: number) {
      rate.set!.call(this, wanted * speed);
    },
  });
  HTMLMediaElement.prototype.play = function () {
    return waitFor(play.call(this));
  };
  const { start } = AudioBufferSourceNode.prototype;
  AudioBufferSourceNode.prototype.start = function (...times) {
    this.playbackRate.value *= speed;
    start.apply(this, times);
  };

  window.fetch = (...request) => waitFor(fetch(...request));
  const { send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.send = function (body) {
    send.call(this, body);
    begin(this);
    this.addEventListener('loadend', () => end(this));
  };

  // The microphone counts as open once its first samples have arrived.
  const { getUserMedia } = MediaDevices.prototype;
  MediaDevices.prototype.getUserMedia = function (wanted) {
    begin('microphone');
    return getUserMedia.call(this, wanted).catch((error) => {
      end('microphone');
      throw error;
    });
  };
  window.AudioWorkletNode = class extends AudioWorkletNode {
    constructor(...values: ConstructorParameters<typeof AudioWorkletNode>) {
      super(...values);
      this.port.addEventListener('message', () => end('microphone'), { once: true });
    }
  };

  // Touches take place in real time, so that a drag keeps its speed and no tap becomes a long press.
  addEventListener('pointerdown', () => begin('finger'), true);
  addEventListener('pointerup', () => end('finger'), true);
  addEventListener('pointercancel', () => end('finger'), true);
}

/** Makes timers, dates, animation frames and media run fast in all that the page opens from now on. */
export const installFastClock = (page: Page) =>
  page.addInitScript(hurry, { speed: SPEEDS.fast, longWait: LONG_WAIT });

/**
 * Changes the clock during a journey with the fast clock. Use 'real' before the journey measures a time or
 * checks something that disappears by itself, because the runner might look too late. Use 'fast' afterwards.
 * A reload also returns to the fast clock.
 */
export const setClock = (page: Page, clock: Clock) =>
  page.evaluate((speed) => window.setClockSpeed?.(speed), SPEEDS[clock]);
