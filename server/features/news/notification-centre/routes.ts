import type {
  FeedResponse,
  FeedTab,
} from '../../../../src/features/news/notification-centre/records';
import type { Call } from '../../../core/call';
import { pageOf } from '../../../core/pages';
import { forAnyone, type Routes } from '../../../core/routes';
import { hasUnreadPost, noteNewsRead, postFor } from '../news-posts/news';
import { posts } from '../news-posts/posts';
import { noticesFor } from './notices';

const NEWS_PAGE = 3;
const NOTICES_PAGE = 4;

function newsPage(call: Call) {
  const { shown, ...pages } = pageOf(call, posts, NEWS_PAGE);
  return { posts: shown.map((post) => postFor(call, post)), ...pages };
}

function noticesPage(call: Call) {
  const { shown, ...pages } = pageOf(call, noticesFor(call), NOTICES_PAGE);
  return { 'noti-campaigns': shown, ...pages };
}

/**
 * Both tabs, but only the requested one with a page of its contents. By default that is the news, which the
 * app opens first.
 */
function feed(call: Call): FeedResponse {
  const { tab_type = 'NEWSFEED' } = call.query;
  const isCurrent = (type: FeedTab['type']) => !call.query.tab_type && type === tab_type;
  const tabs: FeedTab[] = [
    {
      type: 'NEWSFEED',
      tab_name: 'Bảng tin',
      has_new_post: hasUnreadPost(call.learner),
      is_current: isCurrent('NEWSFEED'),
      ...(tab_type === 'NEWSFEED' && { data: newsPage(call) }),
    },
    {
      type: 'NOTIFICATION',
      tab_name: 'Thông báo',
      has_new_post: noticesFor(call).some(({ is_open }) => !is_open),
      is_current: false,
      ...(tab_type === 'NOTIFICATION' && { data: noticesPage(call) }),
    },
  ];
  if (tab_type === 'NEWSFEED') noteNewsRead(call.learner);
  return { tabs };
}

/** The routes of the notification centre. Notices are marked as read through a route of the campaigns. */
export const notificationCentre: Routes = {
  'GET /usersv/api/v1/feed': forAnyone(feed),
  'GET /usersv/api/v1/noti-campaigns': noticesPage,
};
