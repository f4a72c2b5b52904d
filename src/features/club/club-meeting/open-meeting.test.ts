import { Element, parse } from 'ltx';

import { handleGetOption } from '#/features/club/club-base/meeting-options';
import { tellMicFailure } from '#/media/microphone/failure';
import { callAudio } from '#/platform/calls/call-audio';
import { micPermission } from '#/platform/microphone/mic-permission';

import { openMeeting } from './open-meeting';

jest.mock('#/platform/calls/call-audio', () => ({
  callAudio: {
    start: jest.fn(async () => {}),
    stop: jest.fn(),
    openMicrophone: jest.fn(),
    play: jest.fn(),
  },
}));
jest.mock('#/media/microphone/failure');
jest.mock('#/platform/microphone/mic-permission', () => ({ micPermission: { read: jest.fn() } }));
const audio = jest.mocked(callAudio);

const ROOM = 'room 1@conference.meet';
const CALL = `<iq type="set" id="call" from="${ROOM}/focus">
  <jingle action="session-initiate" sid="s" initiator="focus"><content name="audio">
    <description>
      <payload-type id="111" name="opus" clockrate="48000" channels="2"/>
      <source ssrc="1"><ssrc-info owner="${ROOM}/partner"/></source>
    </description>
    <transport ufrag="u" pwd="p"><fingerprint hash="sha-256">AB</fingerprint></transport>
  </content></jingle>
</iq>`;
const GONE = `<presence type="unavailable" from="${ROOM}/partner"/>`;

/** Simulates the server of the voice call. It keeps one request waiting until there is something to say. */
function openServer() {
  const server = { isSilent: false, isRoomReady: true, flying: 0, muted: '', say, breakOff() {} };
  let waiting: ((stanzas: string) => void) | undefined;

  function say(stanzas: string) {
    waiting?.(stanzas);
    waiting = undefined;
  }

  function answerTo(said: Element): string {
    const { id, to, type } = said.attrs;
    if (said.is('auth')) return '<success/>';
    if (said.is('presence') && type !== 'unavailable') {
      server.muted = said.getChildText('audiomuted')!;
      return `<presence from="${to}"/>`;
    }
    if (!said.is('iq') || type === 'result') return '';
    const what = said.getChild('bind')
      ? '<bind><jid>learner1@meet</jid></bind>'
      : `<conference ready="${server.isRoomReady}"/>`;
    return `<iq type="result" id="${id}">${what}</iq>`;
  }

  async function reply({ body, signal }: { body: string; signal: AbortSignal }) {
    const said = parse(body);
    const answers = said.getChildElements().map(answerTo).join('');
    const isOver = said.attrs.type === 'terminate';
    say('');
    const isFirst = !said.attrs.sid || said.attrs['xmpp:restart'];
    if (!server.isSilent && (answers || isOver || isFirst)) return answers;
    return new Promise<string>((resolve, reject) => {
      waiting = resolve;
      server.breakOff = () => reject(new Error('Lost'));
      signal.addEventListener('abort', () => reject(new Error('Aborted')));
    });
  }

  global.fetch = jest.fn(async (_address, request) => {
    server.flying += 1;
    try {
      const stanzas = await reply(request as never);
      return { ok: true, text: async () => `<body sid="1">${stanzas}</body>` };
    } finally {
      server.flying -= 1;
    }
  }) as never;
  return server;
}

/**
 * The open peer connections. `Peer` simulates the browser's part of the call: the voice in an offer arrives
 * as a track.
 */
const peers = new Set<Peer>();
class Peer extends EventTarget {
  localDescription = { sdp: '\r\nm=audio\r\na=ssrc:7 cname:x\r\n' };
  sender = { replaceTrack: jest.fn() };
  connectionState = 'new';
  constructor() {
    super();
    peers.add(this);
  }
  getTransceivers = () => [{ sender: this.sender }];
  createAnswer = async () => ({});
  setLocalDescription = async () => {};
  close = () => void peers.delete(this);
  async setRemoteDescription({ sdp }: { sdp: string }) {
    if (!sdp.includes('a=sendonly')) return;
    const track = { transceiver: { mid: '1' }, streams: [{}] };
    this.dispatchEvent(Object.assign(new Event('track'), track));
  }
  turn(connectionState: RTCPeerConnectionState) {
    this.connectionState = connectionState;
    this.dispatchEvent(new Event('connectionstatechange'));
  }
}
global.RTCPeerConnection = Peer as never;

