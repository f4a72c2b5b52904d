import { parse } from 'ltx';

import { answerTo, offerOf, voicesIn } from './sdp';

const offer = parse(`<jingle><content name="video"/><content name="audio">
  <description>
    <payload-type id="111" name="opus" clockrate="48000" channels="2">
      <parameter name="minptime" value="10"/>
    </payload-type>
    <payload-type id="126" name="telephone-event" clockrate="8000"/>
    <source ssrc="1"><ssrc-info owner="room@conference.meet/anna"/></source>
    <source ssrc="2"><ssrc-info owner="binh"/></source>
    <source ssrc="3"><ssrc-info owner="jvb"/></source>
    <source ssrc="4"/>
  </description>
  <transport ufrag="theirs" pwd="secret">
    <fingerprint hash="sha-256">AB:CD</fingerprint>
    <candidate foundation="1" component="1" protocol="udp" priority="9" ip="10.0.0.1" port="7" type="host"/>
    <candidate foundation="2" component="1" protocol="tcp" priority="8" ip="10.0.0.1" port="9" type="host"/>
  </transport>
</content></jingle>`);

it('offers a part of the session for each voice, and an inactive part for a voice that has left', () => {
  const [anna, binh] = voicesIn(offer);
  expect(voicesIn(offer)).toEqual([
    { ssrc: '1', owner: 'anna' },
    { ssrc: '2', owner: 'binh' },
  ]);
  const quality = { stereo: true, opusMaxAverageBitrate: 128000 };
  const [head, own, ...others] = offerOf(offer, [anna, undefined, binh], quality).split('\r\nm=');
  expect(head).toContain('a=group:BUNDLE 0 1 2 3');
  expect(own!.split('\r\n')).toEqual([
    'audio 9 UDP/TLS/RTP/SAVPF 111 126',
    'c=IN IP4 0.0.0.0',
    'a=mid:0',
    'a=ice-ufrag:theirs',
    'a=ice-pwd:secret',
    'a=fingerprint:sha-256 AB:CD',
    'a=setup:actpass',
    'a=rtcp-mux',
    'a=rtpmap:111 opus/48000/2',
    'a=fmtp:111 minptime=10;stereo=1;maxaveragebitrate=128000',
    'a=rtpmap:126 telephone-event/8000',
    'a=recvonly',
    'a=candidate:1 1 udp 9 10.0.0.1 7 typ host',
  ]);
  const ways = others.map((part) => /^a=(sendonly|inactive)(?:\r\na=msid:(\d))?/m.exec(part));
  expect(ways.map((way) => way?.slice(1))).toEqual([
    ['sendonly', '1'],
    ['inactive', undefined],
    ['sendonly', '2'],
  ]);
});

it("answers with the browser's description of the learner's voice", () => {
  const part = (ssrc: number, ufrag: string) =>
    `m=audio 9 UDP/TLS/RTP/SAVPF 111\r\na=ice-ufrag:${ufrag}\r\na=ice-pwd:mine\r\n` +
    `a=fingerprint:sha-256 EF:01\r\na=rtpmap:111 opus/48000/2\r\na=ssrc:${ssrc} cname:x\r\n`;
  const sdp = `v=0\r\ns=-\r\n${part(7, 'first')}${part(8, 'second')}`;
  const content = answerTo(offer, sdp, 'me');
  const description = content.getChild('description')!;
  const transport = content.getChild('transport')!;
  expect(description.getChildren('payload-type').map(({ attrs }) => attrs.id)).toEqual(['111']);
  expect(description.getChild('source')!.attrs.ssrc).toBe('7');
  expect(transport.attrs).toMatchObject({ ufrag: 'first', pwd: 'mine' });
  expect(transport.getChildText('fingerprint')).toBe('EF:01');
});

/** Firefox's answer to an offer with two voices: the learner's, and another member's. */
const FIREFOX = `v=0
o=mozilla...THIS_IS_SDPARTA-99.0 9113178092996919725 0 IN IP4 0.0.0.0
s=-
t=0 0
a=sendrecv
a=fingerprint:sha-256 72:5B:3D:DB:72:D6:57:03:AC:69:89:48:81:92:00:13:42:A7:E6:F7:3D:99:AA:6E:37:4C:29:5A:9F:94:AE:6E
a=group:BUNDLE 0 1
a=ice-options:trickle
a=msid-semantic:WMS *
m=audio 9 UDP/TLS/RTP/SAVPF 111
c=IN IP4 0.0.0.0
a=sendonly
a=fmtp:111 maxplaybackrate=48000;stereo=1;useinbandfec=1
a=ice-pwd:8381d785ded760b658205669abc2ed60
a=ice-ufrag:bc41e4af
a=mid:0
a=msid:- {0e2e7223-91f7-41f4-8848-b56548dfb6f2}
a=rtcp-mux
a=rtpmap:111 opus/48000/2
a=setup:active
a=ssrc:2802728017 cname:{65548f8d-22e7-4a87-9ef9-cfe26040aa1a}
m=audio 9 UDP/TLS/RTP/SAVPF 111
c=IN IP4 0.0.0.0
a=recvonly
a=fmtp:111 maxplaybackrate=48000;stereo=1;useinbandfec=1
a=ice-pwd:8381d785ded760b658205669abc2ed60
a=ice-ufrag:bc41e4af
a=mid:1
a=rtcp-mux
a=rtpmap:111 opus/48000/2
a=setup:active
a=ssrc:3851990385 cname:{65548f8d-22e7-4a87-9ef9-cfe26040aa1a}
`.replaceAll('\n', '\r\n');

const KEYS = 'a=ice-pwd:8381d785ded760b658205669abc2ed60\r\na=ice-ufrag:bc41e4af\r\n';

it.each([
  ['the certificate', FIREFOX],
  [
    'the certificate and the keys',
    FIREFOX.replaceAll(KEYS, '').replace('a=group', `${KEYS}a=group`),
  ],
])('also finds %s above the first "m=" line of the answer', (_, sdp) => {
  const content = answerTo(offer, sdp, 'me');
  const transport = content.getChild('transport')!;
  expect(content.getChild('description')!.getChild('source')!.attrs.ssrc).toBe('2802728017');
  expect(transport.attrs).toMatchObject({
    ufrag: 'bc41e4af',
    pwd: '8381d785ded760b658205669abc2ed60',
  });
  expect(transport.getChild('fingerprint')!.attrs.hash).toBe('sha-256');
  expect(transport.getChildText('fingerprint')).toMatch(/^72:5B:.*:AE:6E$/);
});
