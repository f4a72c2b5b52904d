import type { ScoringMechanism } from '../../../../src/features/talks/voice-chat/requests';
import type { Routes } from '../../../core/routes';
import { outlineFor } from './outline';
import { earlierSummary, earlierTests, summaryOf } from './summary';
import { hearAnswer, historyOf, openTalk, replyToAnswer } from './talk';

const MECHANISM: ScoringMechanism = {
  mechanism: [
    {
      title: 'QUA BÀI THI',
      content:
        'Bạn qua một phần khi giám khảo hiểu ít nhất hai câu trả lời. Chưa hiểu ý bạn, giám khảo sẽ mời bạn nói lại, tối đa hai lần mỗi câu.',
    },
    {
      title: 'PHÁT ÂM',
      content:
        'Là điểm trung bình của các câu đã hiểu, trên thang điểm 100. Từng âm của bạn được so với cách đọc chuẩn.',
    },
    {
      title: 'PHẢN XẠ',
      content: 'Là số giây trung bình từ khi giám khảo hỏi xong đến khi bạn bắt đầu nói.',
    },
    {
      title: 'NGỮ PHÁP',
      content: 'Xếp theo chuẩn CEFR. Mỗi câu cần sửa hạ bạn một bậc.',
    },
    {
      title: 'TỪ VỰNG',
      content: 'Xếp theo chuẩn CEFR, dựa trên độ khó của các câu mà bạn trả lời được.',
    },
    {
      title: 'PHÁT TRIỂN Ý',
      content: 'Xếp theo chuẩn CEFR. Trả lời cả câu sẽ được bậc cao hơn là chỉ nói một hai từ.',
    },
  ],
};

export const spokenTest: Routes = {
  'GET /kivo/api/v1/level_test/outline': outlineFor,

  'POST /kivo/api/v1/level_test/conversation': openTalk,
  'POST /kivo/api/v1/level_test/chat_audio': hearAnswer,
  'GET /kivo/api/v1/level_test/chat': replyToAnswer,
  'GET /kivo/api/v1/level_test/conversation/:id/chat_history': historyOf,

  'GET /kivo/api/v1/level_test/summary': summaryOf,
  'GET /kivo/api/v1/level_test/summary/mechanism': () => MECHANISM,
  'GET /kivo/api/v1/level_test/test_history': earlierTests,
  'GET /kivo/api/v1/level_test/test_history_result': earlierSummary,
};
