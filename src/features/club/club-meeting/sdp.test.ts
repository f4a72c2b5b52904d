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

it('offers a place for each voice, and keeps those of voices that have gone', () => {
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

it('answers with what the browser says of its own voice', () => {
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
