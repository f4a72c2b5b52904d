/*
 * Loads the notices page by page and hands them to the list, taking them from `noti-campaigns` and
 * identifying each by `id`.
 */
import { CommonColors } from '#/theme/colors';

import { NoticeList } from '../notices/NoticeList';
import { useFeedPages, type TabProps } from './use-feed-pages';

export function NotiTab(props: TabProps) {
  const pages = useFeedPages({
    ...props,
    type: 'NOTIFICATION',
    itemsOf: (page) => page['noti-campaigns'],
    idOf: ({ id }) => id,
  });
  return <NoticeList pages={pages} readColor={CommonColors.white1} />;
}
