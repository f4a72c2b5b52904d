/** @jest-environment node */
import { createSocket } from 'node:dgram';
import { once } from 'node:events';

import { classes, Message, methods, parseMessage } from 'werift';

import { openLine } from './bridge';

it('takes the controlling role in ICE, because the browser has the controlled one', async () => {
  const line = await openLine(() => {});
  const { ip, port } = line.candidates.find((candidate) => candidate.ip === '127.0.0.1')!;
  const question = new Message(methods.BINDING, classes.REQUEST)
    .setAttribute('USERNAME', `${line.ufrag}:browser`)
    // The browser's tie-breaker, as high as possible. If the server had the controlled role as well, it
    // would lose against this, and reply with an error.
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
