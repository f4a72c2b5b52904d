import {
  frameRate,
  load,
  median,
  openAsGuest,
  openBrowser,
  serveApp,
  slowDown,
} from './measuring.mjs';

const { button, changeReply } = load('./e2e/test.ts');

const ROOMS = 60;
const SCROLLS = 5;
/**
 * Pixels to scroll, and pixels per second. At this speed, the list of rooms is updated at least once during
 * each scroll.
 */
const DISTANCE = 4500;
const SPEED = 750;

/**
 * Turns the server's few rooms into many. In each update, people have entered some rooms and left others.
 */
function crowd() {
  let census = 0;
  return ({ rooms }) => {
    census++;
    return {
      rooms: Array.from({ length: ROOMS }, (_, place) => {
        const room = rooms[place % rooms.length];
        const isLeft = (place + census) % 20 === 0;
        return { ...room, id: place + 1, participants: isLeft ? [] : room.participants };
      }),
    };
  };
}

export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const { page, inspector } = await openAsGuest(browser, address, {});
  await changeReply(page, /room-census/, crowd());
  await changeReply(page, /user\/instruction_video/, () => ({ is_watch_instruction_video: true }));
  await page.goto(address);
  await page.getByText('Bắt đầu ngay').click();
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, 'Tìm bạn luyện nói').click();
  await button(page, new RegExp(`phòng ${ROOMS}$`)).waitFor();
  await slowDown(inspector);

  const rates = [];
  for (let turn = 0; turn < SCROLLS; turn++) {
    const rate = frameRate(page, (DISTANCE / SPEED) * 1000);
    await inspector.send('Input.synthesizeScrollGesture', {
      x: 180,
      y: 600,
      yDistance: turn % 2 ? DISTANCE : -DISTANCE,
      speed: SPEED,
      preventFling: true,
    });
    rates.push(await rate);
  }
  // Measured on a slowed-down processor. This should stay above 55.
  return { [`Lobby of ${ROOMS} rooms, frames a second`]: median(rates) };
}
