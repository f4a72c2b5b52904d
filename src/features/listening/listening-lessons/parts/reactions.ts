import { giveUp, reaction, tryAgain } from '#/components/steps/reactions';

/** The reaction to a tap on a control that is locked until the audio has been heard. */
export const listenFirst = () => reaction('Nghe hết đã bạn ơi', 'reminder');

/** The reaction to a wrong answer, without a request to try again. */
export const notQuite = () => tryAgain('Chưa đúng rồi');

/** The reaction to a wrong answer that has used up the last try. */
export const learnLater = (text = 'Học lại sau nhé') => giveUp(text);
