import type { Routes } from '../../../core/routes';

export const onboardingLesson: Routes = {
  'POST /kivo/api/v1/communicate/save_onboard_sentence': () => ({
    title: 'Bạn nói được rồi đấy!',
    description:
      'Với những cụm từ quen thuộc, bạn sẽ trả lời <JadeGreen>nhanh và tự nhiên hơn</JadeGreen>. Mình học tiếp nhé!',
  }),
};
