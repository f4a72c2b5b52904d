import { firstRows } from './first-rows.mjs';
import { inTurns, median, openBrowser, serveApp } from './measuring.mjs';

const OPENINGS = 7;
/** The number of learners in a usual league, and in one that contains everybody. */
const LEAGUES = [20, 1000];

function boardOf(length) {
  const rows = Array.from({ length }, (_, index) => ({
    user_id: -1 - index,
    user_position: index + 1,
    user_name: `Learner ${index + 1}`,
    user_score: length - index,
  }));
  return {
    header: { rank_name: 'League', rank_badges: [] },
    detail: {
      up_rank_users: rows.slice(0, 5),
      remain_rank_users: rows.slice(5, -5),
      down_rank_users: rows.slice(-5),
    },
  };
}

/** Compares opening the weekly board of a very large league with that of a usual one. */
export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const openings = LEAGUES.map(
    (length) => () =>
      firstRows(browser, address, {
        route: 'WEEKLY_CHART_SCREEN',
        path: '/leaderboard',
        reply: boardOf(length),
        // The first learner below the podium.
        text: 'Learner 4',
      }),
  );
  const [few, many] = (await inTurns(OPENINGS, ...openings)).map(median);
  return {
    // Measured on a slowed-down processor. The large board may take up to 1.5 times as long as the small
    // one.
    [`Board of ${LEAGUES[0]} learners, ms to its first rows`]: few,
    [`Board of ${LEAGUES[1]} learners, ms to its first rows`]: many,
    'Large to small': many / few,
  };
}
