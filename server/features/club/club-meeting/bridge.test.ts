/** @jest-environment node */
import { createSocket } from 'node:dgram';
import { once } from 'node:events';

import { classes, Message, methods, parseMessage } from 'werift';

import { openLine } from './bridge';

it('leads the search for a way to a browser, which has answered and so follows', async () => {
  const line = await openLine(() => {});
  const { ip, port } = line.candidates.find((candidate) => candidate.ip === '127.0.0.1')!;
  const question = new Message(methods.BINDING, classes.REQUEST)
    .setAttribute('USERNAME', `${line.ufrag}:browser`)
    // Of two that follow, the one with the higher number is right.
    .setAttribute('ICE-CONTROLLED', 2n ** 64n - 1n)
    .addMessageIntegrity(Buffer.from(line.pwd))
    .addFingerprint();
  const browser = createSocket('udp4');
  browser.send(question.bytes, port, ip);
  const [answer] = await once(browser, 'message');
  browser.close();
  await line.close();
  expect(parseMessage(answer)?.messageClass).toBe(classes.RESPONSE);
});
