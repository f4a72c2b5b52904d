import type { ScoringMechanism } from '../../../../src/features/talks/voice-chat/requests';
import type { Routes } from '../../../core/routes';
import { correctTurn } from '../ai-tutor/talks';

const MECHANISM: ScoringMechanism = {
  mechanism: [
    {
      title: 'PHÁT ÂM',
      content:
        'Là điểm trung bình của các câu bạn đã nói, trên thang điểm 100. Từng âm của bạn được so với cách đọc chuẩn.',
    },
    {
      title: 'NGỮ PHÁP',
      content: 'Xếp theo chuẩn CEFR, từ A1 đến C2, dựa trên độ chính xác của các câu bạn dùng.',
    },
    {
      title: 'TỪ VỰNG',
      content:
        'Xếp theo chuẩn CEFR, từ A1 đến C2, dựa trên độ khó của các từ bạn dùng trong tình huống.',
    },
  ],
};

export const voiceChat: Routes = {
  'POST /kivo/api/v1/ai_conversation/grammar': correctTurn,
  'POST /kivo/api/v1/gpt_personalization/grammar': correctTurn,
  'GET /kivo/api/v1/ai_conversation/summary/mechanism': () => MECHANISM,
};
