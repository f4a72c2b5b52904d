import type { Page } from '@playwright/test';

import { voicePath } from '../../server/course/media-for';
import { listen, loudness } from '../open-lines';
import { button } from '../test';
import { endPhase, enterClub, expect, test, visitRoom } from './club';

test.use({ permissions: ['microphone'] });
test.describe.configure({ timeout: 120_000 });

/**
 * Gives the page a microphone that is almost silent. Returns a function that plays a sentence of the course
 * into it.
 */
async function giveVoice(page: Page) {
  await page.addInitScript(() => {
    let voice: { context: AudioContext; way: MediaStreamAudioDestinationNode } | undefined;
    navigator.mediaDevices.getUserMedia = async () => {
      const context = new AudioContext();
      const way = context.createMediaStreamDestination();
      voice = { context, way };
      // A faint hum, because Chromium sends nothing at all during complete silence.
      const hum = new GainNode(context, { gain: 0.0005 });
      const source = new OscillatorNode(context);
      source.connect(hum).connect(way);
      source.start();
      return way.stream;
    };
    const say = async (address: string) => {
      const { context, way } = voice!;
      const reply = await fetch(address);
      const buffer = await context.decodeAudioData(await reply.arrayBuffer());
      const source = new AudioBufferSourceNode(context, { buffer });
      source.connect(way);
      source.start();
      await new Promise((resolve) => (source.onended = resolve));
    };
    Object.assign(window, { say });
  });
  return (text: string) => page.evaluate(`say('/media/${voicePath(text)}')`);
}

test('a learner can play by voice with a club member played by the server', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await server.askForRealEar();
  await server.setGame({ pre_start: 1, playing: 300, pre_switch: 300 });
  await listen(page);
  const say = await giveVoice(page);
  await enterClub(page);
  await visitRoom(page, 'Tham gia phòng 2');
  await button(page, 'Tôi đã sẵn sàng').click();

  // The member describes the word, and recognises it when the learner says it.
  await expect(page.getByText('c _ _ _ _ _')).toBeVisible();
  await expect(async () => {
    await say('coffee');
    await expect(page.getByText('u _ _ _ _ _ _ _')).toBeVisible({ timeout: 5000 });
  }).toPass();

  await endPhase(server, 'playing', () =>
    expect(page.getByText(/trả lời chính xác/)).toBeVisible(),
  );
  await endPhase(server, 'pre_switch', () =>
    expect(page.getByText('football', { exact: true })).toBeVisible(),
  );
  await say('Each team has eleven players.');
  // The member says only one short word, so the loudness is checked without pauses.
  await expect
    .poll(async () => Math.max(...(await loudness(page))), { intervals: [1] })
    .toBeGreaterThan(0.1);
  await button(page, 'Chính xác').click();

  const invitation = page.getByText('Lời mời tham gia');
  await endPhase(server, 'playing', () => expect(invitation).toBeVisible({ timeout: 30_000 }));
  await button(page, 'Từ chối').click();
  await expect(page.getByText('10 phút')).toBeVisible();
});