const pause = (ms = 20) => new Promise((resolve) => setTimeout(resolve, ms));

function makeMicrophone() {
  const track = Object.assign(new EventTarget(), { readyState: 'live', enabled: true });
  const close = () => void (track.readyState = 'ended');
  return {
    track: track as unknown as MediaStreamTrack,
    close,
    unplug() {
      close();
      track.dispatchEvent(new Event('ended'));
    },
  };
}

const onReady = jest.fn();
const onLost = jest.fn();
const onMicFailed = jest.fn();
const enter = (isMuted = false) => {
  const options = handleGetOption({ url: 'https://meet', room: 'room 1' });
  return openMeeting({ room: 'room 1', token: 'a+b', options }, isMuted, {
    onReady,
    onLost,
    onMicFailed,
  });
};

let microphone: ReturnType<typeof makeMicrophone>;
const stopVoice = jest.fn();
beforeEach(() => {
  jest.clearAllMocks();
  microphone = makeMicrophone();
  audio.openMicrophone.mockResolvedValue(microphone);
  audio.play.mockReturnValue(stopVoice);
});
afterEach(() => jest.useRealTimers());

it("joins muted if asked to, plays the partner's voice, and tells the server when the learner unmutes", async () => {
  const server = openServer();
  const meeting = enter(true);
  await pause();
  expect(fetch).toHaveBeenCalledWith(
    'https://meet/http-bind?room=room%201&token=a%2Bb',
    expect.anything(),
  );
  expect(onReady).toHaveBeenCalledTimes(1);
  expect([microphone.track.enabled, server.muted]).toEqual([false, 'true']);

  server.say(CALL);
  await pause();
  expect([...peers][0]!.sender.replaceTrack).toHaveBeenCalledWith(microphone.track);
  expect(audio.play).toHaveBeenCalledTimes(1);

  meeting.setMuted(false);
  await pause();
  expect([microphone.track.enabled, server.muted]).toEqual([true, 'false']);

  server.say(GONE);
  await pause();
  expect(stopVoice).toHaveBeenCalledTimes(1);
  meeting.leave();
});

it('is ready without a microphone, and adds it once it is allowed', async () => {
  const server = openServer();
  audio.openMicrophone.mockRejectedValueOnce(new Error('Refused'));
  const meeting = enter();
  await pause();
  expect(onReady).toHaveBeenCalledTimes(1);
  server.say(CALL);
  await pause();
  expect(audio.play).toHaveBeenCalledTimes(1);
  expect(onMicFailed).not.toHaveBeenCalled();

  void meeting.openMicrophone();
  void meeting.openMicrophone();
  await pause();
  expect(audio.openMicrophone).toHaveBeenCalledTimes(2);
  expect([...peers][0]!.sender.replaceTrack).toHaveBeenCalledWith(microphone.track);
  expect(server.muted).toBe('false');
  meeting.leave();
});

it('reports that an allowed microphone has failed, and opens it again when the learner unmutes', async () => {
  const server = openServer();
  const busy = new Error('Busy');
  jest.mocked(micPermission.read).mockResolvedValue('granted');
  audio.openMicrophone.mockRejectedValueOnce(busy);
  const meeting = enter();
  await pause();
  expect(tellMicFailure).toHaveBeenCalledWith(busy);
  expect(onMicFailed).toHaveBeenCalledTimes(1);
  expect(onReady).toHaveBeenCalledTimes(1);

  meeting.setMuted(true);
  meeting.setMuted(false);
  await pause();
  expect(server.muted).toBe('false');
  expect(tellMicFailure).toHaveBeenCalledTimes(1);
  meeting.leave();
});

it('opens another microphone when one is unplugged, and reports a failure only if there is none', async () => {
  const server = openServer();
  jest.mocked(micPermission.read).mockResolvedValue('granted');
  const meeting = enter();
  await pause();
  server.say(CALL);
  await pause();

  const builtIn = makeMicrophone();
  audio.openMicrophone.mockResolvedValueOnce(builtIn);
  microphone.unplug();
  await pause();
  expect([...peers][0]!.sender.replaceTrack).toHaveBeenLastCalledWith(builtIn.track);
  expect(onMicFailed).not.toHaveBeenCalled();

  audio.openMicrophone.mockRejectedValueOnce(new Error('None'));
  builtIn.unplug();
  await pause();
  expect(onMicFailed).toHaveBeenCalledTimes(1);
  meeting.leave();
});

