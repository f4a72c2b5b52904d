import { GlobalButton } from '#/components/buttons/GlobalButton';
import { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

const topic = {
  topic_title: 'Chủ đề',
  topic_name: 'Gặp gỡ bạn mới',
  groups: [
    { title: 'Phần 1', name: 'Chào hỏi' },
    { title: 'Phần 2', name: 'Giới thiệu bản thân' },
  ],
  sentence: 'Bài đầu tiên của chúng mình đây!',
};

const road = {
  animations: [
    {
      name: 'gioithieu_full',
      text: 'Đây là lộ trình của bạn',
      hightlight_segments: [{ start: 2, end: 3 }],
    },
    { name: 'gioithieu_chunking', text: 'Bạn học theo cụm từ' },
    { name: 'gioithieu_nhapvai', text: 'rồi nhập vai để nói' },
  ],
};

const change = { title: 'Đổi vai nhé!', description: 'Lần này <b>bạn</b> là người hỏi.' };

/** Opens the screens that otherwise only a campaign opens, with sample content. */
export default function OutsideLessonsDemo() {
  return (
    <>
      <GlobalButton
        isLinear
        text="Chủ đề"
        onPress={() => navigate(SCREEN_NAME.START_ONBOARD_SCREEN, { data: { data: topic } })}
      />
      <GlobalButton
        isLinear
        text="Lộ trình"
        onPress={() => navigate(SCREEN_NAME.INTRODUCE_SCREEN, { data: { data: road } })}
      />
      <GlobalButton
        isLinear
        text="Đổi vai"
        onPress={() => navigate(MODAL_NAME.CHANGE_POST_SCREEN, { data: { data: change } })}
      />
    </>
  );
}
