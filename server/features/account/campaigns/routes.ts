import type { Campaign } from '../../../../src/features/account/campaigns/requests';
import type { Call } from '../../../core/call';
import { isGuest } from '../../../core/learner';
import { pictureOf } from '../../../core/media';
import type { Routes } from '../../../core/routes';
import { noteGreeting } from '../../course/learn-feed/popups';
import { listeningStages } from '../../listening/listening-lessons/course';
import { isStageDone } from '../../listening/listening-lessons/progress';
import { isGreetingDue } from '../../roads/communication-road/popups';
import { isArriving } from '../accounts/arrival';

declare module '../../../core/learner' {
  interface Learner {
    readCampaigns?: string[];
    /** Whether the app offers the list of roads at each start. Nothing else leads to that list. */
    isOfferedRoads?: true;
    /**
     * Whether the app offers the placement test at each start. The offer leads there by way of four
     * questions about the learner's interests.
     */
    isOfferedPlacementTest?: true;
    /** The id of the last campaign in `TAKING_TURNS` that the learner has seen. */
    announced?: number;
  }
}

// The ids of the campaigns. None may be 1 or 2, because replies that contain no campaign have these ids.

/**
 * The campaigns for the listening course's new stages, by the stage's number. Each has its own id, so that
 * opening one doesn't hide the next.
 */
export const STAGE_PATHS: Partial<Record<number, number>> = { 2: 101, 3: 106 };
const ROADS = 102;
const PLACEMENT_TEST = 103;
const ENERGY_PLANS = 104;
const NOTICES = 105;

const placementTest = (call: Call): Campaign | undefined =>
  call.learner.isOfferedPlacementTest && {
    id: PLACEMENT_TEST,
    type: 'ROUTE',
    is_open: true,
    title: 'Bạn đang ở trình độ nào?',
    content: 'Làm một bài kiểm tra ngắn để biết mình đã tiến bộ đến đâu.',
    banner_url: pictureOf(call, 'campaign-levels'),
    router_button_tab: 'REVIEW_APP',
  };

/**
 * Returns the campaign that leads to the list of the listening course's stages, once a stage is done and
 * another one follows. Nothing else leads to that list. The learner sees the campaign until they have
 * pressed it.
 */
function stagePath(call: Call): Campaign | undefined {
  const { learner } = call;
  const next = listeningStages.find((stage) => !isStageDone(learner, stage));
  const id = next && STAGE_PATHS[next.id];
  if (!id || isGuest(learner) || learner.readCampaigns?.includes(String(id))) return undefined;
  return {
    id,
    type: 'ROUTE',
    is_open: true,
    title: 'Cấp độ nghe mới đã mở!',
    content: `Bạn nghe xong cấp độ ${next.id - 1} rồi. "${next.name}" đang chờ bạn đấy.`,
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

/** The two campaigns that learners with plans see alternately. Nothing else leads to their screens. */
const TAKING_TURNS = [
  {
    id: ENERGY_PLANS,
    title: 'Hôm nay bạn khoẻ không?',
    content: 'Chọn một cách học vừa với năng lượng của bạn nhé.',
    picture: 'campaign-energy',
    router_button_tab: 'STUDY_PLAN_SCREEN',
  },
  {
    id: NOTICES,
    title: 'Có thông báo mới!',
    content: 'Xem The Lumora có gì hay cho bạn nhé.',
    picture: 'campaign-notices',
    router_button_tab: 'NOTIFICATION_FROM_KIVO_PRO_SCREEN',
  },
];

function nextInTurn(call: Call): Campaign | undefined {
  const { learner } = call;
  if (!learner.plans) return undefined;
  const { picture, ...campaign } = TAKING_TURNS.find(({ id }) => id !== learner.announced)!;
  learner.announced = campaign.id;
  return { ...campaign, type: 'ROUTE', is_open: true, banner_url: pictureOf(call, picture) };
}

/**
 * Returns the campaign for this start of the app, if there is one. After a campaign, the app shows none of
 * the road's popups, so there is no campaign while such a popup is due.
 */
function startCampaign(call: Call) {
  if (isArriving(call.learner) || isGreetingDue(call)) return undefined;
  const campaign = placementTest(call) ?? stagePath(call) ?? roads(call) ?? nextInTurn(call);
  if (campaign) noteGreeting(call.learner);
  return campaign;
}

/** The replies about campaigns. The app asks for group 1 when it starts, and for group 2 in the club. */
export const campaigns: Routes = {
  'GET /usersv/api/v1/campaign/:group': (call): Campaign =>
    (call.params.group === '1' && startCampaign(call)) || {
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
