/**
 * The messages of a meeting: the presence of its members in a chat room (XEP-0045), and the calls that
 * connect each of them to the bridge (Jingle: XEP-0166, 0167, 0176, 0320, 0339). The server makes these
 * calls as a member named "focus".
 */
import { randomBytes } from 'node:crypto';

import { clone, Element } from 'ltx';

import type { Line } from './bridge';

const JINGLE = 'urn:xmpp:jingle:1';
const RTP = 'urn:xmpp:jingle:apps:rtp:1';
const SOURCES = 'urn:xmpp:jingle:apps:rtp:ssma:0';

/** A member, as the others in the meeting know them. */
export interface Speaker {
  nick: string;
  /** The contents of the presence that the member's client has sent. */
  about: Element[];
  /**
   * Describes the member's audio stream. Absent until they have accepted the call that connects them to the
   * bridge.
   */
  source?: Element;
}

const FOCUS: Speaker = { nick: 'focus', about: [] };

export const newId = () => randomBytes(6).toString('hex');

/**
 * Builds a member's presence. `room` is the room's address as the receiver writes it:
 * "room@conference.host".
 */
export function presenceOf({ nick, about }: Speaker, room: string, isOwn = false) {
  const presence = new Element('presence', { xmlns: 'jabber:client', from: `${room}/${nick}` });
  for (const fact of about) presence.cnode(clone(fact));
  const x = presence.c('x', { xmlns: 'http://jabber.org/protocol/muc#user' });
  x.c('item', { affiliation: 'none', role: 'participant' });
  if (isOwn) x.c('status', { code: '110' });
  return presence;
}

export function farewellOf(speaker: Speaker, room: string) {
  const presence = presenceOf({ ...speaker, about: [] }, room);
  presence.attrs.type = 'unavailable';
  return presence;
}

export function focusIn(room: string) {
  const presence = presenceOf(FOCUS, room);
  const item = presence.getChild('x')!.getChild('item')!;
  Object.assign(item.attrs, { affiliation: 'owner', role: 'moderator' });
  return presence;
}

export const focusOf = (room: string) => `focus@auth.${room.replace(/^.*@conference\./, '')}`;

function jingle(room: string, action: string, sid: string, speakers: Speaker[]) {
  const attributes = { type: 'set', id: newId(), from: `${room}/focus` };
  const iq = new Element('iq', { xmlns: 'jabber:client', ...attributes });
  const message = iq.c('jingle', { xmlns: JINGLE, action, sid, initiator: focusOf(room) });
  const content = message.c('content', { creator: 'initiator', name: 'audio', senders: 'both' });
  const description = content.c('description', { xmlns: RTP, media: 'audio' });
  for (const { nick, source } of speakers) {
    const voice = clone(source!);
    voice.c('ssrc-info', { xmlns: 'http://jitsi.org/jitmeet', owner: `${room}/${nick}` });
    description.cnode(voice);
  }
  return { iq, content, description };
}

/** Builds the message that announces new voices to a member. */
export const voicesFor = (room: string, sid: string, speakers: Speaker[]) =>
  jingle(room, 'source-add', sid, speakers).iq;

/** Builds the call to a member, with which their browser connects to the bridge. */
export function callTo(
  { ufrag, pwd, fingerprint, candidates }: Line,
  room: string,
  sid: string,
  speakers: Speaker[],
) {
  const { iq, content, description } = jingle(room, 'session-initiate', sid, speakers);
  const codec = { id: '111', name: 'opus', clockrate: '48000', channels: '2' };
  const opus = description.c('payload-type', codec);
  opus.c('parameter', { name: 'minptime', value: '10' });
  opus.c('parameter', { name: 'useinbandfec', value: '1' });
  description.c('rtcp-mux');

  const ice = { xmlns: 'urn:xmpp:jingle:transports:ice-udp:1', ufrag, pwd };
  const transport = content.c('transport', ice);
  transport.c('rtcp-mux');
  const dtls = { xmlns: 'urn:xmpp:jingle:apps:dtls:0', setup: 'actpass' };
  transport.c('fingerprint', { ...dtls, hash: fingerprint.algorithm }).t(fingerprint.value);
  for (const { foundation, ip, port, priority, type } of candidates) {
    const place = { foundation, ip, port: `${port}`, priority: `${priority}`, type };
    transport.c('candidate', { ...place, component: '1', protocol: 'udp', generation: '0' });
  }
  return iq;
}

/** Reads a member's reply to the call. Returns undefined for other messages. */
export function readAnswer(iq: Element) {
  const message = iq.getChild('jingle', JINGLE);
  const content = message?.getChild('content');
  const transport = content?.getChild('transport');
  const print = transport?.getChild('fingerprint');
  if (message?.attrs.action !== 'session-accept' || !transport || !print) return undefined;
  const { ufrag, pwd } = transport.attrs;
  return {
    sid: String(message.attrs.sid),
    keys: [ufrag, pwd, print.attrs.hash, print.getText()] as Parameters<Line['connect']>,
    source: content?.getChild('description')?.getChild('source', SOURCES),
  };
}

/**
 * Describes the voice of a member played by the server, in the same way as the app describes a learner's
 * voice.
 */
export function sourceOf(nick: string, ssrc: number) {
  const source = new Element('source', { ssrc: `${ssrc}`, name: `${nick}-a0`, xmlns: SOURCES });
  source.c('parameter', { name: 'msid', value: `${nick}-audio-0 ${nick}-audio-0-track` });
  return source;
}
