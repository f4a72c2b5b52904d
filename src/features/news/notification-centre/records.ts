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

interface FeedPages<Field extends string, Item> {
  type: string;
  tab_name?: string;
  has_new_post?: boolean;
  /** This tab opens first, and `data` is its first page. */
  is_current?: boolean;
  data?: { [Key in Field]?: Item[] } & { total_page?: number; current_page?: number };
}

export interface NewsTab extends FeedPages<'posts', FeedPost> {
  type: 'NEWSFEED';
}

export interface NoticesTab extends FeedPages<'noti-campaigns', NotiCampaign> {
  type: 'NOTIFICATION';
}

export type FeedTab = NewsTab | NoticesTab;

export interface FeedResponse {
  tabs?: FeedTab[];
}
