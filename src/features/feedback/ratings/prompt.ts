import { takeTurnAnywhere } from '#/components/windows/turns';
import { hasStore, startReview } from '#/platform/sharing/store-review';
import { GlobalVariable } from '#/services/global-variable';
import { markFront } from '#/services/in-front';
import { store } from '#/store/store';

import { ask } from './ask';
import { mayPromptOpen } from './logic/rules';
import { onUpdateStatusRating } from './requests';
import { onUpdateShowRating, updateShowAfterThreeDay, updateTimeShowLatest } from './store/actions';

const setShowAfterThreeDay = (showAfterThreeDay: boolean) =>
  store.dispatch(updateShowAfterThreeDay({ data: { showAfterThreeDay } }));

function answer(has_rated_app: boolean | null) {
  // After a yes or a no, the learner isn't asked again, even if the server can't be reached.
  if (has_rated_app !== null) store.dispatch(onUpdateShowRating({ data: { isShowRating: true } }));
  store.dispatch(onUpdateStatusRating({ data: { has_rated_app } }));
}

function askToRate() {
  ask(
    'Quá tuyệt',
    'Hãy đánh giá app The Lumora để nhiều người có thể cùng giỏi tiếng Anh bạn nha!',
    [
      {
        text: 'Đương nhiên rồi',
        onPress: () => {
          void startReview();
          answer(true);
        },
      },
      { text: 'Không, cảm ơn', onPress: () => answer(false) },
      {
        text: 'Nhắc lại sau',
        onPress: () => {
          setShowAfterThreeDay(false);
          answer(null);
        },
      },
    ],
  );
}

const askForOpinion = () =>
  ask('Trải nghiệm của bạn trên app The Lumora như thế nào?', '', [
    { text: 'Cực Thích', onPress: askToRate },
    { text: 'Trải nghiệm thêm', onPress: () => setShowAfterThreeDay(true) },
  ]);

function openPrompt(open: () => void) {
  const now = Date.now();
  if (!hasStore || !GlobalVariable.accessToken) return;
  if (!mayPromptOpen(store.getState().rating, now)) return;
  store.dispatch(updateTimeShowLatest({ data: { timeShowLatest: now } }));
  setShowAfterThreeDay(false);
  open();
}

/**
 * Asks a signed-in learner what they think of the app, and then for a rating, as soon as no other window is
 * open. Does nothing if they were asked too recently, or have already answered.
 */
export const handleRatingApp = (isStillHere = markFront()) =>
  void takeTurnAnywhere(() => openPrompt(askForOpinion), isStillHere);

/**
 * Asks for a rating like `handleRatingApp`, but at once and without the first question, because the learner
 * has just pressed a button to rate the app.
 */
export const handleNewRatingApp = () => openPrompt(askToRate);
