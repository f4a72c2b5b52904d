import type { Page } from '@playwright/test';

import { button, changeReply, type ServerDesk } from './test';

/** The text of a line, and when it starts and ends in the film, in milliseconds. */
export type DubLine = readonly [text: string, start: number, end: number];

/** Opens a dubbing mission with these lines, for a learner who has done all missions before it. */
export async function openDub(
  page: Page,
  server: ServerDesk,
  token: string,
  lines: readonly DubLine[],
) {
  const missions = { 801: 5, 802: 5, 803: 5, 804: 5, 805: 5 };
  await server.standAt({ token, road: 'TU_VUNG', level: 8, missions });
  await changeReply(page, /video\/dub\/detail/, ({ video }: { video: object }) => ({
    video: {
      ...video,
      // Puts the lines out of order, and makes their start times strings, because a server may send them
      // like that.
      scripts: lines
        .map(([script_en, start_time, end_time], place) => ({
          id: 11 + place,
          number_order: place + 1,
          start_time: String(start_time),
          end_time,
          script_en,
        }))
        .reverse(),
    },
  }));
  await page.goto('/');
  await button(page, 'Tiếp tục').click();
}
