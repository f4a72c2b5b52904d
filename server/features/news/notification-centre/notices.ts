import type { NotiCampaign } from '../../../../src/features/news/notification-centre/records';
import type { Call } from '../../../core/call';
import { daysAgo } from '../../../core/days';
import { mediaAddress } from '../../../core/media';

interface Notice extends Pick<NotiCampaign, 'id' | 'title' | 'content' | 'router_button_tab'> {
  daysOld: number;
  /** The name of a scene picture of the course. */
  picture?: string;
  /** The page of this server that the notice opens. */
  page?: string;
}

/**
 * The notices, the newest first. Their ids must differ from those of the campaigns that the app shows when
 * it starts, which begin at 101, because the server keeps one list of everything that the learner has read.
 */
const notices: Notice[] = [
  {
    id: 201,
    daysOld: 1,
    title: 'Gym có thêm bài luyện nghe',
    content:
      'Thời tiết hôm nay, một sáng Chủ nhật, gọi món ở quán cà phê: mỗi bài chỉ mất vài phút.',
    picture: 'music',
    router_button_tab: 'tab_gym',
  },
  {
    id: 202,
    daysOld: 3,
    title: 'Từ điển có thêm video',
    content: 'Tra một từ, bạn nghe cách đọc, rồi xem người ta dùng từ đó trong phim.',
    picture: 'read',
    router_button_tab: 'tab_dict',
  },
  {
    id: 203,
    daysOld: 5,
    title: 'Chính sách bảo mật được cập nhật',
    content: 'Chúng mình viết lại phần nói về bản ghi âm của bạn cho dễ hiểu hơn. Mời bạn xem qua.',
    page: 'privacy',
  },
  {
    id: 204,
    daysOld: 8,
    title: 'Bảo trì đã xong',
    content:
      'Cảm ơn bạn đã kiên nhẫn đêm qua. Mọi thứ đã chạy lại bình thường, điểm của bạn vẫn còn nguyên.',
  },
  {
    id: 205,
    daysOld: 12,
    title: 'Lộ trình giao tiếp có chủ đề mới',
    content: 'Đổi hàng, trả hàng mà vẫn vui vẻ? Chủ đề mới dạy bạn đúng những câu cần nói.',
    picture: 'dress',
    router_button_tab: 'tab_learnfeed',
  },
  {
    id: 206,
    daysOld: 20,
    title: 'Chào mừng bạn đến với The Lumora',
    content: 'Chúc bạn học thật vui! Có hôm nào không đăng nhập được, bạn ghé trang trợ giúp nhé.',
    page: 'support',
  },
];

/**
 * The notices as the app gets them. A notice that opens a tab has no `post_url`, because the app would open
 * that instead.
 */
export const noticesFor = (call: Call): NotiCampaign[] =>
  notices.map(({ daysOld, picture, page, ...notice }) => ({
    ...notice,
    created_at: daysAgo(daysOld).split('-').reverse().join('/'),
    is_open: !!call.learner.readCampaigns?.includes(String(notice.id)),
    ...(picture && { banner_url: mediaAddress(call, `scenes/${picture}.webp`) }),
    ...(page && { post_url: `http://${call.headers.host}/${page}` }),
  }));
