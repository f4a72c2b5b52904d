import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { settings } from '#/constants/settings';
import { navigate } from '#/services/navigation';

import type { LearningPathResult } from '../records';
import { saveDataLearningPath } from '../store/actions';

const path: LearningPathResult = {
  title: 'The Lumora đang tạo lộ trình cho bạn',
  personalized_texts: [
    { text: 'Phân tích trình độ của bạn' },
    { text: 'Chọn chủ đề giao tiếp hằng ngày' },
    { text: 'Sắp xếp bài học theo mục tiêu' },
    { text: 'Thêm bài luyện phát âm cùng Quibo' },
    { text: 'Chuẩn bị bài học đầu tiên' },
  ],
};

/** The address of a picture on the local server. */
const picture = (name: string) => `${settings.API_URL}/media/pictures/${name}.png`;

const topic = {
  thumbnail: picture('lesson-coffee'),
  sub_title: 'Chủ đề đầu tiên của bạn',
  title: 'Gọi đồ uống ở quán cà phê',
  groups: [
    { icon: picture('lesson-menu'), sub_title: 'Bạn sẽ học', topic_name: '5 mẫu câu gọi món' },
    {
      icon: picture('lesson-waiter'),
      sub_title: 'Bạn sẽ nói',
      topic_name: 'Hội thoại với người phục vụ',
    },
  ],
  image: picture('lesson-barista'),
  button: 'Đăng ký để bắt đầu',
  sentence: 'Mình đã chuẩn bị xong bài học đầu tiên cho bạn rồi!',
};

const longTopic = {
  ...topic,
  sub_title: 'Chủ đề đầu tiên của bạn, chọn theo mục tiêu và trình độ',
  title: 'Gọi đồ uống, hỏi giá và trả tiền ở một quán cà phê đông khách',
  groups: ['Mẫu câu lịch sự để gọi món và hỏi về thành phần', 'Phát âm', 'Nghe', 'Hội thoại'].map(
    (topic_name) => ({ icon: picture('lesson-menu'), sub_title: 'Bạn sẽ học', topic_name }),
  ),
  button: 'Đăng ký tài khoản để bắt đầu học ngay',
  sentence:
    'Mình đã chuẩn bị xong bài học đầu tiên cho bạn rồi! Chỉ cần năm phút mỗi ngày là bạn sẽ tự tin gọi món.',
};

const knowledge = [
  { required: 'Từ vựng', detail: '500 từ giao tiếp hằng ngày', thubmnail: picture('lesson-menu') },
  { required: 'Phát âm', detail: '44 âm của tiếng Anh', thubmnail: picture('lesson-teacher') },
  {
    required: 'Phản xạ',
    detail: 'Trả lời những câu hỏi thường gặp ở nơi làm việc mà không phải dịch trong đầu',
    thubmnail: picture('lesson-phone'),
  },
  { required: 'Ngữ pháp', detail: 'Thì hiện tại và quá khứ' },
  { required: 'Nghe', detail: 'Hội thoại chậm', thubmnail: picture('lesson-chat') },
];

const topics = [
  { topic: 'Ở quán cà phê', thumbnail: picture('lesson-coffee') },
  { topic: 'Hỏi đường và đi lại trong thành phố', thumbnail: picture('lesson-map') },
  { topic: 'Ở khách sạn', thumbnail: picture('lesson-suitcase') },
  { topic: 'Phỏng vấn', thumbnail: picture('lesson-interviewer') },
  { topic: 'Chủ đề thứ năm' },
];

/** Opens the screens that follow the onboarding questions, with sample data. */
export default function LearningPathDemo() {
  const dispatch = useDispatch();
  const keep = (value: LearningPathResult) => dispatch(saveDataLearningPath({ value }));

  return (
    <>
      <GlobalButton
        isLinear
        text="Lộ trình năm bước"
        onPress={() => navigate(SCREEN_NAME.CIRCULAR_PROGRESS_SCREEN, { data: path })}
      />
      <GlobalButton
        isLinear
        text="Đề nghị kèm chủ đề"
        onPress={() =>
          navigate(SCREEN_NAME.REGISTRATION_PROPOSAL_SCREEN_FLOW_B, { data: [{ data: topic }] })
        }
      />
      <GlobalButton
        isLinear
        text="Đề nghị với lời dài"
        onPress={() =>
          navigate(SCREEN_NAME.REGISTRATION_PROPOSAL_SCREEN_FLOW_B, { data: [{ data: longTopic }] })
        }
      />
      <GlobalButton
        isLinear
        text="Kiến thức, rồi chủ đề"
        onPress={() => {
          keep({ knowledge, topic: topics });
          navigate(SCREEN_NAME.KNOWLEDGE_ASSESSMENT_SCREEN);
        }}
      />
      <GlobalButton
        isLinear
        text="Kiến thức của chặng sau"
        onPress={() =>
          navigate(SCREEN_NAME.KNOWLEDGE_ASSESSMENT_SCREEN, {
            knowledge_next_stage: knowledge.slice(0, 2),
          })
        }
      />
      <GlobalButton
        isLinear
        text="Phần thưởng"
        onPress={() =>
          navigate(SCREEN_NAME.CREATE_ROUTE_SCREEN, {
            data: { toScreen: SCREEN_NAME.REGISTRATION_PROPOSAL_SCREEN },
          })
        }
      />
    </>
  );
}
