/*
 * Opens the promise screen with made-up data, and shows a speech bubble with all three of its
 * lines on the spot.
 */
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { fetchSummarySuccess } from '#/features/course/retention/store/actions';
import { goBack, navigate } from '#/services/navigation';

import { AvtTalking } from './AvtTalking';

/**
 * One description for each of the three swipes that `SwipeBox` asks for.
 */
const GOAL = {
  text: '5 ngày một tuần',
  sliding_description: [
    { pending: 'Vuốt để hứa nhé', complete: 'Hứa rồi đó!' },
    { pending: 'Thêm lần nữa nào', complete: 'Chắc hơn rồi!' },
    { pending: 'Lần cuối nè', complete: 'Khắc ghi rồi!' },
  ],
};
const SAID = 'Nhắc lại <b>ba lần</b> để nhớ lâu hơn nhé!';

export default function GoalRepeatScreenDemo() {
  const dispatch = useDispatch();

  function open() {
    // The screen takes the bubble's text from the summary and not from its parameters, so the
    // summary must be filled before navigating.
    dispatch(fetchSummarySuccess({ returnGoal: { target_repetition: { description: SAID } } }));
    navigate(SCREEN_NAME.GOAL_REPEAT_SCREEN, { goal: GOAL, onNext: goBack });
  }

  return (
    <>
      <GlobalButton isLinear text="Mở" onPress={open} />
      <AvtTalking birdSaid={SAID} birdSaidMinutes={12} birdSaidDays={2} />
    </>
  );
}
