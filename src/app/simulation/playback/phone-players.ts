import { wait } from '../world';

/**
 * The phones' own players of sounds and films, as the app sees them: what they can do, what they report, and
 * what differs between iPhones and Android phones.
 */

/** The length of the file, and how much of it plays at a time, in seconds. */
export const LENGTH = 6;
const STEP = 0.2;

export const phone = {
  isIPhone: true,
  isOnline: true,
  isInCall: false,
  /** The open player. */
  player: undefined as Player | undefined,
};

abstract class Player {
  protected position = 0;
  /** "dry" means that the file is open, but that the player waits for the data at its position. */
  protected state: 'opening' | 'ready' | 'dry' | 'ended' | 'failed' = 'opening';
  /** Whether the file should play as soon as it can. */
  isOn = false;
  protected loadedTo = 0;
  /** How long `state` and `playing` have been the same, in seconds. */
  private since = 0;
  /** Whether the phone has paused the player. */
  private isHeld = false;
  private readonly clock = setInterval(() => this.step(), STEP * 1000);

  constructor() {
    phone.player = this;
  }

  /** Called when `state` or `playing` has changed. */
  protected abstract report(): void;
  protected abstract reportTime(): void;

  get playing() {
    return this.isOn && this.state === 'ready';
  }
  protected get isWaiting() {
    return this.state === 'opening' || this.state === 'dry';
  }

  private change(state: Player['state'], isOn = this.isOn) {
    const { playing, state: before } = this;
    this.state = state;
    this.isOn = isOn;
    if (state === before && this.playing === playing) return;
    this.since = 0;
    this.report();
  }

  private step() {
    this.since += STEP;
    if (this.isWaiting) this.load();
    else if (phone.isOnline) this.loadedTo = Math.min(LENGTH, this.loadedTo + 2 * STEP);
    if (this.playing) {
      this.position = Math.min(LENGTH, this.position + STEP);
      // At the end, an iPhone's player pauses. An Android phone's would play on after a seek.
      if (this.position === LENGTH) this.change('ended', !phone.isIPhone);
      else if (this.position >= this.loadedTo) this.change('dry');
    }
    this.reportTime();
  }

  private load() {
    if (phone.isOnline && this.since > 0.3) {
      this.loadedTo = Math.min(LENGTH, Math.max(this.loadedTo, this.position + 1));
    }
    if (this.loadedTo > this.position) this.change('ready');
    // Once an iPhone has opened a file, it waits for the rest without end.
    else if (this.since > 1.5 && (this.state === 'opening' || !phone.isIPhone)) {
      this.change('failed');
    }
  }

  protected open(position = 0) {
    this.loadedTo = 0;
    this.position = position;
    this.change('opening');
  }
  protected jump(seconds: number) {
    if (this.state === 'failed') return;
    this.position = seconds;
    if (this.state === 'opening') return;
    this.loadedTo = Math.max(this.loadedTo, seconds);
    this.change('dry');
  }

  play() {
    this.change(this.state, true);
  }
  pause() {
    this.change(this.state, false);
  }
  release() {
    clearInterval(this.clock);
    phone.player = undefined;
  }

  /**
   * The phone pauses the player. It never does so right after a start or a seek, because the app couldn't tell
   * that from a wait for data.
   */
  hold() {
    if (!this.playing || !this.since) return;
    this.isHeld = true;
    this.pause();
  }
  /** The phone resumes the player, even if the app has paused it since. */
  resume() {
    if (this.isHeld && this.state !== 'ended') this.play();
    this.isHeld = false;
  }
}

type Listen = (event: object) => void;

/** Reports its whole state at each change. */
export class Sound extends Player {
  private listen: Listen = () => {};

  get currentTime() {
    return this.position;
  }
  addListener(_: string, listen: Listen) {
    this.listen = listen;
    return { remove: () => (this.listen = () => {}) };
  }
  get isLoaded() {
    if (!phone.isIPhone) return this.state === 'ready';
    return this.state !== 'opening' && this.state !== 'failed';
  }
  get paused() {
    return phone.isIPhone ? !this.isOn : !this.playing;
  }

  protected report() {
    const { currentTime, isWaiting, state } = this;
    const status = {
      currentTime,
      duration: LENGTH,
      isLoaded: this.isLoaded || state === 'ended',
      isBuffering: isWaiting,
      // While an Android phone waits for data, it reports that it plays.
      playing: this.playing || (!phone.isIPhone && this.isOn && isWaiting),
      didJustFinish: state === 'ended',
      error: state === 'failed' ? 'No connection' : null,
    };
    queueMicrotask(() => this.listen(status));
  }
  protected reportTime() {
    if (this.playing) this.report();
  }

  override play() {
    if (phone.isInCall) throw new Error('Session activation failed');
    super.play();
  }
  async seekTo(seconds: number) {
    await wait(phone.isIPhone ? 50 : 1);
    this.jump(seconds);
  }
  replace = () => this.open();
  setPlaybackRate() {}
  remove() {}
}

/** Has an event for each kind of change. */
export class Film extends Player {
  private readonly listeners: Record<string, Listen> = {};
  private told = { status: 'loading', isPlaying: false, isLoaded: false };

  addListener(name: string, listen: Listen) {
    this.listeners[name] = listen;
  }
  private tell(name: string, event = {}) {
    queueMicrotask(() => {
      if (phone.player === this) this.listeners[name]?.(event);
    });
  }

  get status() {
    if (this.isWaiting) return 'loading';
    if (this.state === 'failed') return 'error';
    return this.state === 'ended' && !phone.isIPhone ? 'idle' : 'readyToPlay';
  }
  get duration() {
    return this.state === 'opening' || this.state === 'failed' ? 0 : LENGTH;
  }
  get bufferedPosition() {
    return this.isWaiting && !phone.isIPhone ? 0 : this.loadedTo;
  }

  protected report() {
    const { duration, playing: isPlaying, state, status, told } = this;
    this.told = { status, isPlaying, isLoaded: state !== 'opening' };
    if (state === 'ended') this.tell('playToEnd');
    if (status !== told.status) this.tell('statusChange', { status });
    if (isPlaying !== told.isPlaying) this.tell('playingChange', { isPlaying });
    if (told.isLoaded || state === 'opening') return;
    // An iPhone reports this late, and also for a file that it can't open.
    if (phone.isIPhone)
      setTimeout(() => this.tell('sourceLoad', { duration: duration || NaN }), 60);
    else if (duration) this.tell('sourceLoad', { duration });
  }
  protected reportTime() {
    const { currentTime, playing } = this;
    if (playing || !phone.isIPhone) this.tell('timeUpdate', { currentTime });
  }

  get currentTime() {
    return this.position;
  }
  set currentTime(seconds: number) {
    if (phone.isIPhone) setTimeout(() => this.jump(seconds), 50);
    else this.jump(seconds);
  }
  async replaceAsync() {
    await wait(150);
    this.open();
  }

  /** An iPhone doesn't resume a film, but opens one again that has failed, and then plays it. */
  override resume() {
    if (!phone.isIPhone || this.state !== 'failed') return;
    this.open(this.position);
    this.play();
  }
}
