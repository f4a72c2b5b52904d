import { playerAddress, readNews } from './embedded-video-messages';

it.each(['', '../survey', 'a/b', 'a?autoplay=1', 'a"onload="x', 'a b'])(
  'plays nothing for the id %j',
  (id) => expect(playerAddress(id, 'https://app')).toBeUndefined(),
);

it("returns the player's page for the id of a video", () =>
  expect(playerAddress('a-B_9', 'https://app')).toContain('/player/a-B_9?'));

it.each([
  [{ event: 'onReady', info: null }, {}],
  [{ event: 'onStateChange', info: 0 }, { state: 'ended' }],
  [
    { event: 'infoDelivery', info: { playerState: -1, currentTime: 1.5, duration: 0 } },
    { state: 'unstarted', currentTime: 1.5, duration: 0 },
  ],
  [{ event: 'infoDelivery', info: { currentTime: '1' } }, {}],
  [{ event: 'infoDelivery' }, {}],
  [{ event: 'onError', info: 150 }, { error: '150' }],
  [{ event: 'somethingElse', info: 1 }, undefined],
  [null, undefined],
])('reads the message %j', (message, news) =>
  expect(readNews(JSON.stringify(message))).toEqual(news),
);

it('ignores a text that is not a message', () => expect(readNews('{')).toBeUndefined());
