import type { FeedPost } from '#/features/news/news-posts/records';
import type { Id } from '#/utils/id';

/** A notice to learners, with a way into the app or to a page outside. */
export interface NotiCampaign {
  id: Id;
  title?: string;
  content?: string;
  /** Shown as it is. */
  created_at?: string;
  banner_url?: string;
  post_url?: string;
  /** A tab, as tapped pushes name it: "tab_gym". */
  router_button_tab?: string;
  /** The learner has read it. */
  is_open?: boolean;
}

/** One page of a tab: posts on the one, notices on the other. */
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
  /** This tab opens first, and `data` is its first page. */
  is_current?: boolean;
  data?: FeedPage;
}

export interface FeedResponse {
  tabs?: FeedTab[];
}
