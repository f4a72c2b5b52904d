import type { NotiCampaign } from '../../../../src/features/news/notification-centre/records';
import type { Call } from '../../../core/call';
import { daysAgo } from '../../../core/days';
import { mediaAddress } from '../../../core/media';

interface Notice extends Pick<NotiCampaign, 'id' | 'title' | 'content' | 'router_button_tab'> {
  daysOld: number;
  /** A scene of the course. */
  picture?: string;
  /** Of this server. */
  page?: string;
}

/** The newest first. Start campaigns are marked as read by the same ids, which begin at 101. */
const notices: Notice[] = [
  {
    id: 201,
    daysOld: 1,
    title: 'Gym có thêm bài luyện nghe',
    content:
      'Ba đoạn nghe mới về một ngày ở nhà, ở trường và ở chỗ làm. Mỗi đoạn chỉ mất năm phút.',
    picture: 'music',
    router_button_tab: 'tab_gym',
  },
  {
    id: 202,
    daysOld: 3,
    title: 'Từ điển tra được cả câu',
    content: 'Gõ hay nói một câu, từ điển tách từng từ cho bạn, có phát âm và ví dụ.',
    picture: 'read',
    router_button_tab: 'tab_dict',
  },
  {
    id: 203,
    daysOld: 5,
    title: 'Điều khoản sử dụng được cập nhật',
    content: 'Chúng mình viết lại phần nói về bản ghi âm của bạn cho dễ hiểu hơn. Mời bạn xem qua.',
    page: 'terms',
  },
  {
    id: 204,
    daysOld: 8,
    title: 'Bảo trì đã xong',
    content:
      'Cảm ơn bạn đã kiên nhẫn đêm qua. Mọi thứ đã chạy lại bình thường, điểm của bạn vẫn còn đủ.',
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
    content: 'Cần giúp gì, bạn cứ ghé trang trợ giúp. Chúc bạn học thật vui!',
    page: 'support',
  },
];

/** A notice with a tab has no page: any address would take the tab's place. */
export const noticesFor = (call: Call): NotiCampaign[] =>
  notices.map(({ daysOld, picture, page, ...notice }) => ({
    ...notice,
    created_at: daysAgo(daysOld).split('-').reverse().join('/'),
    is_open: !!call.learner.readCampaigns?.includes(String(notice.id)),
    ...(picture && { banner_url: mediaAddress(call, `scenes/${picture}.webp`) }),
    ...(page && { post_url: `http://${call.headers.host}/${page}` }),
  }));
