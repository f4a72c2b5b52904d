import { settings } from './settings';

const CALL = 'Hãy chinh phục đỉnh cao và trở thành nhà vô địch tiếng Anh của THE LUMORA!';

/** The text that is shared together with a picture of the learner's success. */
export const INVITATION = {
  title: 'Chiến thần học tập',
  message: `${CALL}\n\n${' '.repeat(20)}Tải App: ${settings.DOWNLOAD_LINK}`,
};
