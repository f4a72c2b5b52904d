import type { FeedPost } from '#/features/news/news-posts/records';
import type { Id } from '#/utils/id';

/** A notice to learners. It can open a tab of the app, or a page on the web. */
export interface NotiCampaign {
  id: Id;
  title?: string;
  content?: string;
  /** The date, already formatted for display. */
  created_at?: string;
  banner_url?: string;
  post_url?: string;
  /** A tab's name, such as "tab_gym". Pushes use the same names. */
  router_button_tab?: string;
  /** Whether the learner has read the notice. */
  is_open?: boolean;
}

/** A page of a tab. It has posts in the news tab, and notices in the other. */
export interface FeedPage {
  posts?: FeedPost[];
  'noti-campaigns'?: NotiCampaign[];
  total_page?: number;
  current_page?: number;
}

export interface FeedTab {
  type: 'NEWSFEED' | 'NOTIFICATION';
  tab_name?: string;
  has_new_post?: boolean;
  /** Whether this tab opens first. If so, `data` is its first page. */
  is_current?: boolean;
  data?: FeedPage;
}

export interface FeedResponse {
  tabs?: FeedTab[];
}
