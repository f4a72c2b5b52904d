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

/** The tab that is asked for has its page. Without one that is the news, with which the feed opens. */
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

/** A notice is marked as read where start campaigns are. */
export const notificationCentre: Routes = {
  'GET /usersv/api/v1/feed': forAnyone(feed),
  'GET /usersv/api/v1/noti-campaigns': noticesPage,
};
