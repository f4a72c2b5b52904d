import type { Campaign } from '../../../../src/features/account/campaigns/requests';
import type { Call } from '../../../core/call';
import { isGuest } from '../../../core/learner';
import { pictureOf } from '../../../core/media';
import type { Routes } from '../../../core/routes';
import { listeningStages } from '../../listening/listening-lessons/course';
import { isStageDone } from '../../listening/listening-lessons/progress';

declare module '../../../core/learner' {
  interface Learner {
    readCampaigns?: string[];
    /** At each start the app proposes the list of roads, which nothing else leads to. */
    isOfferedRoads?: true;
  }
}

/** Ids of campaigns. That of a group without any is its own number. */
const STAGE_PATH = 101;
const ROADS = 102;

/** Nothing else in the app leads to the listening course's path of stages. */
function stagePath(call: Call): Campaign | undefined {
  const { learner } = call;
  if (isGuest(learner) || learner.readCampaigns?.includes(String(STAGE_PATH))) return undefined;
  const [first, second] = listeningStages;
  if (!first || !second || !isStageDone(learner, first)) return undefined;
  return {
    id: STAGE_PATH,
    type: 'ROUTE',
    is_open: true,
    title: 'Cấp độ nghe mới đã mở!',
    content: `Bạn nghe xong cấp độ 1 rồi. "${second.name}" đang chờ bạn đấy.`,
    banner_url: pictureOf(call, 'campaign-listening'),
    router_button_tab: 'LIST_LEVEL_SCREEN',
  };
}

const roads = (call: Call): Campaign | undefined =>
  call.learner.isOfferedRoads && {
    id: ROADS,
    type: 'ROUTE',
    is_open: true,
    title: 'Đổi gió một chút nhé?',
    content: 'Bạn có thể đổi lộ trình bất cứ lúc nào, những gì đã học vẫn còn nguyên.',
    banner_url: pictureOf(call, 'campaign-roads'),
    router_button_tab: 'JOURNEY_LIST_SCREEN',
  };

/** The start of the app asks for the first group, and the club for the second. */
export const campaigns: Routes = {
  'GET /usersv/api/v1/campaign/:group': (call): Campaign =>
    (call.params.group === '1' && (stagePath(call) ?? roads(call))) || {
      id: Number(call.params.group),
      type: 'ROUTE',
      is_open: false,
      is_required: false,
    },

  'PUT /usersv/api/v1/noti-campaign/:id': ({ learner, params }) => {
    learner.readCampaigns = [...new Set([...(learner.readCampaigns ?? []), params.id ?? ''])];
    return {};
  },
};