it('enters a room only when it is ready', async () => {
  const server = openServer();
  server.isRoomReady = false;
  const meeting = enter();
  await pause();
  meeting.setMuted(true);
  await pause();
  expect(server.muted).toBe('');
  server.isRoomReady = true;
  await pause(1100);
  expect([server.muted, onReady.mock.calls.length]).toEqual(['true', 1]);
  meeting.leave();
});

it('tries again if the first attempt fails, and keeps the microphone when it reconnects after a loss', async () => {
  jest.useFakeTimers();
  const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
  const server = openServer();
  jest.mocked(fetch).mockRejectedValueOnce(new Error('No line'));
  const meeting = enter();
  await pass(5020);
  server.say(CALL);
  await pass(20);
  server.breakOff();
  await pass(20);
  expect([server.flying, peers.size, stopVoice.mock.calls.length]).toEqual([0, 0, 1]);

  server.muted = '';
  await pass(5000);
  server.say(CALL);
  await pass(20);
  expect(server.muted).toBe('false');
  expect([...peers][0]!.sender.replaceTrack).toHaveBeenCalledWith(microphone.track);
  expect(audio.play).toHaveBeenCalledTimes(2);
  expect(audio.openMicrophone).toHaveBeenCalledTimes(1);

  server.breakOff();
  await pass(20);
  meeting.leave();
  const requests = jest.mocked(fetch).mock.calls.length;
  await pass(10_000);
  expect(fetch).toHaveBeenCalledTimes(requests);
});

it('reconnects when no voice gets through, and is ready again only once voices do', async () => {
  jest.useFakeTimers();
  const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
  const server = openServer();
  const meeting = enter();
  const told = () => [onReady, onLost].map(({ mock }) => mock.calls.length);
  const callAgain = async (state: RTCPeerConnectionState) => {
    server.say(CALL);
    await pass(20);
    [...peers][0]!.turn(state);
    await pass(20);
  };
  await pass(20);
  await callAgain('failed');
  expect(told()).toEqual([1, 1]);
  expect([server.flying, peers.size, stopVoice.mock.calls.length]).toEqual([0, 0, 1]);

  // The learner is in the call again, but still hears nobody.
  await pass(5000);
  await callAgain('failed');
  expect(told()).toEqual([1, 2]);

  await pass(5000);
  await callAgain('connected');
  expect(told()).toEqual([2, 2]);
  expect([...peers][0]!.sender.replaceTrack).toHaveBeenCalledWith(microphone.track);
  meeting.leave();
});

describe('leaving the call', () => {
  it.each([
    'before anything is sent',
    'before the server answers',
    'before the room is ready',
    'before the microphone is allowed',
    'during the call',
  ])('closes everything (%s)', async (moment) => {
    const server = openServer();
    server.isSilent = moment === 'before the server answers';
    server.isRoomReady = moment !== 'before the room is ready';
    let allow = () => {};
    if (moment === 'before the microphone is allowed') {
      audio.openMicrophone.mockReturnValue(
        new Promise((resolve) => (allow = () => resolve(microphone))),
      );
    }
    const meeting = enter();
    if (moment !== 'before anything is sent') await pause();
    if (moment === 'during the call') server.say(CALL);
    if (moment === 'during the call') await pause();
    const readies = onReady.mock.calls.length;

    meeting.leave();
    meeting.leave();
    allow();
    await pause();
    const requests = jest.mocked(fetch).mock.calls.length;
    await pause(1100);
    expect(jest.mocked(fetch).mock.calls).toHaveLength(requests);
    expect([server.flying, peers.size]).toEqual([0, 0]);
    expect(stopVoice).toHaveBeenCalledTimes(audio.play.mock.calls.length);
    expect(audio.stop).toHaveBeenCalledTimes(1);
    expect(onReady).toHaveBeenCalledTimes(readies);
    const isOpened = audio.openMicrophone.mock.calls.length > 0;
    expect(microphone.track.readyState).toBe(isOpened ? 'ended' : 'live');
  });
});
