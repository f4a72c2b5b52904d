import type {
  LeaderboardReply,
  LeagueMove,
} from '../../../../src/features/league/weekly-league/records';
import type { Call } from '../../../core/call';
import { pictureOf } from '../../../core/media';
import { sum } from '../../../core/sum';
import { scores } from './earnings';
import { LEAGUES, type Change } from './leagues';
import { seasonOf, type Season } from './season';
import { remainingDays, tableOf } from './table';

export const badgeOf = (call: Call, league: number) =>
  pictureOf(call, `league-badge-${league + 1}`);

/** The end of the week: midnight between Sunday and Monday. */
function weekEnd() {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + remainingDays() + 1);
}

const RESULTS: Record<Change, { type: string; header: (league: string) => string; wish: string }> =
  {
    1: {
      type: 'POPUP_STATUS_UP_RANK',
      header: (league) => `Chúc mừng bạn lên\n${league}!`,
      wish: 'Bạn học chăm thật đấy. Mình đi tiếp nhé!',
    },
    0: {
      type: 'POPUP_STATUS_REMAIN_RANK',
      header: (league) => `Bạn vẫn vững vàng ở\n${league}`,
      wish: 'Mỗi ngày học thêm vài bài nữa nhé!',
    },
    [-1]: {
      type: 'POPUP_STATUS_DOWN_RANK',
      header: (league) => `Mình làm lại từ\n${league} nhé`,
      wish: 'Vài bài học là bạn trở lại ngay. Quibo tin bạn!',
    },
  };

/**
 * How many replies contain a learner's result. One might not be enough, because the screen with the league's
 * table sends the same request, but doesn't show the result.
 */
const TOLD = 2;

function tellResult(call: Call, { league, result }: Season): LeagueMove {
  if (!result || result.told >= TOLD) return {};
  result.told += 1;
  const { type, header, wish } = RESULTS[result.change]!;
  const { name } = LEAGUES[league]!;
  return {
    rank_id: league + 1,
    rank_badge: badgeOf(call, league),
    popup_type: type,
    content: {
      header: header(name),
      descriptions: [`Bạn đã về đích ở hạng ${result.place}.`, wish],
    },
  };
}

export function board(call: Call): LeaderboardReply {
  const season = seasonOf(call.learner);
  return {
    header: {
      rank_name: LEAGUES[season.league]!.name,
      expired_time: weekEnd().toISOString(),
      rank_badges: LEAGUES.map((_, league) => badgeOf(call, league)),
      current_rank_index: season.league,
    },
    detail: tableOf(call, season.league, sum(scores(call.learner))),
    move_rank_popup: tellResult(call, season),
  };
}
