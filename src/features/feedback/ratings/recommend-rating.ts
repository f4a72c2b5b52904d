import { Alert } from 'react-native';

import { takeTurn } from '#/components/windows/turns';
import { osName } from '#/platform/device';
import { hasStore, openReviewPage } from '#/platform/sharing/store-review';
import { markFront } from '#/services/in-front';
import { store } from '#/store/store';

import { ask } from './ask';
import { getRecommendRating, storeRating, type RatingAnswer } from './requests';

async function openStore() {
  if (await openReviewPage()) return;
  Alert.alert(`Please check for ${osName === 'ios' ? 'the App Store' : 'Google Play Store'}`);
}

/**
 * Asks for a rating if the server wants it, unless the learner leaves the screen before the server replies.
 * All answers except the final "no, thanks" are sent to the server, with `screen` as the code of this
 * screen.
 */
export function recommendRating(screen: string, onShow = () => {}, onDislike = () => {}) {
  if (!hasStore) return;
  const isStillHere = markFront();
  const lastPrompt = () => store.getState().rating.timeShowLatest;
  const before = lastPrompt();
  // This prompt must not follow the app's own prompt for a rating. If that one has opened meanwhile, the
  // time of the last prompt has changed.
  const applies = () => isStillHere() && lastPrompt() === before;

  const answer = (action_rating: RatingAnswer['action_rating']) =>
    store.dispatch(storeRating({ data: { action_rating, screen } }));

  const askToRate = () =>
    ask('Quá tuyệt', 'Chấm điểm ngay cho app THE LUMORA nhé. Chúc bạn sớm giỏi tiếng Anh!', [
      {
        text: 'Đương nhiên rồi',
        onPress() {
          answer('sent');
          void openStore();
        },
      },
      { text: 'Không, cảm ơn' },
      { text: 'Nhắc lại sau', onPress: () => answer('ask_later') },
    ]);

  function askForOpinion() {
    onShow();
    ask('Bạn yêu thích App The Lumora?', '', [
      {
        text: 'Cực thích',
        onPress() {
          answer('like');
          askToRate();
        },
      },
      {
        text: 'Không hẳn',
        onPress() {
          onDislike();
          answer('dislike');
        },
      },
    ]);
  }

  const onSuccess = (reply?: { is_show_rating?: boolean }) => {
    if (reply?.is_show_rating) takeTurn(askForOpinion, applies);
  };
  store.dispatch(getRecommendRating({ onSuccess }));
}
