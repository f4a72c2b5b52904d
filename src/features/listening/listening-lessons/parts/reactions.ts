import { giveUp, reaction, tryAgain } from '#/components/steps/reactions';

/** To a touch on answers that wait until the audio has been heard. */
export const listenFirst = () => reaction('Nghe hết đã bạn ơi', 'reminder');

/** To a wrong answer that will be explained. */
export const notQuite = () => tryAgain('Chưa đúng rồi');

/** To the wrong answer that uses the last try up. */
export const learnLater = (text = 'Học lại sau nhé') => giveUp(text);
