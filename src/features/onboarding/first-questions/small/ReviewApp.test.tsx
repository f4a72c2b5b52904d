import { fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, stack } from '#/components/testing/render-route';
import { accounts } from '#/features/account/accounts/feature';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import { onboarding } from '../feature';
import ReviewApp from './ReviewApp';

beforeAll(() => startStore([{ slices: flagSlices }, accounts, onboarding]));

function pressTwice(name: string) {
  const control = screen.getByRole('button', { name });
  fireEvent.press(control);
  fireEvent.press(control);
}

it('asks every question even if the learner taps twice', () => {
  renderRoute('REVIEW_APP', ReviewApp);
  ['Có chứ', 'Không muốn', 'Chắc chắn'].forEach(pressTwice);
  expect(stack()).toEqual(['BOTTOM_TAB', 'REVIEW_APP']);
  pressTwice('Không hề');
  expect(stack()).toEqual(['BOTTOM_TAB', 'REVIEW_APP', 'BEGIN_TEST_LEVEL']);
});
