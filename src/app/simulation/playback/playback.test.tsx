import { render } from '@testing-library/react-native';
import { createRef, useLayoutEffect, useState } from 'react';
import { Platform } from 'react-native';

import { changeAppState } from '#/components/testing/fake-app-state';
import { audioSession } from '#/platform/playback/audio-session';
import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerHandle, MediaPlayerProps } from '#/platform/playback/media-player-props';
import { oneVoice } from '#/platform/playback/one-voice';

import { playSeeds } from '../play-seeds';
import { beginWorld, complain, note, pass, wait as mockWait, world } from '../world';
import { Film as MockFilm, LENGTH, phone, Sound as MockSound } from './phone-players';

/**
 * Lets a learner play a sound or a film while the phone gets in the way at random. The play button must
 * always tell the truth, and the file must keep its place.
 */

jest.unmock('#/platform/playback/media-player');
jest.mock('expo-audio', () => ({
  setAudioModeAsync: () => mockWait(10),
  createAudioPlayer: () => new MockSound(),
}));
jest.mock('expo-video', () => ({
  VideoView: () => null,
  createVideoPlayer: () => new MockFilm(),
}));

// React renders by itself, as in the app. Otherwise, a test would have to wrap all that happens in `act`.
beforeAll(() => void Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));

const SECOND = 1000;
/** What has played until here is about to end, in seconds. */
const END = LENGTH - 1;

const slider = createRef<MediaPlayerHandle>();
let button: { isPlaying: boolean; setPlaying(isPlaying: boolean): void };
/** What has ended the last play. */
let ending: string | undefined;
/** Where the learner expects the file to play, in seconds, and how often it has played elsewhere since. */
let place = 0;
let strays = 0;

/** How far the file would have to jump. Its end is next to its start, because it starts over then. */
function gapTo(seconds: number) {
  const gap = Math.abs(seconds - place);
  return Math.min(gap, LENGTH - gap);
}

function Screen(props: Partial<MediaPlayerProps>) {
  const [isPlaying, setPlaying] = useState(false);
  useLayoutEffect(() => {
    button = { isPlaying, setPlaying };
  }, [isPlaying]);
  const end = (how: string) => () => {
    note(`  ${how}`);
    // A paused file may still fail to load, or have reached its end just before.
    const isLate = !isPlaying && (how === 'error' || gapTo(0) < 1);
    if (ending && !isLate) complain(`a play has two ends: ${ending}, ${how}`);
    ending = how;
    if (how === 'end' && place > END) place = 0;
    setPlaying(false);
  };
  const follow = ({ currentTime }: { currentTime: number }) => {
    strays = gapTo(currentTime) < 0.9 ? 0 : strays + 1;
    if (!strays) place = currentTime;
    if (strays === 5) complain(`the file has lost its place: ${currentTime} instead of ${place}`);
  };
  return (
    <MediaPlayer
      ref={slider}
      source="a"
      keepsPlace
      paused={!isPlaying}
      onProgress={follow}
      onEnd={end('end')}
      onError={end('error')}
      onPlaybackRefused={end('refusal')}
      {...props}
    />
  );
}

function press() {
  note(button.isPlaying ? 'pause' : 'play');
  ending = button.isPlaying ? 'pause' : undefined;
  button.setPlaying(!button.isPlaying);
}

function drag() {
  const seconds = world.dice.between(0, 55) / 10;
  // The file may end before the slider has moved, and it may still report the position before.
  if ((!ending && place > END) || gapTo(seconds) < 1.5) return;
  note(`drag the slider to ${seconds}`);
  place = seconds;
  slider.current!.seek(seconds);
}

const aWhile = () => world.dice.pick(200, 400, 600, 1600, 5000);

async function leaveApp() {
  note('another app is in front');
  if (phone.isIPhone) changeAppState('inactive');
  await pass(aWhile());
  changeAppState('background');
  phone.player?.hold();
  await pass(aWhile());
  phone.player?.resume();
  if (phone.isIPhone) changeAppState('inactive');
  await pass(200);
  changeAppState('active');
  note('the app is in front again');
}

async function takeCall() {
  note('a call comes in');
  changeAppState('inactive');
  phone.isInCall = true;
  phone.player?.hold();
  await pass(world.dice.pick(1, 12) * SECOND);
  phone.isInCall = false;
  if (world.dice.happens(0.5)) phone.player?.resume();
  changeAppState('active');
  note('the call is over');
}

/** What goes on at the same time, and can be ended. */
let endRecording: (() => void) | undefined;
function record() {
  note('a recording begins');
  const close = oneVoice.listen();
  void audioSession.beginRecording();
  endRecording = () => {
    note('the recording ends');
    if (phone.isIPhone) phone.player?.pause();
    void audioSession.endRecording();
    close();
    endRecording = undefined;
  };
}
let endVoice: (() => void) | undefined;
function speak() {
  note('another voice begins');
  const end = oneVoice.begin({ cutOff: () => (endVoice = undefined), onQuiet() {} });
  endVoice = () => {
    note('the other voice ends');
    end();
    endVoice = undefined;
  };
}
function switchLine() {
  phone.isOnline = !phone.isOnline;
  note(phone.isOnline ? 'the line is back' : 'the line is lost');
}
function unplug() {
  note('headphones are unplugged');
  phone.player?.hold();
}

/** Whether the phone has paused the file, although the learner and the other voices let it play. */
const isInVain = () => button.isPlaying && !phone.player!.isOn && !endRecording && !endVoice;

async function play(seed: number) {
  beginWorld(seed);
  const { happens, pick } = world.dice;
  const isIPhone = happens(0.5);
  const props = { audioOnly: happens(0.5), endsWhenCutOff: happens(0.5), playsAlong: happens(0.2) };
  note(`${isIPhone ? 'iPhone' : 'Android'}, ${JSON.stringify(props)}`);
  Object.assign(phone, { isIPhone, isOnline: true, isInCall: false });
  jest.replaceProperty(Platform, 'OS', isIPhone ? 'ios' : 'android');
  changeAppState('active');
  place = 0;
  strays = 0;
  ending = 'none';
  const { unmount } = render(<Screen {...props} />);
  // From here on, everything happens between two steps of the player.
  await pass(100);

  for (let left = 12; left > 0; left -= 1) {
    const often = [press, press, press, press, press, drag, drag, switchLine, switchLine];
    const rarely = [leaveApp, endRecording ?? record, endVoice ?? speak];
    await pick(...often, ...rarely, ...(isIPhone ? [unplug, takeCall] : []))();
    await pass(aWhile());
    if (isInVain()) await pass(SECOND);
    if (isInVain()) complain('the button shows "playing", but the phone has paused the file');
  }

  note('From now on, nothing gets in the way.');
  endRecording?.();
  endVoice?.();
  phone.isOnline = true;
  const waitForEnd = async () => {
    for (let left = LENGTH + 3; button.isPlaying && left > 0; left -= 1) await pass(SECOND);
  };
  await waitForEnd();
  if (button.isPlaying) complain('the button stays on "playing"');
  else press();
  await pass(SECOND);
  await waitForEnd();
  if (ending !== 'end') complain(`the last press doesn't play to the end: ${ending}`);
  unmount();
  return world.faults;
}

it('never leaves a play button on "playing" in vain', () => playSeeds(play), 2 ** 31 - 1);
