import { forAnyone, Refusal, type Routes } from '../routes';

declare module '../learners' {
  interface Learner {
    problemReports?: unknown[];
  }
}

export const problemReports: Routes = {
  'GET /learnext/api/v1/issue': () => ({
    issue: [
      'Âm thanh không phát được',
      'Ứng dụng chấm điểm chưa đúng',
      'Nội dung bài học bị sai',
      'Màn hình bị đơ',
      'Lỗi khác',
    ],
  }),

  'POST /learnext/api/v1/issue': ({ learner, body }) => {
    if (typeof body.issue_user !== 'string') throw new Refusal(100, 'The report is empty.');
    (learner.problemReports ??= []).push(JSON.parse(body.issue_user));
    return {};
  },

  // Where the app's own error reports go in a development build.
  'POST /hooks/:token': forAnyone(({ body }) => {
    console.error(`The app reports: ${String(body.text)}`);
    return {};
  }),
};
